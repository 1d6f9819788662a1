namespace Quillfen.Game.Framework;

public static class Extensions
{
    /// <summary>An element chosen uniformly; the type's default when there is none.</summary>
    public static T? Random<T>(this IEnumerable<T> source) => source.ToList().GetRandom();

    /// <inheritdoc cref="Random{T}"/>
    public static T? GetRandom<T>(this IReadOnlyList<T> list) =>
        list.Count == 0 ? default : list[Chance.Range(0, list.Count)];

    /// <summary>
    /// A weighted random element. Weights match by index; none may be negative and their sum must be positive.
    /// </summary>
    public static T GetRandom<T>(this IReadOnlyList<T> list, IReadOnlyList<int> weights)
    {
        var rest = Chance.Range(1, weights.Sum() + 1);
        var index = 0;
        while (weights[index] < rest)
        {
            rest -= weights[index++];
        }

        return list[index];
    }

    public static T Dequeue<T>(this IList<T> list)
    {
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    public static string GetTextKey(this ParallelWeaponForm form) =>
        "UI_PARALLEL_FORM_" + form.ToString().ToUpperInvariant();

    public static string GetIconAddress(this ParallelWeaponForm form) =>
        "ui_icon_stance_" + form.ToString().ToLowerInvariant();
}
