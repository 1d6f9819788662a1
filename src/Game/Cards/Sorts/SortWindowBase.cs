using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A popup with a toggle for each order, of which one is always on. OK hands that order to the list below.</summary>
public abstract class SortWindowBase : WindowBase
{
    [Fill] public ToggleGroup Toggles { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    protected abstract WindowMessage CreateReply(int sortType);

    protected override void OnStarted() => OKButton.OnTap(this, () => CreateReply(ValueOf(Toggles.On!)).Publish());

    /// <summary>Turns on the toggle of an order, or the first one when the window doesn't offer it.</summary>
    protected void Choose(int? sortType)
    {
        var offered = Toggles.Toggles.Where(toggle => toggle.Object.ActiveSelf).ToList();
        (offered.Find(toggle => ValueOf(toggle) == sortType) ?? offered[0]).IsOn = true;
    }

    private static int ValueOf(Toggle toggle) => toggle.Object.Get<ToggleValue>()!.Value;
}
