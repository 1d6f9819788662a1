using Quillfen.Game.Spine;

namespace Quillfen.Game.Office.Spine;

/// <summary>Somebody in the office, and where.</summary>
/// <param name="OverrideName">Shown in place of the card's name unless it is empty.</param>
public sealed record OfficeSpineCharacter(int CardId, PositionType PositionType, Vector2 BasePosition, string OverrideName = "")
{
    public bool IsGuest => PositionType != PositionType.Random;

    private bool IsOfEvent => PositionType == PositionType.FixedEvent;

    private CardMaster? Card => CardMaster.Find(CardId);

    public string GetSpineAddress() => CardMaster.GetSpineAddress(CardId);

    /// <summary>What the model wears: an event chooses for its character, the player for all others.</summary>
    public List<SpineCustomBase> GetCustoms() => (IsOfEvent
        ? UserOffice.Instance.Room?.EventRoomCharacters?.Find(character => character.HeroCardId == CardId)?.GetCustom()
        : UserHeroCard.FindInAnyRank(CardId)?.GetCustomData().GetNowSelectCustoms()) ?? [];

    public List<SpineCustomBase> GetAllCustoms() => IsOfEvent || Card is null ? [] : BattleModelCustomMaster.GetAllCustoms(Card.StockId);

    public string? GetVoiceAddress() => Card?.GetVoiceFilename(VoiceKind.action);

    public string GetCharacterNameBarString() => string.IsNullOrEmpty(OverrideName) ? Card?.Name ?? "" : OverrideName;

    public string GetGuestType() => GameText.Get(IsOfEvent ? "UI_OFFICE_EVENT_GUEST" : "UI_OFFICE_GUEST");
}
