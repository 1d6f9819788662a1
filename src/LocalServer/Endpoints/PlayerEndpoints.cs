/*
 * Changes single values of the player's state: stamina, finished tutorials, the home character and
 * the birthday. The methods don't depend on one another, and each checks its input before it
 * stores a value. The purchase status is also sent after the birthday is set, so the client
 * needn't ask for it again.
 */
using System.Globalization;
using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Endpoints;

/// <summary>The player's stamina, tutorial flags, home character and birthday.</summary>
public static class PlayerEndpoints
{
    [Post("/api/user/stamina/repair")]
    public static void RepairStamina(Request request, PlayerGame game)
    {
        // The effect gets the current maximum, so an item can restore a share of it as well as a
        // fixed number.
        var points = game.Inventory.Use<StaminaRepairItemEffect>(request.Items(), effect => effect.GetPoints(game.Stamina.Max));
        game.Stamina.Add(points);
    }

    [Post("/api/user/tutorial/flag/key/set")]
    public static void FinishTutorial(Request request, PlayerGame game)
    {
        var tutorial = (TutorialType)request.Int("tutorialFlag", 0);
        // A cast from int accepts any number, so this test keeps undefined values out of the
        // flags.
        if (!Enum.IsDefined(tutorial))
        {
            throw Refusal.BadInput();
        }

        game.Player.Profile.Value.TutorialFlags.SetFlags(tutorial, true);
    }

    [Post("/api/user/home/character")]
    public static void SetHomeCharacter(Request request, PlayerGame game)
    {
        var (type, stock) = ((CardType)request.Int("cardType", (int)CardType.None, (int)CardType.Sidekick), request.Int("stockId", min: 0));
        // A hero or sidekick must be in the inventory. Other types have no stock: None with 0
        // passes, None with 7 is refused.
        var canBeChosen = type switch
        {
            CardType.Hero => game.Inventory.FindHero(stock) is not null,
            CardType.Sidekick => game.Inventory.FindSidekick(stock) is not null,
            _ => stock == 0,
        };
        if (!canBeChosen)
        {
            throw Refusal.NotOwned();
        }

        game.Player.HomeCharacter.Value = new UserHomeCharacter { CardType = type, StockId = stock };
    }

    [Get("/api/user/purchase/status")]
    public static void PurchaseStatus(Request request, PlayerGame game) => request.Answer.Merge(Purchases.Describe(game));

    /// <summary>It can be set only once, since the spending limit depends on it.</summary>
    [Post("/api/user/birthday")]
    public static void SetBirthday(Request request, PlayerGame game)
    {
        // The form is strict: "2001-2-3" fails for its missing zeros and "2001-02-30" because
        // there is no such day.
        var isDate = DateOnly.TryParseExact(request.Text("birthday", 10), "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None,
            out var birthday);
        // The current day in Japan still passes, the day after it doesn't.
        if (!isDate || birthday > JapanTime.Day(game.Now))
        {
            throw Refusal.BadInput();
        }

        if (game.Player.Account.Value.Birthday is not null)
        {
            throw Refusal.NotNow();
        }

        game.Player.Account.Value.Birthday = birthday;
        request.Answer.Merge(Purchases.Describe(game));
    }
}
