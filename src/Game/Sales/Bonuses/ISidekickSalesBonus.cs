namespace Quillfen.Game.Sales;

/// <summary>Tells the screens what sidekicks add to a sales job.</summary>
public interface ISidekickSalesBonus
{
    string GetBonusText(List<int> sidekickCardIds, int salesId);

    /// <summary>Null when the sidekick has no bonus with an icon for the job.</summary>
    string? GetIconAddress(int cardId, int salesId);
}
