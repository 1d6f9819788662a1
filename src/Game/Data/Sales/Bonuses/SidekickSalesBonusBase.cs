/*
 * Models one effect of a sidekick on a sales job. The defaults match no job, add 0 percent and
 * drop nothing, so a subclass overrides only what it grants. SidekickSalesBonus tests
 * IsTargetSales before it counts a value or a drop.
 */
namespace Quillfen.Game.Sales.Bonus.Sidekick;

[JsonConverter(typeof(SidekickSalesBonusBaseConverter))]
public abstract class SidekickSalesBonusBase
{
    [JsonProperty("class")]
    public string ClassName { get; set; } = "";

    [JsonProperty("iconResourceName")]
    public string IconResourceName { get; set; } = "";

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    public virtual bool IsTargetSales(int salesId) => false;

    /// <summary>The increase of the job's rewards in percent.</summary>
    public virtual float GetAddBonusValue() => 0;

    public virtual AddDropItem? GetAddDrop() => null;

    public string GetDescriptionText() => Description;

    /// <summary>
    /// Upper-cases the class name, so SpecifiedSalesBonus gives the key
    /// UI_SKILL_TITLE_SPECIFIEDSALESBONUS; renaming a class in the data changes its key too.
    /// </summary>
    public string GetSkillTitleTextKey() => "UI_SKILL_TITLE_" + ClassName.ToUpperInvariant();
}

public sealed class SidekickSalesBonusBaseConverter() : FamilyConverter<SidekickSalesBonusBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["BaseSidekickSalesBonus"] = typeof(BaseSidekickSalesBonus),
        ["SpecifiedSalesBonus"] = typeof(SpecifiedSalesBonus),
        ["AddDropBonus"] = typeof(AddDropBonus),
    };
}
