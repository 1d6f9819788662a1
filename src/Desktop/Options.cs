/*
 * Turns the command line into a record of settings that is no longer changed once it has been
 * read. Read passes a record of defaults and the arguments to Line, whose table gives each option
 * a function that returns a changed copy, and then checks the one rule that spans several options.
 * A text property that stays null means that its option was not given. IsSandbox is derived from
 * three of the properties and decides whether the program previews screens or starts normal play.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;

namespace Quillfen.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        ./run                              play
        ./run --player NAME                play as a player of content/players, such as grown; nothing is kept
        ./run --server                     start the local server alone and print its address (--server --help)
        ./run --screen ADDRESS             open one screen, scene, timeline or the like as the grown player
              [--player NAME]              as another one
              [--changes '{"rank": 3}']    with these changes to the player's file
              [--case NAME]                with the arguments of that case in ADDRESS.cases.json (the first)
              [--json '{"key": 1}']        with these arguments instead
              [--shot FILE.png]            save its picture and end; needs no display
              [--after SECONDS]            wait that long before the picture (1, or as its case says)
        ./run --shots FOLDER               save a picture of every window and menu scene, as ADDRESS.png and ADDRESS.CASE.png
              [--only 'teams Message']     of these rooms and beginnings of addresses
                                           --shot and --shots end with status 1 after any error
        ./run --api URL --resources URL    play on another server
        ./run --store URL                  the page that offers a newer client when the server asks for one
        ./run --data FOLDER                keep the player's files elsewhere
        ./run --graphics opengl            draw through OpenGL even where no graphics card does that, which is slower
        F2 shows what a frame costs, F3 names what lies under the pointer.
        """;

    public string? Screen { get; init; }

    /// <summary>
    /// Enough by itself to make the run a sandbox: without a screen, the start falls back to the
    /// home scene.
    /// </summary>
    public string? Player { get; init; }

    /// <summary>
    /// Kept as raw text, unlike the arguments of --json, which are parsed while the line is read.
    /// </summary>
    public string? Changes { get; init; }

    public string? Case { get; init; }

    /// <summary>
    /// Must be a JSON object, as JObject.Parse rejects an array or a bare value.
    /// </summary>
    public JObject? Arguments { get; init; }

    /// <summary>
    /// Doesn't count towards IsSandbox, which is why Read insists on a screen or a player beside
    /// it.
    /// </summary>
    public string? Shot { get; init; }

    /// <summary>The folder for the pictures of all screens.</summary>
    public string? Shots { get; init; }

    public string? Only { get; init; }

    /// <summary>Null leaves it to the sample case.</summary>
    public double? After { get; init; }

    public string? ApiAddress { get; init; }

    public string? ResourceAddress { get; init; }

    public string? StoreAddress { get; init; }

    /// <summary>
    /// Used in normal play alone, where null keeps the device's own folder; a sandbox gets a
    /// throw-away folder whatever is given here.
    /// </summary>
    public string? DataFolder { get; init; }

    public bool ForcesOpenGl { get; init; }

    /// <summary>
    /// The default is made absolute from the working directory when the record is created, while a
    /// value from --content is stored as it was typed.
    /// </summary>
    public string Content { get; init; } = Path.GetFullPath(".build/content");

    public string Sources { get; init; } = Path.GetFullPath("content");

    /// <summary>The game runs as a named player, with a server of its own and none of the user's files.</summary>
    public bool IsSandbox => Screen is not null || Player is not null || Shots is not null;

    /// <exception cref="ArgumentException">The line can't be understood.</exception>
    public static Options Read(string[] arguments)
    {
        var options = Line.Read(new Options(), arguments);
        // Passing --shots doesn't satisfy this rule: "--shot a.png --shots out" is refused,
        // whereas "--shot a.png --player grown" passes and pictures the home scene.
        return options is { Shot: not null, Screen: null, Player: null }
            ? throw new ArgumentException("--shot needs a --screen or a --player") : options;
    }

    /// <summary>
    /// A new option needs a property, an entry here and a line in Help. Numbers are parsed with the
    /// invariant culture, so "1.5" means the same on every system.
    /// </summary>
    private static CommandLine<Options> Line { get; } = new(Help, new Dictionary<string, Func<Options, string, Options>>
    {
        ["--screen"] = (options, value) => options with { Screen = value },
        ["--player"] = (options, value) => options with { Player = value },
        ["--changes"] = (options, value) => options with { Changes = value },
        ["--case"] = (options, value) => options with { Case = value },
        ["--json"] = (options, value) => options with { Arguments = JObject.Parse(value) },
        ["--shot"] = (options, value) => options with { Shot = value },
        ["--shots"] = (options, value) => options with { Shots = value },
        ["--only"] = (options, value) => options with { Only = value },
        ["--after"] = (options, value) => options with { After = double.Parse(value, CultureInfo.InvariantCulture) },
        ["--api"] = (options, value) => options with { ApiAddress = value },
        ["--resources"] = (options, value) => options with { ResourceAddress = value },
        ["--store"] = (options, value) => options with { StoreAddress = value },
        ["--data"] = (options, value) => options with { DataFolder = value },
        ["--graphics"] = (options, value) => options with
        {
            ForcesOpenGl = value == "opengl" ? true : throw new FormatException("only opengl can be forced"),
        },
        ["--content"] = (options, value) => options with { Content = value },
    });
}
