namespace Quillfen.Packing.Characters;

/// <summary>What a face does; every number is a change against the drawn eyes and brows.</summary>
internal sealed record Expression
{
    public string Mouth { get; init; } = "neutral";

    /// <summary>A drawing from eyes/shut.svg for the near and the far eye.</summary>
    public string? ShutN { get; init; }

    public string? ShutF { get; init; }

    /// <summary>Lowers the upper lid, tilts it.</summary>
    public float[] Lid { get; init; } = [0, 0];

    public float Iris { get; init; } = 1;
    public float[] Gaze { get; init; } = [0, 0];

    /// <summary>Moves the brows down, turns them.</summary>
    public float[] Brow { get; init; } = [0, 0];

    public float Blush { get; init; } = 1;
}
