namespace Quillfen.Game.Powerup;

/// <summary>Lists what a hero's next step brings: values, a skill, an equipment slot, the ornament of a limit break.</summary>
public sealed class RankUpDetailPresenter : Component
{
    [Fill] public SceneObject ParameterObject { get; set; } = null!;

    /// <summary>Both columns hold for the level at which the hero can rank up, whatever it has reached.</summary>
    [Fill] public Text Level { get; set; } = null!;
    [Fill] public RankUpResultParameterView ParameterView { get; set; } = null!;
    [Fill] public SkillGainView SkillView { get; set; } = null!;
    [Fill] public SceneObject EquipSkillSlotGet { get; set; } = null!;
    [Fill] public SceneObject CustomItemGetWindow { get; set; } = null!;

    /// <summary>Shown for the later limit breaks, which bring none of these.</summary>
    [Fill] public SceneObject NoChange { get; set; } = null!;

    public void Initialization(int heroCardId)
    {
        var hero = OwnCards.Hero(heroCardId);
        var (before, after) = (hero.Master!, CardMaster.GetNextRankCard(heroCardId));
        var isFirstLimitBreak = hero.IsMaxRarity() && hero.LimitBreakCount == 0;
        EquipSkillSlotGet.ActiveSelf = isFirstLimitBreak || after?.Rarity == UserHeroCard.MaxRarity;
        CustomItemGetWindow.ActiveSelf = isFirstLimitBreak;
        NoChange.ActiveSelf = after is null && !isFirstLimitBreak;
        ParameterObject.ActiveSelf = after is not null;
        if (after is not null)
        {
            Level.Value = GameText.Get("UI_RANKUP_AT_LEVEL", hero.GetLevelLimitValue());
            ParameterView.Draw(before, after, hero.GetLevelLimitValue());
        }

        var gain = SkillGain.OfRankUp(before, after);
        SkillView.Object.ActiveSelf = gain is not null;
        SkillView.Draw(gain, hero.SkillUpgradeStatus.AchievedSkillEntryIds).Forget();
    }
}
