namespace Quillfen.Game.Sales;

/// <summary>A number of tickets and the seconds that each saves, as a template states them. No screen reads it.</summary>
public sealed class SalesShortenMessage : Component
{
    public int ShortenSecond { get; set; }

    public int Num { get; set; }
}
