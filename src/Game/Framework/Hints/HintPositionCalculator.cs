namespace Quillfen.Game.Framework;

/// <summary>Stacks hints upwards from the touch position, or downwards when the touch is high on the screen.</summary>
public sealed class HintPositionCalculator(Vector2 basePosition)
{
    /// <summary>Reference pixels from one hint to the next.</summary>
    private const float Padding = 130;

    /// <summary>Touches above this height get their hints below them.</summary>
    private const float HintYCenterPosition = 650;

    /// <summary>The number of hints placed so far.</summary>
    public int EmitValue { get; private set; }

    /// <summary>A screen point, measured from the bottom edge; only its y is used.</summary>
    public Vector2 CalculationHintPosition()
    {
        EmitValue++;
        var step = Padding * EmitValue;
        return new Vector2(0, basePosition.Y + (basePosition.Y > HintYCenterPosition ? -step : step));
    }
}
