/*
 * Turns a localized text into a report on the heroes of a job. SalesMaster.GetReport filters the
 * reports with IsActive before it calls GetReport on one of them. That order matters, because
 * GetReport draws a different hero for each placeholder and needs enough of them.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Quillfen.Game.Sales;

/// <summary>A report text for a sales job, with placeholders for the heroes' names.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class SalesReport
{
    [JsonProperty("textKey")] public string Key { get; set; } = "";

    /// <summary>What must hold for the heroes.</summary>
    [JsonProperty("condition")] public SalesReportConditionBase? Condition { get; set; }

    public bool HasCondition => Condition is not null;

    public bool IsActive(List<UserHeroCard> heroes) =>
        heroes.Count >= CountPlaceholders(GetText()) && (Condition?.IsActive(heroes) ?? true);

    /// <summary>Names each hero once at most.</summary>
    public string GetReport(List<UserHeroCard> heroes)
    {
        var text = GetText();
        // A copy, since the loop removes each hero it draws and the caller's list must stay whole.
        var left = heroes.ToList();
        var names = new object[CountPlaceholders(text)];
        for (var i = 0; i < names.Length; i++)
        {
            var hero = left.GetRandom()!;
            left.Remove(hero);
            names[i] = $"<color=orange>{hero.Name}</color>";
        }

        return string.Format(CultureInfo.InvariantCulture, text, names);
    }

    private string GetText() => GameText.Get(Key);

    /// <summary>
    /// Counts distinct placeholders: "{0} met {1}, then {0} left" gives 2, so a repeated one needs
    /// no further hero.
    /// </summary>
    private static int CountPlaceholders(string text) => Placeholder().Matches(text).DistinctBy(match => match.Value).Count();

    [GeneratedRegex(@"\{(.+?)\}")]
    private static partial Regex Placeholder();
}
