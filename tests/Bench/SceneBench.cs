/*
 * Finds the slowest frame while each footer scene opens and while a long list in it is flung, and
 * sets it against a yardstick measured on the same machine. Run opens the home, then visits all
 * scenes in each of five rounds. Visit plays the two parts through Note, which keeps the best
 * round in _slowest, and Write prints the ratios at the end. Each visit closes the window it
 * opened, so that the next round begins from the same state.
 */
using System.Numerics;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Menu;

namespace Quillfen.Bench;

/// <summary>
/// The slowest frame while each scene of the footer opens, and while the longest list that it leads to is flung. Each counts with its
/// best round, as other programs lengthen a frame and the first visit also compiles the code.
/// </summary>
internal sealed class SceneBench(DrawnGame game)
{
    private const int Seed = 7, Rounds = 5, Flings = 6;
    private const double Limit = 8;

    /// <summary>In the order of the footer, but for the home, where the game begins.</summary>
    private static readonly (SceneCategory Scene, string List)[] Scenes =
    [
        (SceneCategory.Add_Powerup, "PowerUpCharacterSelectWindow"),
        (SceneCategory.Add_Teamedit, "HeroCardListWindow"),
        (SceneCategory.Add_Gacha, "GachaCharacterExchangeWindow"),
        (SceneCategory.Add_Shop, "NormalStoreWindow"),
        (SceneCategory.Add_Sales, "SalesSelectWindow"),
        (SceneCategory.Add_Questselect, "QuestSelectWindow"),
        (SceneCategory.Add_Home, "HomeCharacterChangeWindow"),
    ];

    /// <summary>
    /// By label, the lowest of the rounds' slowest frames: rounds of 9, 6 and 7 ms leave 6.
    /// </summary>
    private readonly Dictionary<string, double> _slowest = [];

    public static void Run(TextWriter output)
    {
        using var game = new DrawnGame(Seed);
        game.Driver.Await(game.Stage.Open(nameof(SceneCategory.Add_Home), []), "the home");
        game.Driver.Settle();
        var bench = new SceneBench(game);
        for (var round = 0; round < Rounds; round++)
        {
            Array.ForEach(Scenes, room => bench.Visit(room.Scene, room.List));
        }

        bench.Write(output);
    }

    private void Visit(SceneCategory scene, string window)
    {
        var place = game.Driver.FindAll<UnderMenuButton>().First(button => button.Category == scene).Object;
        Note($"{scene} opens", () =>
        {
            game.Driver.Tap(place);
            game.Driver.Settle();
        });

        // The window is opened and settled outside Note, so its own opening counts neither for the
        // scene nor for the scrolling.
        var arguments = SampleCases.Of(game.Stage.Templates, window).Arguments();
        game.Driver.Await(game.Stage.Open(new WindowMessage(scene.ToString(), window, OpenWindowType.OpenWindow, arguments)), window);
        game.Driver.Settle();
        Note($"{window} scrolls", Fling);
        WindowMessage.CreateDestroyWindowMessage(scene.ToString()).Publish();
        game.Driver.Settle();
    }

    private void Fling()
    {
        // The area with the longest vertical way to scroll is taken for the list. MaxBy gives null
        // when there is no area at all, and the error then shows the tree of objects.
        var list = game.Driver.FindAll<ScrollArea>().MaxBy(area => area.Range.Y)
            ?? throw new InvalidOperationException("There is no list\n" + TreeText.Of(game.Host));
        // The finger starts 40% of the list's height below the middle and ends as far above it: on
        // a list 1,000 high it travels 800 in a tenth of a second.
        var (middle, way) = (GameDriver.ScreenPoint(list.Object), new Vector2(0, list.Object.Place.Extent.Y * 0.4f));
        for (var i = 0; i < Flings; i++)
        {
            game.Driver.Drag(middle + way, middle - way, seconds: 0.1);
            // Leaves the list time to run on after the finger is lifted; these frames are measured
            // too.
            game.Driver.Seconds(0.5);
        }
    }

    /// <summary>
    /// A label's first round is compared with the largest double, so it is always taken.
    /// </summary>
    private void Note(string what, Action play) =>
        _slowest[what] = Math.Min(_slowest.GetValueOrDefault(what, double.MaxValue), game.MeasureSlowest(play));

    private void Write(TextWriter output)
    {
        var yardstick = game.MeasureYardstick();
        output.WriteLine(FormattableString.Invariant(
            $"The slowest frame of each scene, against a half-transparent picture over the screen, {yardstick:0.00} ms (at most {Limit:0.0})"));
        foreach (var (what, slowest) in _slowest)
        {
            output.WriteLine(FormattableString.Invariant($"  ratio {slowest / yardstick,4:0.0}  {what} ({slowest:0.0} ms)"));
        }
    }
}
