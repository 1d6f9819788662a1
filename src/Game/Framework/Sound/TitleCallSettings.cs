namespace Quillfen.Game.Framework;

/// <summary>The voices that call the game's title, as an asset names them.</summary>
public sealed class TitleCallSettings
{
    /// <summary>Addresses of voice clips.</summary>
    [JsonProperty("titleCalls")]
    public List<string> TitleCalls { get; init; } = [];

    public void PlayRandom()
    {
        if (TitleCalls.GetRandom() is { } call)
        {
            Messenger.Publish(SoundManagementRequest.CreateVoiceRequest(call));
        }
    }
}
