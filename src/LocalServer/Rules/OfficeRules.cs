namespace Quillfen.LocalServer.Rules;

/// <summary>The player's office: its level, extensions and the time reward that is ready every few hours.</summary>
public sealed class OfficeRules(PlayerGame game)
{
    private const int Room = 1, FirstSidekicks = 1, MaxStaff = 4;

    private OfficeRecipe Recipe => game.Content.Office;
    private UserOffice Office => game.Player.Office.Value;

    public void Open()
    {
        var furniture = game.Content.NewPlayer.Office;
        game.Player.OfficeRooms.Save(Room, new UserOfficeRoom { RoomId = Room, BgmAddress = furniture.Bgm, BackGroundAddress = furniture.Wallpaper });
        (Office.NowOfficeLevel, Office.NowSidekickCount) = (1, FirstSidekicks);
        Grow(0);
        StartTimeReward();
    }

    /// <exception cref="Refusal">It isn't ready.</exception>
    public List<Reward> TakeTimeReward()
    {
        if (game.Player.OfficeTimeReward.Value.FillAt is not { } ready || ready > game.Now)
        {
            throw Refusal.NotNow();
        }

        var rewards = Recipe.Levels[Office.NowOfficeLevel - 1].Rewards;
        game.Inventory.Add(rewards);
        StartTimeReward();
        Grow(Recipe.ExpPerTimeReward);
        game.Missions.Count("gift");
        return rewards;
    }

    public void ChooseStaff(UserOfficeRoom room, List<int> heroCardIds)
    {
        if (heroCardIds.Count > MaxStaff || heroCardIds.Distinct().Count() != heroCardIds.Count)
        {
            throw Refusal.BadInput();
        }

        heroCardIds.ForEach(id => game.Inventory.RequireHero(id));
        room.RoomCharacterCardIds = heroCardIds;
        game.Player.OfficeRooms.Save(room.RoomId, room);
        game.Missions.Reach("officeStaff", heroCardIds.Count);
    }

    /// <summary>Each extension adds one sidekick place to every sales slot.</summary>
    public void Extend()
    {
        Office.NowSidekickCount++;
        Grow(Recipe.ExpPerExtension);
        new SalesRules(game).MakeRoomForSidekicks();
    }

    private void Grow(int exp)
    {
        Office.NowOfficeExp += exp;
        while (Recipe.Levels[Office.NowOfficeLevel - 1].Until is > 0 and var until && Office.NowOfficeExp >= until)
        {
            Office.NowOfficeLevel++;
        }

        Office.NextLevelExp = Math.Max(Recipe.Levels[Office.NowOfficeLevel - 1].Until - Office.NowOfficeExp, 0);
        game.Player.Office.Save();
        game.Missions.Reach("officeLevel", Office.NowOfficeLevel);
    }

    private void StartTimeReward() => game.Player.OfficeTimeReward.Save(new UserOfficeTimeReward
    {
        StartAtStr = JapanTime.ToText(game.Now),
        FillAtStr = JapanTime.ToText(game.Now.AddHours(Recipe.Hours)),
    });
}
