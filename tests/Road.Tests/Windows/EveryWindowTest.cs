using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Quillfen.Desktop;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Menu;
using Quillfen.Game.Office.Spine;
using Xunit;

namespace Quillfen.Tests;

/// <summary>
/// Opens a window or menu scene with a sample case as the grown player, reads it and leaves it by taps.
/// <c>SCREENS="teams MessageWindow" ./test Road '*EveryWindow*'</c> takes only those rooms and addresses.
/// </summary>
public abstract partial class EveryWindowTest : PlayerTest
{
    private const string UnknownKey = "Not Found GameText";
    private const int Classes = 6;

    /// <summary>Shares of a button's breadth and height, inside its round edges.</summary>
    private static readonly float[] Shares = [0.15f, 0.325f, 0.5f, 0.675f, 0.85f];
    private static readonly Vector2[] Points = [.. from x in Shares from y in Shares select new Vector2(x, y)];

    /// <summary>Leaving may take a question, or a tap that ends an animation first.</summary>
    private const int MostTaps = 4;

    /// <summary>For a window without a button that cancels; the first that is there is tapped.</summary>
    private static readonly string[] UsualWaysOut =
        ["CloseButton", "CancelButton", "BackButton", "ReturnButton", "SkipButton", "HomeButton", "OKButton"];

    private static readonly Lazy<List<SampleScreen>> Screens = new(FindScreens);

    private protected EveryWindowTest() => Driver.Patience = 20;

    [GeneratedRegex(@"\b[A-Z][A-Z0-9]+(_[A-Z0-9]+)+\b", RegexOptions.ECMAScript)]
    private static partial Regex RawKey { get; }

    /// <summary>
    /// Four digits in a row that are no part of a date, of a word or of a player's number, which has six and begins with 900.
    /// </summary>
    [GeneratedRegex(@"(?<![\dA-Za-z/.,:-])(?!900\d{3}\b)[1-9]\d{3,}(?![\dA-Za-z/:年-])")]
    private static partial Regex BareNumber { get; }

    /// <summary>A theory without rows would count as failed, so an empty share has one that is skipped.</summary>
    public static IEnumerable<TheoryDataRow<string, string>> Share(int share) => Screens.Value
        .Where((_, index) => index % Classes == share)
        .Select(screen => new TheoryDataRow<string, string>(screen.Address, screen.Case))
        .DefaultIfEmpty(new("", "") { Skip = "The chosen screens are in the other classes" });

    protected void Visit(string address, string sample)
    {
        var arguments = SampleCases.Of(Stage.Templates, address).Arguments(sample);
        Open(address, arguments);
        var faults = FindFaults().ToList();
        var isLeftWithScene = Host.Assets.KindOf(address) == "scene" || (bool?)arguments[CaseKeys.IsHint] == true;
        faults.AddRange(isLeftWithScene ? CheckSceneCanBeLeft() : Leave(arguments));
        faults.AddRange(Logged.Where(line => line.StartsWith(UnknownKey, StringComparison.Ordinal)));
        Assert.True(faults.Count == 0, string.Join("\n", faults.Distinct()));
    }

    private static List<SampleScreen> FindScreens()
    {
        // Reading templates takes the component classes and the theme.
        RuntimeHelpers.RunClassConstructor(typeof(GameTest).TypeHandle);
        using var templates = TemplateFolder.OpenFolder(Path.Combine(Sources.Content, "screens"));
        var only = Environment.GetEnvironmentVariable("SCREENS");
        return SampleScreen.All(templates, only) is { Count: > 0 } screens
            ? screens : throw new ArgumentException($"No screen is '{only}'");
    }

    private IEnumerable<string> FindFaults()
    {
        if (LoadingOverlay.IsRaised)
        {
            yield return "The loading overlay is still up";
        }

        foreach (var text in Driver.FindAll<Text>())
        {
            if (RawKey.Match(text.ShownText) is { Success: true } key)
            {
                yield return $"{PathOf(text.Object)} shows the key {key.Value}";
            }
            else if (BareNumber.Match(text.ShownText) is { Success: true } number)
            {
                yield return $"{PathOf(text.Object)} shows {number.Value} without separators";
            }
            else if (!text.Fits())
            {
                yield return $"{PathOf(text.Object)}: \"{text.ShownText}\" does not fit into {text.Place.Extent}";
            }
        }

        foreach (var row in Driver.FindAll<StackLayout>().Where(RunsOver))
        {
            yield return $"{PathOf(row.Object)} needs a width of {row.Measure(0).X} and has {row.Place.Extent.X}";
        }

        foreach (var fault in FindCoveredButtons())
        {
            yield return fault;
        }
    }

    /// <summary>
    /// Whether a row is wider than its place by more than a small letter, which the space around it hides. What yields becomes smaller
    /// instead.
    /// </summary>
    private static bool RunsOver(StackLayout row) => !row.IsVertical
        && row.Measure(0).X > row.Place.Extent.X + Theme.Current.Text("note").Size
        && !row.Object.Children.Any(child => child.Get<LayoutItem>() is { Yields: true });

    /// <summary>Buttons of which a part can be touched and another is covered.</summary>
    private IEnumerable<string> FindCoveredButtons() =>
        from button in Driver.FindAll<Button>().Where(button => button.IsUsable)
        let tops = Points.Select(point => GameDriver.ScreenPoint(button.Object, point)).Where(point => IsShownAt(point, button.Object))
            .Select(point => Host.Picture.HitTest(point)?.Object).OfType<SceneObject>()
            .Select(top => top.FindAbove<Button>()?.Object ?? top).Distinct().ToList()
        where tops.Contains(button.Object)
        from cover in tops
        where Covers(cover, button.Object)
        select $"{PathOf(cover)} lies on {PathOf(button.Object)}";

    /// <summary>
    /// Another button that lies within is meant to, and a popup may cover what lies in the window below. Whatever else takes the touches,
    /// such as a badge, leaves a part of the button dead. In the office one figure may stand before another.
    /// </summary>
    private bool Covers(SceneObject cover, SceneObject button) =>
        cover != button && !(LiesOnFigure(cover) && LiesOnFigure(button))
        && (Driver.CanReach(button) || WindowOf(cover) == WindowOf(button)) && (cover.Get<Button>() is null
            ? !GameDriver.IsInside(button, cover)
            : !(LiesOn(GameDriver.ScreenPoint(cover, Vector2.Zero), button) && LiesOn(GameDriver.ScreenPoint(cover, Vector2.One), button)));

    private static bool LiesOnFigure(SceneObject area) => area.FindAbove<OfficeSpineTouchObject>() is not null;

    private static Canvas? WindowOf(SceneObject at) => at.FindAbove<Canvas>();

    private static bool IsShownAt(Vector2 point, SceneObject at) => at.FindAbove<Mask>()?.Object is not { } mask
        || (LiesOn(point, mask) && (mask.Parent is null || IsShownAt(point, mask.Parent)));

    private static bool LiesOn(Vector2 point, SceneObject area) =>
        point == Vector2.Clamp(point, GameDriver.ScreenPoint(area, Vector2.Zero), GameDriver.ScreenPoint(area, Vector2.One));

    /// <summary>A scene of the menu is left by the footer, or by a button of its own where it hides the footer.</summary>
    private IEnumerable<string> CheckSceneCanBeLeft() =>
        Driver.FindAll<UnderMenuButton>().Any(place => Driver.CanReach(place.Object)) || FindWayOut() is not null
            ? []
            : [$"Neither the footer nor a way out can be reached\n{TreeText.Of(Host)}"];

    private IEnumerable<string> Leave(JObject arguments)
    {
        var taps = arguments[CaseKeys.Close]?.ToObject<string[]>();
        var stack = Stage.WindowsOf((string?)arguments[CaseKeys.Scene] ?? Scene).WindowStack;
        if (stack.Count == 1)
        {
            return taps is [] ? [] : ["The window did not stay open"];
        }

        var window = stack.ElementAt(stack.Count - 2);
        foreach (var name in taps ?? [])
        {
            Tap(name);
            Driver.Settle();
        }

        if ((string?)arguments[CaseKeys.LeadsOn] is { } exit)
        {
            Driver.WaitUntil(() => UsableButtons().Exists(button => button.Object.Name == exit), $"a free way to '{exit}'");
            return [];
        }

        if (taps is null)
        {
            TapUsualWaysOut(window);
        }

        return CheckClosed(window);
    }

    private IEnumerable<string> CheckClosed(SceneObject window)
    {
        if (window.IsAlive)
        {
            yield return $"No way out was found; a case names an unusual one as \"{CaseKeys.Close}\": [\"Button\", ...]\n{TreeText.Of(Host)}";
        }
        else if (LoadingOverlay.IsRaised)
        {
            yield return "The loading overlay is up after the window has closed";
        }
    }

    private void TapUsualWaysOut(SceneObject window)
    {
        for (var taps = 0; taps < MostTaps && window.IsAlive; taps++)
        {
            // The buttons of a result come when its animation has ended.
            for (var end = Host.Time.Now + Driver.Patience; window.IsAlive && FindWayOut() is null && Host.Time.Now < end;)
            {
                Driver.Seconds(0.25);
            }

            if (!window.IsAlive || FindWayOut() is not { } button)
            {
                return;
            }

            Driver.Tap(button.Object);
            Driver.Settle();
        }
    }

    private Button? FindWayOut()
    {
        var buttons = UsableButtons();
        return buttons.Find(button => button.Object.Get<WindowDestroyButton>() is not null)
            ?? buttons.Find(button => button.LeadsBack)
            ?? UsualWaysOut.Select(name => buttons.Find(button => button.Object.Name == name)).FirstOrDefault(button => button is not null);
    }

    private List<Button> UsableButtons() =>
        [.. Driver.FindAll<Button>().Where(button => button.IsUsable && Driver.CanReach(button.Object))];

    private static string PathOf(SceneObject at) => at.Parent is null ? at.Name : $"{PathOf(at.Parent)}/{at.Name}";
}
