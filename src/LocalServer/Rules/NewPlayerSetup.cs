/*
 * Fills a new player's records from the starting gifts in the game's content: rewards, teams,
 * support heroes, home character, office, sales slots and messages. Grant runs the steps in order,
 * and the rewards come first because CreateSupport picks from the heroes the player owns by then.
 * CreateTeam and CreateSupport only build records, which Grant then stores.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>Creates the starting records of a new player.</summary>
public static class NewPlayerSetup
{
    private const int Teams = 6, SupportPlaces = 6;

    public static void Grant(PlayerGame game)
    {
        var (player, gifts) = (game.Player, game.Content.NewPlayer);
        game.Inventory.Add(gifts.Rewards);
        for (var id = 1; id <= Teams; id++)
        {
            // Ids count from 1 but the names from 0. With two names given, team 3 is called "3".
            // Just team 1 gets the gift cards.
            player.Teams.Put(id, CreateTeam(id, gifts.TeamNames.ElementAtOrDefault(id - 1) ?? $"{id}", id == 1 ? gifts.Team : []));
        }

        player.Support.Put(1, CreateSupport(player));
        player.HomeCharacter.Value = gifts.Home;
        new OfficeRules(game).Open();
        for (var slot = 1; slot <= UserSalesSlotCondition.InitializeSlotCount; slot++)
        {
            new SalesRules(game).AddSlot();
        }

        foreach (var message in game.Content.Messages.Values)
        {
            game.MessageBox.Add(message);
        }
    }

    /// <summary>
    /// Places beyond the end of the card list get card id 0, and the last place is the support one.
    /// </summary>
    private static Team CreateTeam(int id, string name, List<Pair> cards) => new()
    {
        TeamId = id,
        TeamName = name,
        Positions = [.. Enumerable.Range(1, Team.Places).Select(place => new TeamPlace
        {
            PositionId = place,
            PositionType = place == Team.Places ? PositionType.Support : PositionType.UserFree,
            HeroCardId = cards.ElementAtOrDefault(place - 1)?.Hero ?? 0,
            SidekickCardId = cards.ElementAtOrDefault(place - 1)?.Sidekick ?? 0,
        })],
    };

    /// <summary>The first hero of each element becomes a support hero.</summary>
    private static UserSupport CreateSupport(PlayerData player) => new()
    {
        SupportCards = Enumerable.Range(1, SupportPlaces).ToDictionary(place => place, place => new MySupportCard
        {
            PositionId = place,
            HeroCardId = player.Heroes.All.FirstOrDefault(hero => place == 1 || (int)hero.Element + 1 == place)?.CardId ?? 0,
        }),
    };
}
