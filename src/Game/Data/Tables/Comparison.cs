namespace Quillfen.Game.Data;

/// <summary>Evaluates comparisons whose operator is a string in the data.</summary>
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
