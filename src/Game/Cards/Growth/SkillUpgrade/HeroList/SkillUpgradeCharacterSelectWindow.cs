namespace Quillfen.Game.UI;

/// <summary>Lists the heroes whose skills can be upgraded.</summary>
public sealed class SkillUpgradeCharacterSelectWindow : WindowBase
{
    [Fill] public SkillUpgradeCharacterSelectPresenter Presenter { get; set; } = null!;
    [Fill] public HeaderFooterHeroSelector HeroSelector { get; set; } = null!;

    /// <summary>Names the few heroes of the game who have a tree, also those whom the player has yet to meet.</summary>
    [Fill] public Text TreeOwners { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        TreeOwners.Value = GameText.Get(
            "UI_SKILLUPGRADE_OWNERS",
            string.Join("、", CardMaster.GetAllValues().Where(card => card.HasSkillUpgrade).Select(card => card.Name)));
        HeroSelector.OpenHeroSelector();
        Presenter.Initialization();
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        HeroSelector.OpenHeroSelector();
    }
}
