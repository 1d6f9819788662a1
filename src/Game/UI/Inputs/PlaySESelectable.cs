/*
 * Turns clicks on the control of the same object into a system sound effect, reading SEType at the
 * click, so a later ChangeSeType needs no new subscription.
 */
using static Quillfen.Game.Framework.SEAddressConstant;

namespace Quillfen.Game.UI;

/// <summary>Plays a click sound for the control on the same object.</summary>
public sealed class PlaySESelectable : Component
{
    public SystemSEType SEType { get; set; }

    public void ChangeSeType(SystemSEType type) => SEType = type;

    public void SendSEMessage(SystemSEType type) =>
        Audio.PlaySE(GetSEAddress(type));

    protected override void OnStarted()
    {
        if (Object.Get<Control>() is not { } control)
        {
            return;
        }

        control.Sound = "none";
        // IsUsable is tested per click, so a control that is disabled later stays silent.
        control.OnPointerClickAsObservable().Where(_ => control.IsUsable)
            .Subscribe(_ => SendSEMessage(SEType)).AddTo(this);
    }
}
