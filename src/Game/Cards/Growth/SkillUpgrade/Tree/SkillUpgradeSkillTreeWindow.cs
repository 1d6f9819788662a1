/*
 * Reads the hero's id from the window message for the first drawing, then redraws on each enabling
 * to pick up changes.
 */
namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The skill trees of the hero "cardId".</summary>
public sealed class SkillUpgradeSkillTreeWindow : WindowBase
{
    [Fill] public SkillUpgradeSkillTreePresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) => Presenter.Initialization(message.Read<int>("cardId"));

    public override void OnEnableAction(WindowMessage message) => Presenter.ReDraw();
}
