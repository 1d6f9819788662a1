/*
 * Writes the rows of one sidekick per call to Add. Skills, taught skills and sales bonuses are
 * added first, because their ids go into each of the six SidekickMaster rows. After these come the
 * heart item, the skins for its dyes, the addresses its pictures need and its story text.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>Makes of each sidekick a card for every rank, with what it does, teaches and brings to sales.</summary>
internal sealed class SidekickTables(TableSet tables, Balance balance, SkillTables skills, ItemTables items,
    References references,
    HeroTables heroes)
{
    private const int Ranks = 6;

    public void Add(SidekickRecipe sidekick)
    {
        var at = sidekick.At;
        // The sidekick's own skill has two grades: ranks 1 to 3 use the first and ranks 4 to 6 the
        // second. ToList adds the skills here and once; a lazy query would add them again for
        // every rank that reads it.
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
        // With SameAs, the cards share the character id of the other sidekick but keep card ids
        // from their own stock number.
        var character = sidekick.SameAs == "" ? sidekick.Stock : references.Number("stock", sidekick.SameAs, at);
        for (var rank = 1; rank <= Ranks; rank++)
        {
            var row = heroes.Common(sidekick, balance.SidekickGrowth(sidekick, rank));
            row["sidekickCardId"] = Names.Card(sidekick.Stock, rank);
            row["characterId"] = character;
            row["rarity"] = sidekick.Rarity;
            row["levelZone"] = rank;
            row["skillIds"] = new JArray(own[rank < 4 ? 0 : 1]);
            row["equipmentSkills"] = new JArray(taught);
            row["equipmentAppendSkills"] = new JArray();
            row["rankUpItems"] = new JArray();
            row["salesBonus"] = new JObject { ["bonusIds"] = new JArray(bonuses) };
            row["limitBreakCount"] = 0;
            tables.Add("SidekickMaster", Names.Card(sidekick.Stock, rank), row, at);
        }

        items.AddSidekickHeart(sidekick);
        foreach (var dye in sidekick.Dyes)
        {
            // The dye's number is counted on from DamagedSkin, which keeps dyes apart from the
            // damaged skin itself.
            heroes.AddSkin(sidekick, VisualType.Stand, HeroTables.DamagedSkin + dye.Number, groupId: dye.Number, dye.Name);
        }

        // The player's character asks for neither a standing figure nor an animation.
        if (sidekick.Stock != PlayerCharacter.CharacterId)
        {
            tables.NeedsFigure(sidekick.Resource, sidekick.Card, VisualType.Stand, 0, at);
            tables.Needs(ResourceAddressBuilder.GetSpineFilename(sidekick.Resource), at);
        }

        tables.Text($"DETAIL_{sidekick.Resource.ToUpperInvariant()}_S01", sidekick.Story, at);
    }

    private int AddBonus(SidekickRecipe sidekick, JObject bonus, int index)
    {
        // Stock 12 and index 1 give 121. The index has one digit, so ids stay apart for up to ten
        // bonuses.
        var id = sidekick.Stock * 10 + index;
        var whole = references.Resolve(bonus);
        whole["iconResourceName"] ??= "";
        tables.Add("SidekickSalesBonusMaster", id,
            new JObject { ["sidekickSalesBonusId"] = id, ["bonusEffectJson"] = whole }, bonus);
        return id;
    }
}
