/*
 * Turns a hero recipe into rows of CardMaster, one for each rank from that in which the hero joins
 * up to LastRank, then adds its piece, skins, figures and story texts. Add keeps the order: skills
 * and habits get their ids first, the skill tree builds on the ids of the skills, and each rank
 * then picks from what is there. Common and AddSkin take any CharacterRecipe, so that sidekicks
 * can have rows of the same shape.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Makes of each hero a card for every rank, with its skills, skill tree, pieces and skins.
/// </summary>
internal sealed class HeroTables(TableSet tables, Balance balance, SkillTables skills, ItemTables items,
    References references, TableSources sources, Problems problems)
{
    /// <summary>Whole and damaged, skins 0 and 1, have no rows. The dyes follow after the last skin that everybody has.</summary>
    public const int DamagedSkin = 1, TownSkin = 2;

    public const int LastRank = UserHeroCard.MaxRarity, SkillCount = 3;
    private const int DefaultGroup = 0, DyedGroup = 1;

    // From this rank on a hero knows the third skill; the ranks after it better the second and then the third.
    private const int ThirdSkillRank = 4;

    private readonly ProfileRecipe _profile = sources.Whole<ProfileRecipe>("tables/profile.json");

    public void Add(HeroRecipe hero)
    {
        var at = hero.At;
        var known = SkillIds(hero);
        // Habits take the places from 7 on, so the second one gets place 8; the active skills are
        // made for places 1 to 3.
        var habits = hero.Habits.OfType<JObject>()
            .Select((json, index) => skills.Add(json, new SkillUse(Names.SkillId(hero.Stock, 7 + index, 0)))).ToList();
        var tree = new SkillTree(tables, skills, sources, problems).Add(hero, known);
        // With LastRank at 6, a hero that joins in rank 3 gets four rows, with stockOrder 1 to 4.
        for (var rank = hero.Rank; rank <= LastRank; rank++)
        {
            var id = Names.Card(hero.Stock, rank);
            // The tree is made once, before the loop, but shows in the last rank only. In lower
            // ranks this is null, which leaves the slot costs, the quest infos and the skills of
            // step 1 empty.
            var opened = rank == LastRank ? tree : null;
            var growths = balance.HeroGrowth(hero, rank);
            var row = Common(hero, growths);
            row["heroCardId"] = id;
            row["stockOrder"] = rank - hero.Rank + 1;
            row["rarity"] = rank;
            row["skillIds"] = new JArray(ActiveAt(known, rank));
            row["passiveSkillIds"] = new JArray(habits);
            row["heroType"] = hero.AntiHero ? 1 : 0;
            row["rankUpItems"] = rank < LastRank ? references.Costs(balance.Costs("rankUp", rank), hero.Element) : [];
            row["limitBreakItems"] = rank == LastRank ? Steps("limitBreak", "limitBreakCount", hero) : [];
            row["openSkillUpgradeSlotItems"] = opened is null ? [] : Steps("treeSlot", "openedNum", hero);
            row["skillProvider"] = Provider(ActiveAt(known, rank), habits, opened?.Skills);
            row["hasSkillUpgrade"] = opened is not null;
            row["skillUpgradeQuestInfos"] = opened?.Steps ?? [];
            tables.Add("CardMaster", id, row, at);
        }

        items.AddHeroPiece(hero);
        AddLooks(hero, at);
    }

    /// <summary>What the rows of heroes and sidekicks share.</summary>
    public JObject Common(CharacterRecipe character, JArray growths) => new()
    {
        ["cardName"] = character.Name,
        ["characterId"] = character.Stock,
        ["stockId"] = character.Stock,
        ["element"] = (int)character.Element,
        ["parameter"] = growths[0].DeepClone(),
        ["growths"] = growths,
        ["resourceName"] = character.Resource,
        ["tagIds"] = new JArray(),
        ["role"] = (int)character.Role,
        ["job"] = character.Job,
        ["characterVoice"] = _profile.Voice,
        ["illustrator"] = _profile.Picture,
        ["affiliationOffice"] = new JValue(character.Office).From(character.PlaceOf("office")),
    };

    /// <summary>
    /// Row and figure are asked for together, so that no skin gets into the table without its
    /// drawing being needed.
    /// </summary>
    public void AddSkin(CharacterRecipe character, VisualType visualType, int skinId, int groupId, string name)
    {
        tables.AddTo("CardSkinMaster", character.Stock, new JObject
        {
            ["cardType"] = (int)character.Card,
            ["visualType"] = (int)visualType,
            ["skinId"] = skinId,
            ["groupId"] = groupId,
            ["isDamage"] = false,
            ["skinName"] = name,
        }, character.At);
        tables.NeedsFigure(character.Resource, character.Card, visualType, skinId, character.At);
    }

    /// <summary>The ids of the three skills by grade. The attack stays as it is until the skill tree opens.</summary>
    private int[][] SkillIds(HeroRecipe hero) =>
        [.. hero.Skills.Select((json, place) => Enumerable.Range(0, place == 0 ? 1 : 2)
            .Select(grade => skills.Add(json, SkillUse.OfHero(hero, place + 1, grade))).ToArray())];

    /// <summary>
    /// Rank 3 gives the first two skills at grade 0, rank 4 adds the third, rank 5 takes the second
    /// at grade 1 and rank 6 the third as well. The hero must have its skills in this order; from
    /// rank 4 on, a missing third one ends in an index out of range.
    /// </summary>
    private static IEnumerable<int> ActiveAt(int[][] known, int rank)
    {
        yield return known[0][0];
        yield return known[1][rank > ThirdSkillRank ? 1 : 0];
        if (rank >= ThirdSkillRank)
        {
            yield return known[2][rank > ThirdSkillRank + 1 ? 1 : 0];
        }
    }

    /// <summary>The skills by step of the skill tree; without a tree there is only step 0.</summary>
    private static JObject Provider(IEnumerable<int> active, IEnumerable<int> passive, IEnumerable<int>? unlocked) =>
        new()
        {
            ["activeSkills"] = new JArray(Entries(active, 0).Concat(Entries(unlocked ?? [], 1))),
            ["passiveSkills"] = new JArray(Entries(passive, 0).Concat(unlocked is null ? [] : Entries(passive, 1))),
        };

    /// <summary>
    /// The learn number starts at 1 in each call, so the skills of step 1 are counted anew and not
    /// after those of step 0.
    /// </summary>
    private static IEnumerable<JObject> Entries(IEnumerable<int> ids, int step) => ids.Select((id, index) =>
        new JObject { ["skillId"] = id, ["skillLearnNo"] = index + 1, ["skillUpgrade"] = step });

    /// <summary>
    /// Gathers the costs of steps 0 to 19 in one flat list, in which the counter tells the step: a
    /// cost of step 2 of "limitBreak" has limitBreakCount 2. A step without costs adds nothing.
    /// </summary>
    private JArray Steps(string group, string counter, HeroRecipe hero)
    {
        var all = new JArray();
        for (var step = 0; step < 20; step++)
        {
            foreach (var cost in references.Costs(balance.Costs(group, step), hero.Element).OfType<JObject>())
            {
                // This has to come before Add: the cost still belongs to the array it was read
                // from, so Json.NET adds a copy, and a later change would miss the list.
                cost[counter] = step;
                all.Add(cost);
            }
        }

        return all;
    }

    private void AddLooks(HeroRecipe hero, SourcePlace at)
    {
        // Every hero has town clothes. Alone they join the default group, which is never marked as new.
        var group = hero.Dyes.Count > 0 ? DyedGroup : DefaultGroup;
        // The town clothes go first as dye 0 and so become skin 2; a dye with number 1 becomes
        // skin 3. A dye with number 0 would take the skin id of the town clothes.
        foreach (var (dye, name) in hero.Dyes.Select(dye => (dye.Number, dye.Name)).Prepend((0, _profile.SecondClothes)))
        {
            AddSkin(hero, VisualType.Stand, TownSkin + dye, group, name);
            AddSkin(hero, VisualType.Still, TownSkin + dye, group, name);
        }

        // Skin 0 has no row and doesn't pass through AddSkin, so its two figures are asked for
        // here.
        tables.NeedsFigure(hero.Resource, hero.Card, VisualType.Stand, 0, at);
        tables.NeedsFigure(hero.Resource, hero.Card, VisualType.Still, 0, at);
        tables.Needs(ResourceAddressBuilder.GetSpineFilename(hero.Resource), at);
        tables.Text($"DETAIL_{hero.Resource.ToUpperInvariant()}_H01", hero.Story, at);
        tables.Text($"DETAIL_{hero.Resource.ToUpperInvariant()}_H02", hero.Still, at);
    }
}
