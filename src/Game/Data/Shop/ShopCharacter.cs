namespace Quillfen.Game.Data;

/// <summary>A shopkeeper character, with several poses and a line for each.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ShopCharacter
{
    private const int FirstAppearance = 0;

    [JsonProperty("resourceName")] public string ResourceName { get; set; } = "";
    [JsonProperty("settings")] public List<ShopCharacterSetting> Settings { get; set; } = [];

    /// <summary>A random pose; on the first call the one made for a greeting, when there is one.</summary>
    public CharacterViewData? GetViewData(bool isFirst)
    {
        var greeting = isFirst ? Settings.Find(setting => setting.SerialNo == FirstAppearance) : null;
        return (greeting ?? Settings.GetRandom()) is { } setting
            ? new CharacterViewData(
                setting.GetFigureFilename(ResourceName), setting.SerifKey, setting.GetVoiceFilename(ResourceName))
            : null;
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ShopCharacterSetting
    {
        [JsonProperty("serialNo")] public int SerialNo { get; set; }

        /// <summary>True for the hero figure, false for the sidekick figure.</summary>
        [JsonProperty("isHero")] public bool IsHero { get; set; }

        [JsonProperty("skinId")] public int SkinId { get; set; }
        [JsonProperty("faceId")] public string FaceId { get; set; } = "";
        [JsonProperty("serifKey")] public string SerifKey { get; set; } = "";
        [JsonProperty("voiceKind")] public VoiceKind VoiceKind { get; set; }

        public string GetFigureFilename(string resourceName) => ResourceAddressBuilder.GetFigureFilename(
            resourceName, IsHero ? ResourceCardType.Hero : ResourceCardType.Sidekick, VisualType.Stand, FaceId, SkinId);

        public string GetVoiceFilename(string resourceName) =>
            ResourceAddressBuilder.GetVoiceFilename(resourceName, VoiceKind);
    }
}

/// <summary>A character as it is shown: figure, the text key of its line, and the line's voice.</summary>
public sealed record CharacterViewData(string FigureFilename, string SerifTextKey, string VoiceFilename);
