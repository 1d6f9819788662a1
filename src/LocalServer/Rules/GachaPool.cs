/*
 * Turns a gacha recipe into a flat list of weighted candidates, from which Draw picks one. The
 * constructor groups the cards by rarity, and Add splits each rank's percentage between featured
 * and other cards. Items come last with their own percentages.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>The candidates of one gacha and their probabilities.</summary>
public sealed class GachaPool
{
    private readonly List<Candidate> _candidates = [];

    public GachaPool(GachaRecipe recipe)
    {
        Name = recipe.Record.GachaName;
        // A lookup gives an empty sequence for a rarity without cards, so such a rank adds no
        // candidates.
        var heroes = CardMaster.GetAllDatas().Values.Where(card => card.StockOrder == 1).ToLookup(card => card.Rarity, card => card.CardId);
        var sidekicks = SidekickMaster.GetAllDatas().Values
            .Where(card => card.LevelZone == 1 && card.CharacterId != SidekickMaster.PlayerCharacterId)
            .ToLookup(card => card.Rarity, card => card.CardId);
        foreach (var (rank, percent) in recipe.Hero)
        {
            Add(recipe, CardType.Hero, [.. heroes[rank]], percent);
        }

        foreach (var (rank, percent) in recipe.Sidekick)
        {
            Add(recipe, CardType.Sidekick, [.. sidekicks[rank]], percent);
        }

        _candidates.AddRange(recipe.Items.Select(item => new Candidate(CardType.Item, item.ItemId, item.Percent, item.Value)));
    }

    public string Name { get; }

    /// <summary>The likeliest first.</summary>
    public IEnumerable<Candidate> Candidates => _candidates.OrderByDescending(one => one.Percent);

    public Candidate Draw()
    {
        // Scaled by the actual sum, so the percentages needn't make 100.
        var luck = Luck.Source.NextDouble() * _candidates.Sum(one => one.Percent);
        // Each candidate takes its percentage off until luck falls below zero. With 3, 7 and 90
        // and luck 5, the first leaves 2 and the second -5, so the second is drawn. The last one
        // catches a rounding remainder.
        return _candidates.Find(one => (luck -= one.Percent) < 0) ?? _candidates[^1];
    }

    /// <summary>Cards that aren't featured share the rank's remaining probability.</summary>
    private void Add(GachaRecipe recipe, CardType type, List<int> cards, double percent)
    {
        var featured = recipe.Featured.Who.Zip(recipe.Featured.Percent).Where(one => cards.Contains(one.First)).ToList();
        _candidates.AddRange(featured.Select(one => new Candidate(type, one.First, one.Second, IsFeatured: true)));
        var others = cards.Except(featured.Select(one => one.First)).ToList();
        // With 3 percent, two featured cards at 1 each and four others, each other card gets 0.25.
        // Max avoids a division by zero when no others are left.
        var rest = (percent - featured.Sum(one => one.Second)) / Math.Max(others.Count, 1);
        _candidates.AddRange(others.Select(card => new Candidate(type, card, rest)));
    }

    public sealed record Candidate(CardType Type, int Id, double Percent, int Value = 1, bool IsFeatured = false)
    {
        /// <summary>Null for an item.</summary>
        public ICard? Card => Type switch
        {
            CardType.Hero => CardMaster.Find(Id),
            CardType.Sidekick => SidekickMaster.Find(Id),
            _ => null,
        };
    }
}
