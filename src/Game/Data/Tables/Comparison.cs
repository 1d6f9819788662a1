namespace Quillfen.Game.Data;

/// <summary>Comparisons whose operator stands in a table.</summary>
public static class Comparison
{
    /// <summary>False for an unknown operator.</summary>
    public static bool Holds(int left, string comparison, int right) => comparison switch
    {
        "==" => left == right,
        "<" => left < right,
        "<=" => left <= right,
        ">" => left > right,
        ">=" => left >= right,
        _ => false,
    };
}
