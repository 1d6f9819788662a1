using Quillfen.Game.Character;

namespace Quillfen.Packing.Characters;

/// <summary>
/// A character in a few lines. The second set of clothes ("town") replaces wear, held things, colours and pose.
/// </summary>
internal sealed record FigureRecipe
{
    /// <summary>The tables take over name and trade. The reading only tells authors how the name is spoken.</summary>
    public string Name { get; init; } = "";
    public string Reading { get; init; } = "";
    public string Trade { get; init; } = "";
    public Element Element { get; init; }

    /// <summary>The drawing of a sidekick or an opponent; then only the colours count of all that stands below.</summary>
    public string Companion { get; init; } = "";

    public string Opponent { get; init; } = "";
    public bool Boss { get; init; }

    /// <summary>How an opponent moves, from parts/motions.</summary>
    public string Moves { get; init; } = "";

    /// <summary>How a beaten boss stands: angles by piece.</summary>
    public Dictionary<string, float> Beaten { get; init; } = [];

    public string Body { get; init; } = "youth";
    public string Head { get; init; } = "soft";
    public string Eyes { get; init; } = "bright";
    public string Brows { get; init; } = "soft";
    public string Mouth { get; init; } = "plain";

    /// <summary>Freckles and the like, from parts/mark.</summary>
    public string[] Marks { get; init; } = [];

    public string Hair { get; init; } = "ember";
    public string[] Wear { get; init; } = [];

    /// <summary>A hat from parts/wear that only the battle model has, as its piece "extraHat", for an item to put on.</summary>
    public string ExtraHat { get; init; } = "";

    /// <summary>
    /// What the hands hold: "near" is the hand on the right of the picture, "far" the one on the left.
    /// </summary>
    public Dictionary<string, string> Hold { get; init; } = [];

    public Dictionary<string, string> Colours { get; init; } = [];

    /// <summary>A name from poses.json.</summary>
    public string Pose { get; init; } = "stroll";

    /// <summary>How far the held thing leans, if not as the pose says.</summary>
    public float? Lean { get; init; }

    /// <summary>The second set of clothes.</summary>
    public FigureRecipe? Town { get; init; }

    /// <summary>Further skins: other colours for a hero's town clothes, or for a sidekick.</summary>
    public List<Dye> Dyes { get; init; } = [];

    /// <summary>A body of the player's own character.</summary>
    public bool Player { get; init; }

    public bool IsHero => Drawing == "";

    /// <summary>The element as colours and lights are named.</summary>
    public string ElementName => $"{Element}".ToLowerInvariant();

    public string Drawing =>
        Companion != "" ? "companion/" + Companion : Opponent != "" ? "opponent/" + Opponent : "";

    public FigureRecipe InTown => Town == null ? this : this with
    {
        Wear = Town.Wear,
        Hold = Town.Hold,
        Pose = Town.Pose,
        Lean = Town.Lean,
        Colours = Dyed(Town.Colours).Colours,
    };

    public FigureRecipe Dyed(Dictionary<string, string> colours) =>
        this with { Colours = Colours.Concat(colours).GroupBy(slot => slot.Key).ToDictionary(slot => slot.Key, slot => slot.Last().Value) };
}

/// <summary>Other colours for a skin.</summary>
internal sealed record Dye
{
    /// <summary>What players' records know it by.</summary>
    public int Number { get; init; }
    public string Name { get; init; } = "";
    public Dictionary<string, string> Colours { get; init; } = [];
}
