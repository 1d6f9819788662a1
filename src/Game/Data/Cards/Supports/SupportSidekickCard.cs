/*
 * Carries the values of a lent sidekick in the object itself, where its base class would read them
 * from the master row. It is filled either from JSON or by Take, which copies a player's card at
 * one relation level. The overridden properties have real storage, so methods inherited from
 * UserSidekickCard that read them work on the snapshot. File names are built from the stored
 * resource name, and the icon and figure also depend on the owner's body type.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>The sidekick that comes with a support hero card. Its stats are fixed.</summary>
public class SupportSidekickCard : UserSidekickCard
{
    [JsonProperty("supportType")]
    public override CardOwnerType Owner { get; set; } = CardOwnerType.Support;

    /// <summary>
    /// The base property ignores assignments, while this one stores them. The JsonProperty
    /// attribute also lets Json.NET write through the protected setter.
    /// </summary>
    [JsonProperty("cardName")]
    public override string Name { get; protected set; } = "";

    [JsonProperty("element")]
    public override Element Element { get; protected set; }

    [JsonProperty("role")]
    public override CharacterRole Role { get; protected set; }

    [JsonProperty("job")]
    public override string Job { get; protected set; } = "";

    [JsonProperty("characterVoice")]
    public override string CharacterVoiceActor { get; protected set; } = "";

    [JsonProperty("illustrator")]
    public override string Illustrator { get; protected set; } = "";

    [JsonProperty("affiliationOffice")]
    public override string AffiliationOffice { get; protected set; } = "";

    /// <summary>The relation level with its support hero.</summary>
    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("rarity")]
    public override int Rarity { get; protected set; }

    [JsonProperty("levelZone")]
    public override int LevelZone { get; protected set; }

    /// <summary>The owner's body and voice, for the player's own character.</summary>
    [JsonProperty("playerBodyType")]
    public BodyType BodyType { get; set; }

    [JsonProperty("playerVoiceType")]
    public VoiceType VoiceType { get; set; }

    [JsonProperty("characterId")]
    public override int CharacterId { get; protected set; }

    [JsonProperty("stockId")]
    public override int StockId { get; protected set; }

    [JsonProperty("skillIds")]
    public List<int>? SkillIds { get; set; }

    [JsonProperty("resourceName")]
    public override string ResourceName { get; protected set; } = "";

    [JsonProperty("parameter")]
    public override CardParameter Parameter { get; protected set; } = new();

    /// <summary>
    /// Looked up again at each read, so the result follows SkillIds if that list is replaced.
    /// </summary>
    public override IReadOnlyList<SkillMaster?> Skills => SkillIds.FindRows(SkillMaster.Find);

    private string PictureResourceName => PlayerCharacter.GetResourceName(CharacterId, ResourceName, (int)BodyType);

    /// <summary>The snapshot of a player's card.</summary>
    /// <param name="level">The relation level with its support hero.</param>
    /// <param name="playerName">That of the player's own character.</param>
    public static SupportSidekickCard Take(UserSidekickCard sidekick, SidekickMaster row, int level, string playerName)
    {
        // The stats are worked out here for the given level and then stay as they are. SkillIds is
        // the row's own list, not a copy, so changing it in place would change the master row too.
        var card = new SupportSidekickCard
        {
            CardId = sidekick.CardId,
            VisualType = sidekick.VisualType,
            SkinId = sidekick.SkinId,
            Level = level,
            LevelZone = row.LevelZone,
            SkillIds = row.SkillIds,
            Parameter = row.GetParameterByLevel(level) ?? new(),
        };
        card.KeepRow(row);
        // Set after KeepRow so that this name is the one that remains. The row's name for the
        // player's character would be the local PlayerCharacter.Name, hence the explicit
        // playerName.
        card.Name = row.CharacterId == PlayerCharacter.CharacterId ? playerName : row.Name;
        return card;
    }

    /// <summary>
    /// Ignores the level, because Parameter already belongs to the relation level of the snapshot.
    /// For a card taken at level 20, asking for level 1 still gives the level 20 stats, and so does
    /// the inherited GetHp for a hero.
    /// </summary>
    public override CardParameter GetParameterByLevel(int level) => Parameter;

    /// <summary>A support sidekick has no voice.</summary>
    public override string? GetVoiceFilename(VoiceKind kind) => null;

    /// <summary>
    /// Uses the standing picture whatever VisualType the card holds.
    /// </summary>
    public override string GetIconFilename() =>
        ResourceAddressBuilder.GetIconFilename(
            PictureResourceName, ResourceCardType.Sidekick, VisualType.Stand, SkinId);

    /// <summary>
    /// The look follows from the rarity here, not from the card's VisualType as in the base class.
    /// </summary>
    public override string GetFigureFilename() =>
        ResourceAddressBuilder.GetFigureFilename(
            PictureResourceName,
            ResourceCardType.Sidekick,
            VisualTypeExtension.GetVisualType(Rarity),
            null,
            SkinId);

    public override string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(ResourceName);
}
