/*
 * Shows one voice of a card as a button, locked or playable, and plays it when tapped.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>One button of the voice list.</summary>
public sealed class PlayVoiceSelectable : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text Label { get; set; } = null!;
    [Fill] public Sign Sign { get; set; } = null!;

    public string VoiceAddress { get; private set; } = "";

    public void Draw(VoiceMaster voice, ICard card)
    {
        VoiceAddress = voice.GetVoiceFilename(card);
        Label.Value = voice.ButtonLabel;
        Button.Interactable = voice.GetInteractable(card);
        Sign.Name = Button.Interactable ? "play" : "lock";
    }

    /// <summary>
    /// Registered once, the handler reads VoiceAddress at the tap, so it plays what the last Draw
    /// set.
    /// </summary>
    protected override void OnCreated() => Button.OnTap(this, () => Audio.PlayVoice(VoiceAddress));
}
