/*
 * Reads the recipes of heroes and sidekicks and has their card numbers, table rows, lines and
 * scenario speakers made from them. AddAll works in two passes: it first registers everybody, then
 * builds the tables. Opponents get no rows here, but they are registered too, because their stocks
 * share one range of numbers with those of heroes and sidekicks. Faults go to the problems and the
 * work goes on.
 */
namespace Quillfen.Packing.Tables;

/// <summary>Everybody who appears: heroes, sidekicks, the player's own character.</summary>
internal sealed class Cast(TableSources sources, TableSet tables, Balance balance, References references,
    SkillTables skills, ItemTables items, Problems problems)
{
    /// <summary>
    /// The place where each stock was first taken. Heroes are entered first, then sidekicks, then
    /// opponents, so a number shared between kinds is blamed on the later kind.
    /// </summary>
    private readonly Dictionary<int, SourcePlace> _stocks = [];

    /// <summary>Heroes and sidekicks, among them the player's own character.</summary>
    public List<CharacterRecipe> Characters { get; } = [];

    public void AddAll(ScenarioBooks scenarios, Opponents opponents)
    {
        var heroes = sources.Characters<HeroRecipe>("tables/heroes").OrderBy(hero => hero.Stock).ToList();
        var sidekicks = sources.Characters<SidekickRecipe>("tables/sidekicks").OrderBy(sidekick => sidekick.Stock)
            .ToList();
        // A hero dropped here is gone from both passes: it gets no card number, and its stock
        // isn't compared with others until the recipe is whole.
        heroes.RemoveAll(hero => !IsWhole(hero));
        Characters.AddRange([.. heroes, .. sidekicks]);
        // Registering ends before the first table is built, since the writers below share these
        // references: a row may name somebody who comes later in the order.
        foreach (var hero in heroes)
        {
            Know(hero, "hero", Names.Card(hero.Stock, hero.Rank), scenarios);
        }

        foreach (var sidekick in sidekicks)
        {
            Know(sidekick, "sidekick", Names.Card(sidekick.Stock, 1), scenarios);
        }

        foreach (var one in opponents.All)
        {
            KnowStock(one, one.Stock);
            scenarios.Know(ScenarioSpeaker.Of(one));
        }

        var heroTables = new HeroTables(tables, balance, skills, items, references, sources, problems);
        var sidekickTables = new SidekickTables(tables, balance, skills, items, references, heroTables);
        var lines = new LineTables(tables, sources, problems);
        foreach (var hero in heroes)
        {
            heroTables.Add(hero);
            lines.Add(hero);
            scenarios.Introduce(hero, 'h', lines.Line(hero, "h_gachaResult"), lines.Line(hero, "player"));
        }

        foreach (var sidekick in sidekicks)
        {
            sidekickTables.Add(sidekick);
            lines.Add(sidekick);
            scenarios.Introduce(sidekick, 's', lines.Line(sidekick, "s_gachaResult"), lines.Line(sidekick, "player"));
        }
    }

    /// <summary>Half a hero would be missed in many places.</summary>
    private bool IsWhole(HeroRecipe hero)
    {
        if (hero is { Skills.Count: HeroTables.SkillCount, Rank: >= 1 and <= HeroTables.LastRank })
        {
            return true;
        }

        // One member takes the blame: with the right number of skills it must be the rank,
        // otherwise the skills, even if the rank is wrong too.
        problems.AddSlip(hero.PlaceOf(hero.Skills.Count == HeroTables.SkillCount ? "rank" : "skills"),
            $"a hero needs {HeroTables.SkillCount} \"skills\" and a \"rank\" from 1 to {HeroTables.LastRank}");
        return false;
    }

    private void Know(CharacterRecipe character, string kind, int card, ScenarioBooks scenarios)
    {
        references.Know(kind, character.Id, card);
        KnowStock(character, character.Stock);
        scenarios.Know(ScenarioSpeaker.Of(character));
    }

    private void KnowStock(Recipe one, int stock)
    {
        if (stock <= 0)
        {
            problems.Add(one.At, "this needs a \"stock\" that nobody else has");
        }
        else if (!_stocks.TryAdd(stock, one.PlaceOf("stock")))
        {
            // TryAdd keeps the first owner, so if three recipes take stock 7, the second and the
            // third are both told the place of the first.
            problems.AddSlip(one.PlaceOf("stock"),
                $"this has the \"stock\" {stock}, as {_stocks[stock]} does: whichever of the two is new takes another");
        }

        references.Know("stock", one.Id, stock);
    }
}
