namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The quest that opens the tree of the hero "cardId", as an offer or as a preview.</summary>
public sealed class SkillUpGradeQuestWindow : WindowBase
{
    [Fill] public SkillUpgradeQuestPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("cardId"));
        OpenWindowAction().Forget();
    }
}
