/*
 * Draws one bonus for each owned card when the object is made and answers from that dictionary
 * afterwards, so a card keeps its icon and effect. The bonus text looks up the given cards, sums
 * the bonuses of one kind and joins the sentences, with drop bonuses kept apart by item. The sales
 * id has no influence on the answers.
 */
using Quillfen.Game.Sales;

namespace Quillfen.DevTools;

/// <summary>Gives each sidekick that the player owns now a random bonus, for trying the sales screens without master data.</summary>
public sealed class DebugSidekickSalesBonusModel : ISidekickSalesBonus
{
    /// <summary>By card id.</summary>
    public Dictionary<int, DebugSidekickBonus> BonusDict { get; } =
        UserSidekickCard.GetAllValues().ToDictionary(card => card.CardId, _ => GetRandomBonus());

    public static DebugSidekickBonus GetRandomBonus() => Chance.Range(0, 3) switch
    {
        0 => new DebugSidekickExpBonus(),
        1 => new DebugSidekickSalesBonus(),
        _ => new DebugSidekickDropItemBonus(),
    };

    /// <summary>
    /// Throws KeyNotFoundException for a card that was not owned when the dictionary was filled.
    /// </summary>
    public DebugSidekickBonus GetSidekickBonus(int cardId) => BonusDict[cardId];

    public string GetIconAddress(int cardId, int salesId) => GetSidekickBonus(cardId).GetIconAddress();

    public string GetBonusText(List<int> sidekickCardIds, int salesId)
    {
        var bonuses = sidekickCardIds.ConvertAll(GetSidekickBonus);
        var drops = bonuses.OfType<DebugSidekickDropItemBonus>()
            .GroupBy(bonus => bonus.GetItemId(), (item, same) => Describe($"{ItemMaster.Find(item)?.Name}のドロップ率", same));
        return Describe("営業ボーナス+", bonuses.OfType<DebugSidekickSalesBonus>())
            + Describe("ヒーロー獲得経験値+", bonuses.OfType<DebugSidekickExpBonus>())
            + string.Concat(drops);
    }

    /// <summary>
    /// No bonuses sum to 0 and give no text; two experience bonuses give 0.1 + 0.1, printed as
    /// 0.2%.
    /// </summary>
    private static string Describe(string subject, IEnumerable<DebugSidekickBonus> bonuses) =>
        bonuses.Sum(bonus => bonus.GetValue()) is > 0 and var sum ? FormattableString.Invariant($"{subject}{sum}%上昇。") : "";
}
