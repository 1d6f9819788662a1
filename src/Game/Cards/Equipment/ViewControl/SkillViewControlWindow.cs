/*
 * Builds one model from the message and gives it to the seal, fan and close presenters. The first
 * two write the player's choices into it, and the close button reads them back for the window
 * below. The presenters know nothing of each other.
 */
namespace Quillfen.Game.TeamEdit;

/// <summary>The View settings of one hero: fans and seal. The window below saves them.</summary>
public sealed class SkillViewControlWindow : WindowBase
{
    [Fill] public SkillViewHeroPresenter SkillViewHeroPresenter { get; set; } = null!;
    [Fill] public SealSkillViewSettingPresenter SealSkillViewSettingPresenter { get; set; } = null!;
    [Fill] public FanSettingPresenter FanSettingPresenter { get; set; } = null!;
    [Fill] public SkillViewControlPresenter SkillViewControlPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        // The card id is read only when the message brings no hero.
        var hero = message.Has("hero") ? message.Read<UserHeroCard>("hero") : OwnCards.Hero(message.Read<int>("cardId"));
        var model = new SkillViewControlModel(message.Read<bool>("useSeal"), message.Read<int>("useFan"), hero)
        {
            Position = message.Read<int>("pos"),
        };
        // Takes the hero and not the model, so the head keeps its numbers while the settings
        // change.
        SkillViewHeroPresenter.Draw(hero);
        SealSkillViewSettingPresenter.Initialization(model);
        FanSettingPresenter.Initialization(model);
        SkillViewControlPresenter.Initialization(model, message.Read<bool>("isSupport"));
        OpenWindowAction().Forget();
    }
}
