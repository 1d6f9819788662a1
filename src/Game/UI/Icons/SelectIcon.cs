/*
 * Keeps a selected flag and its highlight frame in step by setting both in Show. Select toggles
 * the state, whereas SelectCard and RemoveCard set a fixed one and can be repeated without effect.
 */
namespace Quillfen.Game.UI;

/// <summary>A frame that highlights the selection.</summary>
public sealed class SelectIcon : Component
{
    [Fill] public Image SelectFrame { get; set; } = null!;

    public Button? Button { get; private set; }

    public bool Selected { get; private set; }

    public void Select() => Show(!Selected);

    public void SelectCard() => Show(true);

    public void RemoveCard() => Show(false);

    protected override void OnStarted() => Button = Object.Get<Button>();

    private void Show(bool selected)
    {
        Selected = selected;
        SelectFrame.Object.ActiveSelf = selected;
    }
}
