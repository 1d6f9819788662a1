/*
 * Tests whether the heroes of a job fit a report. The converter's table pairs class names with
 * SelectStock and SelectCard, which override IsActive; the base accepts any heroes.
 */
using Quillfen.Game.Sales.Report;

namespace Quillfen.Game.Sales;

[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(SalesReportConditionBaseConverter))]
public abstract class SalesReportConditionBase
{
    [JsonProperty("class")] public virtual string Class { get; set; } = "";

    public virtual bool IsActive(List<UserHeroCard> heroes) => true;
}

public sealed class SalesReportConditionBaseConverter() : FamilyConverter<SalesReportConditionBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["SelectStock"] = typeof(SelectStock),
        ["SelectCard"] = typeof(SelectCard),
    };
}
