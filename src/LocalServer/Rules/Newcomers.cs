/*
 * Sets up the records of somebody who has just begun, using what the content holds for new
 * players. Welcome puts the gifts into the bag, then saves teams, support heroes, home character,
 * stamina and profile, and ends with the office, its job slots and the letters. The two Create
 * methods build the records that it saves.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>Gives a new player what everybody begins with.</summary>
public static class Newcomers
{
    private const int Teams = 6, SupportPlaces = 6;

    public static void Welcome(PlayerGame game)
    {
        var (player, gifts) = (game.Player, game.Content.NewPlayer);
        game.Bag.Add(gifts.Rewards);
        for (var id = 1; id <= Teams; id++)
        {
            player.Teams.Save(id, CreateTeam(id, gifts.TeamNames.ElementAtOrDefault(id - 1) ?? $"{id}", id == 1 ? gifts.Team : []));
        }

        // Has to follow the gifts, as it looks through the heroes owned so far. Place 1 takes the
        // first hero of any element, place 3 the first with element value 2; a place without a
        // match gets card id 0.
        player.Support.Save(1, CreateSupport(player));
        player.HomeCharacter.Save(gifts.Home);
        player.Stamina.Save();
        player.Profile.Value.IsParallelWeaponReleased = true;
        new OfficeKeeper(game).Open();
        for (var slot = 1; slot <= UserSalesSlotCondition.InitializeSlotCount; slot++)
        {
            new JobBoard(game).AddSlot();
        }

        foreach (var letter in game.Content.Letters.Values)
        {
            // Adds one present for each reward, so a letter without rewards leaves nothing in the
            // box.
            game.PresentBox.Add(letter);
        }
    }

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

    /// <summary>Others can borrow the first hero of each element.</summary>
    private static UserSupport CreateSupport(Player player) => new()
    {
        SupportCards = Enumerable.Range(1, SupportPlaces).ToDictionary(place => place, place => new MySupportCard
        {
            PositionId = place,
            HeroCardId = player.Heroes.All.FirstOrDefault(hero => place == 1 || (int)hero.Element + 1 == place)?.CardId ?? 0,
        }),
    };
}
