namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Follows the first clear of the quest that unlocks a hero's skill tree.</summary>
public sealed class SkillUpgradeQuestResultWindow : WindowBase
{
    [Fill] public SkillUpgradeQuestResultPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("cardId"));
        OpenWindowAction().Forget();
    }
}
