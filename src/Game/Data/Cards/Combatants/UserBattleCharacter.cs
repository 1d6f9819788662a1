/*
 * Holds what a battle hero and its sidekick share, filled from JSON, and builds the names of their
 * icon, figure and voice. The names start from PlayerCharacter.GetResourceName, which takes the
 * character ID, the resource name and a number: the body type for pictures, the voice type for
 * voices. The name methods are virtual, and UserBattleSidekick replaces the icon and the default
 * figure.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>A hero or sidekick as the server sends it into a battle, its stats computed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class UserBattleCharacter : IIconable, IFigurable, IVoiceable
{
    [JsonProperty("cardName")]
    public string Name { get; set; } = "";

    [JsonProperty("characterId")]
    public int CharacterId { get; set; }

    [JsonProperty("stockId")]
    public int StockId { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("element")]
    public Element Element { get; set; }

    [JsonProperty("skillIds")]
    public List<int>? SkillIds { get; set; }

    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    [JsonProperty("resourceName")]
    public string ResourceName { get; set; } = "";

    [JsonProperty("role")]
    public CharacterRole Role { get; set; }

    [JsonProperty("affiliationOffice")]
    public string AffiliationOffice { get; set; } = "";

    /// <summary>
    /// This character's own stats only; UserBattleHero builds its totals from them in HP, Attack,
    /// Agility and AddView.
    /// </summary>
    [JsonProperty("parameter")]
    public CardParameter Parameter { get; set; } = new();

    /// <summary>
    /// Stays User when the JSON has no such entry, although the enum's zero value is NPC.
    /// </summary>
    [JsonProperty("supportType")]
    public CardOwnerType SupportType { get; set; } = CardOwnerType.User;

    [JsonProperty("visualType")]
    public VisualType VisualType { get; set; } = VisualType.Stand;

    [JsonProperty("skinId")]
    public int SkinId { get; set; }

    /// <summary>The owner's body and voice, for the player's own character.</summary>
    [JsonProperty("playerBodyType")]
    public BodyType BodyType { get; set; }

    [JsonProperty("playerVoiceType")]
    public VoiceType VoiceType { get; set; }

    /// <summary>The quest's stat bonus for this character.</summary>
    [JsonProperty("bonusFixAdjustment")]
    public FixAdjustmentParameter BonusAdjust { get; set; } = new();

    /// <summary>
    /// Derived from the office's name on each read, so it follows a change of AffiliationOffice.
    /// </summary>
    public int AffiliationOfficeId => AffiliationOfficeMaster.GetOfficeId(AffiliationOffice);

    protected string PictureResourceName => PlayerCharacter.GetResourceName(CharacterId, ResourceName, (int)BodyType);

    public virtual string GetIconFilename() =>
        ResourceAddressBuilder.GetIconFilename(PictureResourceName, IconCardType, VisualType, SkinId);

    /// <summary>
    /// Goes through the virtual overload with the character's own VisualType, so overriding that
    /// overload changes this result too, unless this method is overridden as well.
    /// </summary>
    public virtual string GetFigureFilename() => GetFigureFilename(VisualType);

    /// <summary>
    /// The argument takes the place of the character's own VisualType, but SkinId still applies.
    /// </summary>
    public virtual string GetFigureFilename(VisualType visualType) =>
        ResourceAddressBuilder.GetFigureFilename(
            PictureResourceName, ResourceCardType.Hero, visualType, null, SkinId);

    public virtual string GetVoiceFilename(VoiceKind kind) =>
        ResourceAddressBuilder.GetVoiceFilename(
            PlayerCharacter.GetResourceName(CharacterId, ResourceName, (int)VoiceType), kind);

    // The player's own character has icons as a sidekick only.
    private ResourceCardType IconCardType =>
        CharacterId == PlayerCharacter.CharacterId ? ResourceCardType.Sidekick : ResourceCardType.Hero;
}
