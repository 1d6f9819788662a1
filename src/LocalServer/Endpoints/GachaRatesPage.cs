/*
 * Builds the page as one string from the same GachaPool class that the draws use. Candidates are
 * grouped by type and rarity, and each group becomes a heading with its summed percentage and a
 * list of its entries.
 */
using System.Globalization;
using System.Net;

namespace Quillfen.LocalServer.Endpoints;

/// <summary>The HTML page with a gacha's probabilities: one section for each kind and rank, the rarest first.</summary>
public static class GachaRatesPage
{
    public static string Write(GachaRecipe recipe)
    {
        var gacha = new GachaPool(recipe);
        // Candidates without a card, such as items, get rank 0 and so share one group for their
        // type.
        var sections = gacha.Candidates.GroupBy(one => (one.Type, Rank: one.Card?.Rarity ?? 0))
            .OrderBy(group => group.Key.Type).ThenByDescending(group => group.Key.Rank)
            .Select(group => Section(Heading(group.Key.Type, group.Key.Rank), [.. group]));
        return $"<!doctype html><meta charset=\"utf-8\"><title>{WebUtility.HtmlEncode(gacha.Name)}の出演率</title>{string.Concat(sections)}";
    }

    private static string Heading(CardType type, int rank) => type switch
    {
        CardType.Hero => $"★{rank} ヒーロー",
        CardType.Sidekick => $"★{rank} 相棒",
        _ => "おみやげ",
    };

    private static string Section(string heading, List<GachaPool.Candidate> candidates) =>
        $"<h2>{heading} {Percent(candidates.Sum(one => one.Percent))}</h2><ul>{string.Concat(candidates.Select(Line))}</ul>";

    private static string Line(GachaPool.Candidate one)
    {
        var name = one.Card?.Name ?? $"{ItemMaster.Find(one.Id)!.Name} ×{one.Value}";
        return $"<li>{WebUtility.HtmlEncode(name)} {Percent(one.Percent)}{(one.IsFeatured ? "（出演率アップ）" : "")}</li>";
    }

    /// <summary>
    /// Values are percentages already: 0.75 gives "0.75%", 3 gives "3%", and 0.0004 rounds to "0%".
    /// The invariant culture keeps the decimal point on every system.
    /// </summary>
    private static string Percent(double value) => value.ToString("0.###", CultureInfo.InvariantCulture) + "%";
}
