using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The player's heroes during a run. Its filter window offers the first rarity in place of bonus items.</summary>
public sealed class RoguelikeHeroCardSelector : HeroCardSelector
{
    public RogueSaveData? SaveData { get; set; }

    public override void OpenFilterWindow(List<QuestBonusRewardBase> bonuses) =>
        WindowMessage.CreateRoguelikeHeroFilterWindow(SceneName, bonuses).Publish();

    public override void SetDatas()
    {
        (Controller as RoguelikeHeroCardGridScrollerController)?.SaveData = SaveData;
        base.SetDatas();
    }
}
