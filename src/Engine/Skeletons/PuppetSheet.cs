using System.Text.Json;

namespace Quillfen.Engine.Skeletons;

/// <summary>A jointed model's data: its pieces, their hierarchy and its animations.</summary>
public sealed record PuppetSheet
{
    /// <summary>The atlas file with all pieces.</summary>
    public string Picture { get; init; } = "";

    /// <summary>Pixels of the picture for one unit of the body.</summary>
    public float Scale { get; init; }

    /// <summary>Display scale, for bosses.</summary>
    public float Size { get; init; } = 1;

    /// <summary>How far the legs may swing, 1 for trousers.</summary>
    public float Stride { get; init; } = 1;

    /// <summary>Points that may touch the ground. Without any, the ground is at height 0.</summary>
    public PuppetSole[] Soles { get; init; } = [];

    public PuppetPiece[] Pieces { get; init; } = [];
    public Dictionary<string, PuppetMotion> Motions { get; init; } = [];

    public static PuppetSheet Read(string json) =>
        JsonSerializer.Deserialize<PuppetSheet>(json, JsonSerializerOptions.Web)
        ?? throw new InvalidDataException("The model is empty.");

    public string Write() => JsonSerializer.Serialize(this, JsonSerializerOptions.Web);
}

/// <summary>A point of a piece that stands on the ground.</summary>
public sealed record PuppetSole(string Piece, float X, float Y);

/// <summary>
/// A picture of the model. Rect is its place in the atlas, At the place of its corner on the body. Several pictures may
/// share one name: they move together, and of those with a look at most one is seen at a time.
/// </summary>
public sealed record PuppetPiece(string Name, string Parent, float[] Pivot, float[] Rect, float[] At)
{
    public string Look { get; init; } = "";

    /// <summary>A piece with joints is soft.</summary>
    public PuppetJoint[] Joints { get; init; } = [];

    /// <summary>The direction of its length in degrees, 0 for hanging down.</summary>
    public float Axis { get; init; }

    /// <summary>It only shifts sideways and stays level, as a row of lanterns does.</summary>
    public bool Sway { get; init; }

    /// <summary>
    /// Its angle counts from the vertical, whatever the parent does: 1 for tools, less for what has to stay upright.
    /// </summary>
    public float Level { get; init; }

    /// <summary>Clothes of the trunk: the upper end goes with the chest, the hem with the legs.</summary>
    public bool Cloth { get; init; }

    public bool IsSoft => Cloth || Joints.Length > 0;
}

/// <summary>The named rotation bends the piece around a distance from the pivot, blended over this reach.</summary>
public sealed record PuppetJoint(string Name, float At, float Reach);

public sealed record PuppetMotion
{
    public float Seconds { get; init; }
    public bool Loop { get; init; }

    /// <summary>The normalised time (0 to 1) at which a hit or an action takes effect.</summary>
    public float Hit { get; init; }

    public PuppetFrame[] Frames { get; init; } = [];
}

/// <summary>
/// A frame names only what it changes: angles by piece (clockwise; a raised angle brings limbs forward, to the left),
/// ".x" ".y" ".size" ".wide" of a piece, and for the whole body "x", "y", "turn", "squash".
/// </summary>
public sealed record PuppetFrame
{
    public float At { get; init; }

    /// <summary>Which looks are seen until the next frame, as in "happy open".</summary>
    public string Look { get; init; } = "";

    public Dictionary<string, float> Turn { get; init; } = [];
}
