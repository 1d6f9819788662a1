namespace Quillfen.Game.Data;

/// <summary>The stats between two growth points, in single precision as the server computes them.</summary>
public static class CardGrowthCalculator
{
    /// <summary>The stats at a level from growth points in ascending order, or null outside them.</summary>
    public static CardParameter? CalculateParameter(IReadOnlyList<CardParameter> growths, int level)
    {
        for (var i = 0; i + 1 < growths.Count; i++)
        {
            if (growths[i].Level <= level && level <= growths[i + 1].Level)
            {
                return CalculateParameter(growths[i], growths[i + 1], level);
            }
        }

        return null;
    }

    public static CardParameter CalculateParameter(CardParameter prev, CardParameter next, int nowLv)
    {
        return new CardParameter(
            At(prev.HP, next.HP),
            At(prev.Attack, next.Attack),
            At(prev.Agility, next.Agility),
            At(prev.AddView, next.AddView),
            nowLv);

        int At(int min, int max) => Lerp(min, max, prev.Level, next.Level, nowLv);
    }

    public static int Lerp(int min, int max, int startLv, int endLv, int nowLv)
    {
        // Each step is rounded to single precision: 845 / 19 * 19 is 844.99994, and the result one less than expected.
        var step = (float)(max - min) / (endLv - startLv);
        var gain = step * (nowLv - startLv);
        return Truncate(gain + min);
    }

    /// <summary>Truncates to an integer; positive infinity becomes int.MinValue.</summary>
    public static int Truncate(float value) => float.IsPositiveInfinity(value) ? int.MinValue : (int)value;
}
