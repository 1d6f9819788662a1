using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>Picks the hero of a position of a run's team.</summary>
public sealed class RoguelikeTeamCharacterSelectWindow : TeamCharacterSelectWindow
{
    public RogueSaveData? SaveData { get; private set; }

    protected override void OpenSelector(WindowMessage message, List<QuestBonusRewardBase> rewards)
    {
        ((RoguelikeHeroCardSelector)Selector).SaveData = SaveData = (message as RogueWindowMessage)?.RogueSaveData;
        base.OpenSelector(message, rewards);
    }

    protected override HeroSelectFilter CreateOwnFilter() => new RoguelikeHeroSelectFilter(TemporaryTeam, HeroId, SidekickId, SaveData);

    /// <summary>The rules of any other team: neither cost nor tiredness keeps a hero out.</summary>
    public sealed class RoguelikeHeroSelectFilter(UserTeam team, int cardId, int sidekickId, RogueSaveData? saveData)
        : HeroSelectFilter(team, cardId, sidekickId)
    {
        public RogueSaveData? SaveData { get; } = saveData;
    }
}
