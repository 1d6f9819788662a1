namespace Quillfen.Packing.Places;

/// <summary>Curve: a gable in a long wave. Eave: tiles that stand out over the street.</summary>
internal enum RoofKind { Gable, Curve, Eave, Flat }

/// <summary>What hangs over a shop: a striped awning, or short curtains.</summary>
internal enum ShopCover { Awning, Noren }

/// <summary>One house front: its size in metres, its colours, and the shop on the ground floor.</summary>
/// <param name="Sign">What is written on the sign, if it has one.</param>
internal sealed record Front(
    float Width, int Floors, string Plaster, string Wood, RoofKind Roof, ShopCover Cover, string Cloth, string Sign = "")
{
    public const float ShopHeight = 3.1f, FloorHeight = 2.7f;

    /// <summary>Up to the roof.</summary>
    public float Height => ShopHeight + (Floors - 1) * FloorHeight;
}
