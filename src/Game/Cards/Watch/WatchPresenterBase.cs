using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>A character alone on the stage, to be moved and zoomed. Nothing that is chosen here is sent to the server.</summary>
public abstract class WatchPresenterBase : Component
{
    [Fill] public CharacterDicingImage Image { get; set; } = null!;
    [Fill] public DragObject ImageDrag { get; set; } = null!;
    [Fill] public PinchObject ImagePinch { get; set; } = null!;
    [Fill] public DragHandler DragHandler { get; set; } = null!;
    [Fill] public PinchHandler PinchHandler { get; set; } = null!;
    [Fill] public VoiceButtonView VoiceView { get; set; } = null!;
    [Fill] public Button ResetButton { get; set; } = null!;

    public virtual void Reset()
    {
        ImageDrag.Reset();
        ImagePinch.Reset();
    }

    protected override void OnCreated()
    {
        AimGestures(ImageDrag, ImagePinch);
        ResetButton.OnTap(this, Reset);
    }

    protected void AimGestures(DragObject drag, PinchObject pinch) => (DragHandler.DragObject, PinchHandler.PinchObject) = (drag, pinch);
}
