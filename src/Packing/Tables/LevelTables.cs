/*
 * Writes a row for each level that the curves in Balance yield, for heroes, relations, weapons,
 * seals and user ranks. AddAll gives them the common shape of Row; seals get a second row with
 * their effect, and user ranks a limit of stamina.
 */
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>The tables of experience and what seals bring, all from their curves.</summary>
internal sealed class LevelTables(TableSet tables, Balance balance)
{
    private static readonly SourcePlace At = new("content/tables/balance.json", 1);

    public void AddAll()
    {
        foreach (var row in balance.Experience("heroLevel"))
        {
            tables.Add("HeroCardExpMaster", row.Level, Row(row), At);
        }

        foreach (var row in balance.Experience("relation"))
        {
            tables.Add("SidekickCardExpMaster", row.Level, Row(row), At);
        }

        foreach (var row in balance.Experience("weapon"))
        {
            tables.Append("ParallelWeaponExpMaster", Row(row), At);
        }

        foreach (var row in balance.Experience("seal"))
        {
            tables.Append("SealExpMaster", Row(row), At);
            tables.Append("SealEffectMaster",
                new JObject { ["sealLevel"] = row.Level, ["sealEffectJson"] = SealEffect(row.Level) }, At);
        }

        foreach (var row in balance.Experience("userRank"))
        {
            var rank = Row(row);
            rank.Remove("level");
            rank["userRank"] = row.Level;
            // Rank 1 has just the basic stamina. With 20 as the base and 1.5 per rank, rank 4
            // comes to 24.5, and the cast cuts it to 24.
            var more = balance.Number("userRank", "staminaPerRank") * (row.Level - 1);
            rank["maxStamina"] = (int)(balance.Number("userRank", "stamina") + more);
            tables.Add("UserRankMaster", row.Level, rank, At);
        }
    }

    private static JObject Row((int Level, int Next, int Total) row) =>
        new() { ["level"] = row.Level, ["nextExp"] = row.Next, ["totalExp"] = row.Total };

    /// <summary>
    /// Percentages of the whole, growing evenly from 100: with 2 for both "attack" and "cheaper",
    /// level 5 gives 110 for atk and 90 for useView.
    /// </summary>
    private JObject SealEffect(int level) => new()
    {
        ["atk"] = Percent(100 + balance.Number("seal", "attack") * level),
        ["hp"] = Percent(100 + balance.Number("seal", "health") * level),
        ["useView"] = Percent(100 - balance.Number("seal", "cheaper") * level),
    };

    private static JObject Percent(double value) => new() { ["isPercent"] = true, ["value"] = value };
}
