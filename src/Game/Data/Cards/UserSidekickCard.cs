/*
 * Combines what is stored for an owned sidekick, such as its look and skin, with the values of its
 * master row. Row supplies the character, name, skills and file names, and a missing row gives
 * zeros, empty texts or nulls instead of an exception. Stats pass through GetParameterOrZero, with
 * level 1 when no hero is named and the relation level when one is. Members are virtual so that
 * SupportSidekickCard can answer from its own stored values.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>
/// One of the player's sidekick cards. It has no level of its own: its stats follow its relation with each hero.
/// </summary>
public partial class UserSidekickCard : UserCard<UserSidekickCard, SidekickMaster>, ICard, ISerifable
{
    [JsonProperty("sidekickCardId")]
    public override int CardId { get; set; }

    [JsonProperty("visualType")]
    public VisualType VisualType { get; set; } = VisualType.Stand;

    public virtual int CharacterId
    {
        get => Row?.CharacterId ?? 0;
        // Discards the value: on an owned card the row decides. The setter exists so that
        // SupportSidekickCard can override the property with one that stores, and the empty
        // setters below do the same.
        protected set { }
    }

    public virtual string Name
    {
        get => Row?.Name ?? "";
        protected set { }
    }

    public override int StockId
    {
        get => Row?.StockId ?? 0;
        protected set { }
    }

    public virtual Element Element
    {
        get => Row?.Element ?? Element.None;
        protected set { }
    }

    public virtual int Rarity
    {
        get => Row?.Rarity ?? 0;
        protected set { }
    }

    public virtual string ResourceName
    {
        get => Row?.ResourceName ?? "";
        protected set { }
    }

    public virtual IReadOnlyList<TagMaster?> Tags => Row?.Tags ?? [];

    public virtual IReadOnlyList<SkillMaster?> Skills => Row?.Skills ?? [];

    public virtual CharacterRole Role
    {
        get => Row?.Role ?? CharacterRole.None;
        protected set { }
    }

    public virtual int LevelZone
    {
        get => Row?.LevelZone ?? 0;
        protected set { }
    }

    /// <summary>The level zones still to unlock.</summary>
    public int RemainLevelZone => SidekickMaster.MaxLevelZone - LevelZone;

    public virtual string Job
    {
        // An override text for the StockId wins if it isn't empty, so cards that share a StockId
        // share it. Otherwise the row's text is used, or an empty string without a row.
        get => GetProfileText(CardType.Sidekick, CardProfileItem.Job, Row?.Job);
        protected set { }
    }

    public virtual string CharacterVoiceActor
    {
        get => GetProfileText(CardType.Sidekick, CardProfileItem.CharacterVoice, Row?.CharacterVoiceActor);
        protected set { }
    }

    public virtual string Illustrator
    {
        get => GetProfileText(CardType.Sidekick, CardProfileItem.Illustrator, Row?.Illustrator);
        protected set { }
    }

    public virtual string AffiliationOffice
    {
        get => GetProfileText(CardType.Sidekick, CardProfileItem.AffiliationOffice, Row?.AffiliationOffice);
        protected set { }
    }

    /// <summary>The stats at the first relation level.</summary>
    public virtual CardParameter Parameter
    {
        // The plain GetHp, GetAtk, GetAgility and GetView read this, so they give level 1 stats.
        // Use the overloads that take a hero for the stats beside that hero.
        get => GetParameterOrZero(1);
        protected set { }
    }

    /// <summary>Whether the player has any rank of the character that the card shows.</summary>
    public static bool HasCard(int cardId) => SidekickMaster.Find(cardId) is { } card && HasCardByStock(card.StockId);

    public virtual IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    /// <summary>
    /// Null when the row is missing or has no stats for the level. GetParameterOrZero is the
    /// variant that never passes null on.
    /// </summary>
    public virtual CardParameter? GetParameterByLevel(int level) => Row?.GetParameterByLevel(level);

    public virtual int GetHp() => Parameter.HP;

    public virtual int GetAtk() => Parameter.Attack;

    public virtual int GetAgility() => Parameter.Agility;

    public virtual int GetView() => Parameter.AddView;

    public virtual int GetHp(UserHeroCard hero) => GetParameter(hero).HP;

    public virtual int GetAtk(UserHeroCard hero) => GetParameter(hero).Attack;

    public virtual int GetAgility(UserHeroCard hero) => GetParameter(hero).Agility;

    public virtual int GetView(UserHeroCard hero) => GetParameter(hero).AddView;

    /// <summary>The office of the master row, without a profile text in its place.</summary>
    public string GetAffiliationOfficeKey(bool isOverride = true) => Row?.AffiliationOffice ?? "";

    public SerifData GetRandomSerifDataOnHome(SerifData? prev) => SerifMaster.GetRandomSerifDataOnHome(this, prev);

    /// <summary>The key of the text that the card says in a situation.</summary>
    public virtual string GetSerifTextKey(VoiceKind kind)
    {
        // The player's own character has a separate resource name for voices. The whole key is
        // upper-cased, so a name of "abc" gives a key that begins with SERIF_ABC_.
        var name = CharacterId == PlayerCharacter.CharacterId ? PlayerCharacter.VoiceResourceName : ResourceName;
        return $"serif_{name}_{kind}".ToUpperInvariant();
    }

    /// <summary>
    /// Null without a row, unlike the picture and spine names, which become empty strings.
    /// </summary>
    public virtual string? GetVoiceFilename(VoiceKind kind) => Row?.GetVoiceFilename(kind);

    public virtual string GetIconFilename() => Row?.GetIconFilename(VisualType, SkinId) ?? "";

    public virtual string GetFigureFilename() => GetFigureFilename(VisualType);

    public virtual string GetFigureFilename(VisualType visualType) => Row?.GetFigureFilename(visualType, SkinId) ?? "";

    public virtual string GetSpineFilename() => Row?.GetSpineFilename() ?? "";

    /// <summary>
    /// The level is the favorability between this hero and this card, so one sidekick can have
    /// different stats with two heroes.
    /// </summary>
    private CardParameter GetParameter(UserHeroCard hero) => GetParameterOrZero(UserFavorability.GetFavorability(hero, this));

    /// <summary>
    /// Reports a missing level under the card id and level, then falls back to a new CardParameter
    /// so that the stat getters don't fail on null. The call to GetParameterByLevel is virtual, so
    /// a support sidekick returns its fixed stats here and the level has no effect.
    /// </summary>
    private CardParameter GetParameterOrZero(int level) =>
        GetParameterByLevel(level) ?? MissingData.Report<CardParameter>((CardId, level)) ?? new CardParameter();
}
