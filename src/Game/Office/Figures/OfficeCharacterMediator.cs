/*
 * Chooses the office's cast once, in the constructor, and gives each member a point from one
 * shared factory. That factory remembers the points it has handed out, so the order of the Add
 * calls matters: each figure is placed clear of those before it. To draw a new cast, build a new
 * mediator.
 */
namespace Quillfen.Game.Office.Spine;

/// <summary>Decides who is in the office this time: the staff, then at most one visitor.</summary>
public sealed class OfficeCharacterMediator
{
    private readonly SpinePositionFactory _positions = new();

    public OfficeCharacterMediator()
    {
        var room = UserOffice.Instance.Room;
        var heroes = UniUtility.Shuffle(UserHeroCard.GetAllDatas().Keys.ToList());
        // The player's own choice wins; with no room or an empty choice, the first MaxStaff of the
        // shuffled heroes serve.
        var staff = room?.GetStaffCardIds() is { Count: > 0 } chosen ? chosen : [.. heroes.Take(UserOfficeRoom.MaxStaff)];
        staff.ForEach(cardId => Add(cardId, PositionType.Random));
        var visitors = (room?.EventRoomCharacters ?? [])
            .FindAll(visitor => !staff.Exists(cardId => IsSameHero(cardId, visitor.HeroCardId)));
        if (visitors.GetRandom() is { } visitor)
        {
            Add(visitor.HeroCardId, PositionType.FixedEvent, visitor.OverrideName);
        }
        else if (heroes.Except(staff).FirstOrDefault() is not 0 and var guest)
        {
            // Since the heroes are shuffled, the first one not on the staff is a random guest.
            // FirstOrDefault gives 0 when nobody is left, and then no one visits.
            Add(guest, PositionType.FixedGuest);
        }
    }

    public List<OfficeSpineCharacter> SpineCharacters { get; } = [];

    /// <summary>In whatever rank.</summary>
    private static bool IsSameHero(int cardId, int otherCardId) =>
        CardMaster.Find(cardId)?.StockId == CardMaster.Find(otherCardId)?.StockId;

    private void Add(int cardId, PositionType type, string overrideName = "") =>
        SpineCharacters.Add(new OfficeSpineCharacter(cardId, type, _positions.TakePoint(type), overrideName));
}
