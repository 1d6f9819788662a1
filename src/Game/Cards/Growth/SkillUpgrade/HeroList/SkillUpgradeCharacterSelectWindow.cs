namespace Quillfen.Game.UI;

/// <summary>Lists the heroes whose skills can be upgraded.</summary>
public sealed class SkillUpgradeCharacterSelectWindow : WindowBase
{
    [Fill] public SkillUpgradeCharacterSelectPresenter Presenter { get; set; } = null!;
    [Fill] public HeaderFooterHeroSelector HeroSelector { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        HeroSelector.OpenHeroSelector();
        Presenter.Initialization();
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        HeroSelector.OpenHeroSelector();
    }
}
