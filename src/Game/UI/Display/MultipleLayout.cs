namespace Quillfen.Game.UI;

/// <summary>Switches a layout off while many children are added, so that they are laid out once.</summary>
public sealed class MultipleLayout : Component
{
    /// <summary>Defaults to the layout on the same object.</summary>
    [Fill(Optional = true)] public LayoutGroup? Layout { get; set; }

    public void StartMultipleLayout() => Enable(false);

    public void EndMultipleLayout() => Enable(true);

    private void Enable(bool enable)
    {
        if ((Layout ?? Object.Get<LayoutGroup>()) is { } layout)
        {
            layout.Enabled = enable;
        }
    }
}
