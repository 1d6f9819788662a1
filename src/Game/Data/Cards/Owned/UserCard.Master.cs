using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

// Properties read from the master row. They can't be set on the player's own cards: the setters are for support cards,
// which carry their own values.
public abstract partial class UserCard<TCard, TMaster>
{
    public virtual int CharacterId
    {
        get => Row?.CharacterId ?? 0;
        protected set { }
    }

    public virtual int StockId
    {
        get => Row?.StockId ?? 0;
        protected set { }
    }

    public virtual string Name
    {
        get => Row?.Name ?? "";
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

    public virtual CharacterRole Role
    {
        get => Row?.Role ?? CharacterRole.None;
        protected set { }
    }

    public virtual string Job
    {
        get => GetProfileText(CardProfileItem.Job, Row?.Job);
        protected set { }
    }

    public virtual string CharacterVoiceActor
    {
        get => GetProfileText(CardProfileItem.CharacterVoice, Row?.CharacterVoiceActor);
        protected set { }
    }

    public virtual string Illustrator
    {
        get => GetProfileText(CardProfileItem.Illustrator, Row?.Illustrator);
        protected set { }
    }

    public virtual string AffiliationOffice
    {
        get => GetProfileText(CardProfileItem.AffiliationOffice, Row?.AffiliationOffice);
        protected set { }
    }

    public IReadOnlyList<TagMaster?> Tags => Row?.Tags ?? [];

    protected abstract CardType CardType { get; }

    /// <summary>The master row; a missing one is logged once.</summary>
    protected TMaster? Row => Master ?? MissingData.Report<TMaster>(CardId);

    public virtual string? GetVoiceFilename(VoiceKind kind) => Row?.GetVoiceFilename(kind);

    public virtual string GetSpineFilename() => Row?.GetSpineFilename() ?? "";

    /// <summary>Makes the master row's values the card's own, for a player who has no card to look them up by.</summary>
    protected void KeepRow(TMaster row)
    {
        (CharacterId, StockId, Name, ResourceName) = (row.CharacterId, row.StockId, row.Name, row.ResourceName);
        (Element, Rarity, Role) = (row.Element, row.Rarity, row.Role);
        (Job, AffiliationOffice) = (row.Job, row.AffiliationOffice);
        (Illustrator, CharacterVoiceActor) = (row.Illustrator, row.CharacterVoiceActor);
    }

    /// <summary>The active override of a profile entry, or else the entry itself.</summary>
    private string GetProfileText(CardProfileItem item, string? text) =>
        CardProfileOverrideMaster.GetOverrideText(StockId, CardType, item) is { Length: > 0 } other
            ? other
            : text ?? "";
}
