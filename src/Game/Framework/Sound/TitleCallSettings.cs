namespace Quillfen.Game.Framework;

/// <summary>The settings asset that lists the voice clips announcing the game's title.</summary>
public sealed class TitleCallSettings
{
    /// <summary>Addresses of voice clips.</summary>
    [JsonProperty("titleCalls")]
    public List<string> TitleCalls { get; init; } = [];

    public void PlayRandom()
    {
        if (TitleCalls.GetRandom() is { } call)
        {
            Audio.PlayVoice(call);
        }
    }
}
