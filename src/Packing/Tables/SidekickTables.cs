using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Makes of each sidekick a card for every rank, with what it does, teaches and brings to sales.</summary>
public sealed class SidekickTables(TableSet tables, Balance balance, SkillTables skills, ItemTables items,
    References references,
    HeroTables heroes)
{
    private const int Ranks = 6;

    public void Add(SidekickRecipe sidekick)
    {
        var at = sidekick.At;
        var own = new[] { 0, 1 }.Select(grade => skills.Add(sidekick.Skill,
            new SkillUse(Names.SkillId(sidekick.Stock, 1, grade), grade)
            {
                Element = sidekick.Element,
                Opening = "sidekick",
            })).ToList();
        // The last digit, 1 to 6, chooses the grade mark on the skill's icon.
        var taught = Enumerable.Range(0, Ranks).Select(grade => skills.Add(sidekick.Teaches,
            new SkillUse(Names.SkillId(sidekick.Stock, 2, grade + 1), grade) { Equip = true })).ToList();
        var bonuses = sidekick.Sales.Select((bonus, index) => AddBonus(sidekick, (JObject)bonus, index)).ToList();
        var character = sidekick.SameAs == "" ? sidekick.Stock : references.Number("stock", sidekick.SameAs, at);
        for (var rank = 1; rank <= Ranks; rank++)
        {
            var row = heroes.Common(sidekick, balance.SidekickGrowth(sidekick, rank));
            row["sidekickCardId"] = Names.SidekickCard(sidekick.Stock, rank);
            row["characterId"] = character;
            row["rarity"] = sidekick.Rarity;
            row["levelZone"] = rank;
            row["skillIds"] = new JArray(own[rank < 4 ? 0 : 1]);
            row["equipmentSkills"] = new JArray(taught);
            row["equipmentAppendSkills"] = new JArray();
            row["rankUpItems"] = new JArray();
            row["salesBonus"] = new JObject { ["bonusIds"] = new JArray(bonuses) };
            row["limitBreakCount"] = 0;
            tables.Add("SidekickMaster", Names.SidekickCard(sidekick.Stock, rank), row, at);
        }

        items.AddSidekickHeart(sidekick);
        heroes.AddPositions(sidekick, 2);
        foreach (var dye in sidekick.Dyes)
        {
            heroes.AddSkin(sidekick, HeroTables.Standing, HeroTables.DamagedSkin + dye.Number, groupId: dye.Number, dye.Name);
        }

        if (sidekick.Stock != PlayerCharacter.Character)
        {
            foreach (var address in new[] { "icon_{0}_s01", "fg_{0}_s01", "spine_{0}_h01" })
            {
                tables.Needs(string.Format(address, sidekick.Resource), at);
            }
        }

        tables.Text($"DETAIL_{sidekick.Resource.ToUpperInvariant()}_S01", sidekick.Story, at);
    }

    private int AddBonus(SidekickRecipe sidekick, JObject bonus, int index)
    {
        var id = sidekick.Stock * 10 + index;
        var whole = references.Resolve(bonus);
        whole["iconResourceName"] ??= "";
        tables.Add("SidekickSalesBonusMaster", id,
            new JObject { ["sidekickSalesBonusId"] = id, ["bonusEffectJson"] = whole }, Place.Of(bonus));
        return id;
    }
}

/// <summary>The player's own character, whose name, looks and voice come from the profile.</summary>
public static class PlayerCharacter
{
    public const int Character = 999;
    public const int Bodies = 4;
    public const int Voices = 5;
}
