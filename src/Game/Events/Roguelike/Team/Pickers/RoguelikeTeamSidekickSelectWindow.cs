using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>Picks the sidekick of a position of a run's team, by the same rules as for any other team.</summary>
public sealed class RoguelikeTeamSidekickSelectWindow : TeamSidekickSelectWindow
{
    protected override void OpenSelector(WindowMessage message, List<QuestBonusRewardBase> rewards)
    {
        ((RoguelikeSidekickLoveIndexSelector)Selector).SaveData = (message as RogueWindowMessage)?.RogueSaveData;
        base.OpenSelector(message, rewards);
    }
}
