namespace Quillfen.Game.Framework;

/// <summary>Places hints one above the other from the finger on, or one below the other when it is high up.</summary>
public sealed class HintPositionCalculator(Vector2 basePosition)
{
    /// <summary>Reference pixels from one hint to the next.</summary>
    private const float Padding = 130;

    /// <summary>Fingers above this height have their hints below them.</summary>
    private const float HintYCenterPosition = 650;

    /// <summary>Hints placed so far.</summary>
    public int EmitValue { get; private set; }

    /// <summary>A screen point, measured from the bottom edge; only its height counts.</summary>
    public Vector2 CalculationHintPosition()
    {
        EmitValue++;
        var step = Padding * EmitValue;
        return new Vector2(0, basePosition.Y + (basePosition.Y > HintYCenterPosition ? -step : step));
    }
}
