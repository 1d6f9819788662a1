/*
 * Builds a quest's events from its recipe and stores them in the server's "quests" table. Add
 * passes each written object to Event, which makes a story, a team choice, a screen or, failing
 * those, a fight. Fight fills in what the entry leaves open from the chapter, the quest's level
 * and fixed defaults, and gets its enemies from Opponents. Faces and Icon read the same written
 * fights for the quest's presentation and store nothing. Mistakes are reported to Problems, and
 * the quest is still written.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Makes the events of a quest as the game reads them. What depends on the player, the server adds: the team, the
/// supporting friends, and whether the quest was cleared before.
/// </summary>
internal sealed class QuestEvents(TableSet tables, TableSet server, Balance balance, References references,
    Opponents opponents, TableSources sources, Problems problems)
{
    /// <summary>
    /// The ends for which TellRules adds the special display for the boss.
    /// </summary>
    private static readonly EndConditionType[] SparingEnds =
        [EndConditionType.BossHPMaxBattleJudge, EndConditionType.KnockOutWithoutBossWinBattleJudge];

    /// <summary>Somebody in a fight who differs from the usual: by level, as the boss, or with a part of the health in percent.</summary>
    private sealed class FighterRecipe
    {
        public string Who { get; set; } = "";
        public int? Level { get; set; }
        public bool? Boss { get; set; }
        public int? Health { get; set; }
    }

    public void Add(int quest, ChapterRecipe chapter, QuestRecipe recipe)
    {
        var list = new JArray();
        // Entries that are no objects are passed over without a report, and take no event number.
        foreach (var written in recipe.Events.OfType<JObject>())
        {
            var made = Event(written, chapter, recipe);
            // Numbered by how many events are already in the list: quest 12 has 120, 121 and so
            // on. Ten events fit before the numbers run into those of quest 13.
            made["eventId"] = quest * 10 + list.Count;
            made.From(written);
            list.Add(made);
        }

        if (list.Count == 0)
        {
            problems.Add(recipe.At, "a quest in which nothing happens");
        }

        // Stored even when the list is empty. A "playerExp" in the recipe, also 0, wins over the
        // one reckoned from the level.
        server.Table<JObject>("quests")[quest.ToString()] = new JObject
        {
            ["events"] = list,
            ["earnings"] = new JObject { ["playerExp"] = recipe.PlayerExp ?? balance.Earning("playerExp", recipe.Level) },
        };
    }

    /// <summary>The faces shown in the quest's details, each once.</summary>
    public JArray Faces(IEnumerable<JObject> fights) =>
        [.. Who(fights).Select(one => one.Recipe).DistinctBy(one => one.Id).Select(one => new JObject
    {
        ["battleInfoIcon"] = one.Icon,
        ["battleInfoElement"] = (int)one.Element,
        ["battleInfoSpd"] = one.Speed,
    })];

    /// <summary>The picture of a quest: its boss, or else its strongest opponent.</summary>
    public string Icon(IEnumerable<JObject> fights) =>
        Who(fights).OrderByDescending(one => (one.Fighter.Boss ?? one.Recipe.Boss, one.Recipe.Health * one.Recipe.Attack))
            .FirstOrDefault().Recipe?.Icon ?? "";

    /// <summary>
    /// Each entry must have a "fight" array, or this throws. Opponents.Find reports unknown ids,
    /// which then drop out. The query is lazy, so going through it again looks them up and reports
    /// them again.
    /// </summary>
    private IEnumerable<(OpponentRecipe Recipe, FighterRecipe Fighter)> Who(IEnumerable<JObject> fights) =>
        from fight in fights
        from written in (JArray)fight["fight"]!
        let fighter = Fighter(written)
        let found = opponents.Find(fighter.Who, written)
        where found is not null
        select (found, fighter);

    /// <summary>
    /// The first key found decides: "story", then "team", then "show". An entry without them is
    /// taken for a fight.
    /// </summary>
    private JObject Event(JObject written, ChapterRecipe chapter, QuestRecipe quest)
    {
        if (written["story"] is { } label)
        {
            tables.Needs(ScenarioBooks.Prefix + label, written);
            return new JObject { ["eventType"] = (int)EventType.Adv, ["advLabel"] = label.DeepClone() };
        }

        if (written["team"] is JObject team)
        {
            var made = (JObject)references.Resolve(team);
            made["eventType"] = (int)EventType.TeamEdit;
            return made;
        }

        if (written["show"] is { } screen)
        {
            return new JObject
            {
                ["eventType"] = (int)EventType.General,
                ["openPrefab"] = tables.Needs((string)screen!, written),
                ["prefabArgument"] = written["with"] is { } with ? references.Resolve(with) : new JObject(),
            };
        }

        return Fight(written, chapter, quest);
    }

    public JObject Fight(JObject written, ChapterRecipe chapter, QuestRecipe quest)
    {
        // If no recipe comes back, an empty one that keeps the written JSON takes its place, so
        // that the work can go on.
        var fight = sources.Recipe<FightRecipe>(written) ?? new FightRecipe { Json = written };
        // The further keys are the ground on which the rest is laid. Fields set with = replace
        // them, while those set with ??= leave a given value alone. In Json.NET a JSON null counts
        // as given, since it is a token and not a C# null.
        var made = (JObject)references.Resolve(fight.More);
        made["eventType"] = (int)EventType.Battle;
        // The place to blame is chosen by the same test as the music, so a missing piece is
        // reported where it was named, in the fight or in the chapter.
        made["bgm"] = tables.Needs(Names.Music(fight.Music != "" ? fight.Music : chapter.Music),
            fight.Music != "" ? fight.PlaceOf("music") : chapter.PlaceOf("music"));
        made["winBgm"] ??= Names.Music("victory");
        made["background"] = tables.Needs(Names.Place(fight.Place != "" ? fight.Place : chapter.Place),
            fight.Place != "" ? fight.PlaceOf("place") : chapter.PlaceOf("place"));
        // Opponent gives null for an unknown id, and OfType drops it, so the fight goes on with
        // the others.
        made["enemies"] = new JArray(fight.Fight.Select(one => Opponent(one, quest)).OfType<JObject>());
        MakeRoomForGiant(made, fight);
        made["rewards"] ??= references.Rewards(new JObject
        {
            ["coin"] = balance.Earning("coin", quest.Level),
            ["cardExp"] = balance.Earning("cardExp", quest.Level),
            ["relationExp"] = balance.Earning("relationExp", quest.Level),
        });
        made["drops"] ??= new JArray();
        made["phaseEndCondition"] ??= new JArray(new JObject { ["conditionType"] = 1 });
        // Has to come after the default for "phaseEndCondition", which it reads without a check
        // for null.
        TellRules(made, quest, fight.At);
        made["eventCondition"] ??= new JArray();
        return made;
    }

    /// <summary>
    /// A fight that is won, lost or played otherwise than usual says so when it begins, and marks a boss that must not be beaten.
    /// </summary>
    private void TellRules(JObject made, QuestRecipe quest, SourcePlace at)
    {
        var ends = made["phaseEndCondition"]!.Select(end => (EndConditionType)(int)end["conditionType"]!).ToList();
        // For "canNotAuto" and "canNotDetail" the key alone counts: even with the value false, the
        // fight is announced as special.
        var isSpecial = ends.Exists(end => !end.IsUsual())
            || made.ContainsKey("canNotAuto") || quest.More.ContainsKey("canNotAuto") || made.ContainsKey("canNotDetail");
        // An ordinary fight gets an empty list, so the field is there either way.
        made["directionCondition"] ??= isSpecial
            ? new JArray(new JObject
            {
                ["address"] = tables.Needs("direction_rule", at),
                ["conditions"] = new JArray(new JObject { ["class"] = "BattleInitCondition" }),
                ["timelineConditions"] =
                    new JArray(new JObject { ["class"] = "TimeCondition", ["state"] = "TurnStartState", ["times"] = 1 }),
            })
            : new JArray();
        if (ends.Exists(SparingEnds.Contains))
        {
            made["bossUI"] ??= new JObject
            {
                ["OverBossUIPrefabAddress"] = tables.Needs("SparedPresenter", at),
                ["BossMarkPrefabAddress"] = tables.Needs("SparedMark", at),
            };
        }
    }

    private void MakeRoomForGiant(JObject made, FightRecipe fight)
    {
        // Looks through All instead of calling Find, because Find would report an unknown id once
        // more. Unknown ones stay in the list as null and keep their place in the count.
        var cast = fight.Fight.Select(one => opponents.All.FirstOrDefault(known => known.Id == Fighter(one).Who)).ToList();
        // Only the first giant counts. FindIndex gives -1 when there is none, and the fight then
        // gets no places of its own.
        var position = cast.FindIndex(one => one?.Giant is not null);
        if (position >= 0)
        {
            var giant = cast[position]!.Giant!;
            // The same places twice: once at scale 1, and once multiplied for the fields measured
            // in pixels.
            made["uniqueTransformPosition"] ??= giant.Places(position, cast.Count, scale: 1);
            made["uniqueRectTransformPosition"] ??= giant.Places(position, cast.Count, Giant.PixelsPerUnit);
        }
    }

    private JObject? Opponent(JToken written, QuestRecipe quest)
    {
        var fighter = Fighter(written);
        if (opponents.Find(fighter.Who, written) is not { } one)
        {
            return null;
        }

        // What the fight says comes before the general: its level before the quest's, and its
        // "boss" before the recipe's, so false can make a usual boss an ordinary opponent.
        var made = opponents.Combatant(one, fighter.Level ?? quest.Level, quest.Strength, fighter.Boss ?? one.Boss);
        if (fighter.Health is { } percent)
        {
            // Multiplies before dividing, as whole numbers lose their remainder: 33 percent of 250
            // is 8250 / 100 = 82, where dividing first would give 66. The full "hp" in "parameter"
            // stays, so the fighter begins wounded.
            made["nowHp"] = (int)made["nowHp"]! * percent / 100;
        }

        return made;
    }

    /// <summary>Most are only an id.</summary>
    private FighterRecipe Fighter(JToken written) =>
        SourceJson.As<FighterRecipe>(written is JObject ? written : new JObject { ["who"] = written }, problems) ?? new FighterRecipe();
}
