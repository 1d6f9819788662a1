namespace Quillfen.Packing.Characters;

/// <summary>Figures are turned a little: their left arm and leg, on the right of the picture, are nearer to the eye.</summary>
internal enum Side { Near, Far }

internal static class Sides
{
    /// <summary>Stands behind the names of pieces and layers of one side, as in "armN".</summary>
    public static string Letter(this Side side) => side == Side.Near ? "N" : "F";
}
