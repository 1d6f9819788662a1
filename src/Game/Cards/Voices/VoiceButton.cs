namespace Quillfen.Game.Character.Detail;

/// <summary>Plays a line of a character when its object is tapped.</summary>
public sealed class VoiceButton : Component, IClickHandler
{
    /// <summary>None picks a kind by chance at each tap.</summary>
    public VoiceKind Kind { get; set; }

    /// <summary>The character's resource name; without one the button is silent.</summary>
    public string CharacterName { get; set; } = "";

    public void OnClick(TouchEvent e) => PlayVoice();

    public void PlayVoice()
    {
        if (CharacterName.Length > 0)
        {
            Audio.PlayVoice(ResourceAddressBuilder.GetVoiceFilename(CharacterName, Kind == VoiceKind.None ? PickKind() : Kind));
        }
    }

    private static VoiceKind PickKind()
    {
        var kinds = Enum.GetValues<VoiceKind>();
        return kinds[Chance.Range(0, kinds.Length)];
    }
}
