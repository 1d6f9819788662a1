namespace Quillfen.LocalServer.Rules;

/// <summary>The player's office: its level, extensions and the time reward that is ready every few hours.</summary>
public sealed class OfficeRules(PlayerGame game)
{
    private const int Room = UserOffice.RoomId;

    private OfficeRecipe Recipe => game.Content.Office;
    private UserOffice Office => game.Player.Office.Value;

    /// <summary>The last one for an office that has grown beyond it, before an update that left fewer.</summary>
    private OfficeLevel Level => Recipe.Levels[Math.Min(Office.NowOfficeLevel, Recipe.Levels.Count) - 1];

    /// <summary>The first present is ready at once, for the guide shows how to take it.</summary>
    public void Open()
    {
        var furniture = game.Content.NewPlayer.Office;
        game.Player.OfficeRooms.Put(Room,
            new UserOfficeRoom { RoomId = Room, BgmAddress = furniture.Bgm, BackGroundAddress = furniture.Wallpaper });
        Office.NowOfficeLevel = 1;
        Grow(0);
        StartTimeReward(hours: 0);
    }

    /// <exception cref="Refusal">It isn't ready.</exception>
    public List<Reward> TakeTimeReward()
    {
        if (game.Player.OfficeTimeReward.Value.FillAt is not { } ready || ready > game.Now)
        {
            throw Refusal.NotNow();
        }

        var rewards = game.Inventory.Add(Level.Rewards);
        StartTimeReward(Recipe.Hours);
        Grow(Recipe.ExpPerTimeReward);
        game.Missions.Count("gift");
        return rewards;
    }

    public void ChooseStaff(UserOfficeRoom room, List<int> heroCardIds)
    {
        if (heroCardIds.Count > UserOfficeRoom.MaxStaff || heroCardIds.Distinct().Count() != heroCardIds.Count)
        {
            throw Refusal.BadInput();
        }

        heroCardIds.ForEach(id => game.Inventory.RequireHero(id));
        room.RoomCharacterCardIds = heroCardIds;
        game.Missions.Reach("officeStaff", heroCardIds.Count);
    }

    /// <summary>Lets an event's visitors come or go, as the day has it.</summary>
    public void StartDay()
    {
        var visit = Recipe.Visits.Find(IsDue);
        if (game.Player.OfficeRooms.Find(Room) is { } room)
        {
            room.EventRoomCharacters = visit?.Characters;
        }
    }

    /// <summary>Counts a purchase in the office's store; an extension takes effect.</summary>
    public void NoteExchange(OfficeProductMaster product, int quantity)
    {
        game.Player.OfficeExchanges.Put(product.OfficeProductId, new UserOfficeProduct
        {
            OfficeProductId = product.OfficeProductId,
            RawExchangeCount = new ShopRules(game).CountOfficeExchanges(product.OfficeProductId) + quantity,
        });
        if (product.Extensions.Count > 0)
        {
            Extend();
        }
    }

    private bool IsDue(OfficeVisit visit) => JapanTime.Day(game.Now).DayNumber % visit.EveryDays == 0
        && EventMaster.Find(visit.EventId) is { } running && Term.IsOpen(game.Now, running.StartAt, running.EndAt);

    /// <summary>A new office allows no sidekick on a job; each extension adds one place to every sales slot.</summary>
    private void Extend()
    {
        Office.NowSidekickCount++;
        Grow(Recipe.ExpPerExtension);
        new SalesRules(game).MakeRoomForSidekicks();
    }

    private void Grow(int exp)
    {
        Office.NowOfficeExp += exp;
        while (Office.NowOfficeLevel < Recipe.Levels.Count && Office.NowOfficeExp >= Level.Until)
        {
            Office.NowOfficeLevel++;
        }

        Office.NextLevelExp = Math.Max(Level.Until - Office.NowOfficeExp, 0);
        game.Missions.Reach("officeLevel", Office.NowOfficeLevel);
    }

    private void StartTimeReward(double hours) => game.Player.OfficeTimeReward.Value = new UserOfficeTimeReward
    {
        StartAtStr = JapanTime.ToText(game.Now),
        FillAtStr = JapanTime.ToText(game.Now.AddHours(hours)),
    };
}
