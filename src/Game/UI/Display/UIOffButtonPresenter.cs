namespace Quillfen.Game.UI;

/// <summary>Toggles the UI, so that the artwork behind it can be seen.</summary>
public sealed class UIOffButtonPresenter : Component
{
    [Fill] public Button UIOffButton { get; set; } = null!;
    [Fill] public Button UIOnButton { get; set; } = null!;

    /// <summary>Shown while the UI is hidden.</summary>
    [Fill(Optional = true)] public List<SceneObject> OnTargetComponents { get; set; } = [];

    /// <summary>Hidden together with the UI.</summary>
    [Fill(Optional = true)] public List<SceneObject> OffTargetComponents { get; set; } = [];

    public ReactiveProperty<bool> UIOff { get; } = new(false);

    public void Set(bool uiOff)
    {
        OnTargetComponents.ForEach(target => target.ActiveSelf = uiOff);
        OffTargetComponents.ForEach(target => target.ActiveSelf = !uiOff);
    }

    protected override void OnStarted()
    {
        UIOffButton.OnTap(this, () => UIOff.Value = true);
        UIOnButton.OnTap(this, () => UIOff.Value = false);
        UIOff.Subscribe(Set).AddTo(this);
    }
}
