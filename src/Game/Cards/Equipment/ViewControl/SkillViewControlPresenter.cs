namespace Quillfen.Game.TeamEdit;

/// <summary>Closes the View settings and hands them to the window below.</summary>
public sealed class SkillViewControlPresenter : Component
{
    [Fill] public Button CloseButton { get; set; } = null!;

    public void Initialization(SkillViewControlModel model, bool isSupport) => CloseButton.OnTap(this, () =>
        WindowMessage.CreateCloseSkillViewControlWindow(SceneName, model.UseSealEffect.Value, model.GetUseFan(), model.Position, isSupport)
            .Publish());
}
