/*
 * Prints two tables about the roguelike, both from battles that RunRehearsal plays. Run packs the
 * content, loads it and plays 200 whole runs for each troupe, to show how many get past each
 * battle. PrintSkills then repeats only the last battle, with no support skill, with each one
 * alone and with all, so that their worth can be read from the difference. The seeds are the same
 * for each line of a table.
 */
using Quillfen.Game.Event.Roguelike;
using Quillfen.LocalServer.Content;
using Quillfen.Packing;

namespace Quillfen.Bench;

/// <summary>
/// How far players of different days come in the roguelike, and what each support skill is worth: the share of the last battle that
/// the grown player wins without any, with one of them and with all.
/// </summary>
internal static class RoguelikeTable
{
    private const int Runs = 200, BossBattles = 400, Battles = 8;

    /// <summary>
    /// Changes is JSON laid over the named player's recipe, and Avoided a kind of battle entered
    /// only where the map offers no other. FirstTroupe derives ranks from the level by whole
    /// division: at 55 heroes get (55 + 9) / 10 = 6 and sidekicks 5, if MaxLevelZone allows it.
    /// </summary>
    private static readonly (string Name, string Player, string Changes, BattleType Avoided)[] Troupes =
    [
        ("a new player", "new", "{}", BattleType.None),
        ("the first troupe at 40", "new", FirstTroupe(40), BattleType.None),
        ("the first troupe at 50", "new", FirstTroupe(50), BattleType.None),
        ("the first troupe at 55", "new", FirstTroupe(55), BattleType.None),
        ("  on ordinary stages", "new", FirstTroupe(55), BattleType.Elite),
        ("  on hard stages", "new", FirstTroupe(55), BattleType.Normal),
        ("the first troupe at 60", "new", FirstTroupe(60), BattleType.None),
        ("the grown player", "grown", "{}", BattleType.None),
    ];

    public static void Run(TextWriter output)
    {
        // The table goes to the console too, and log lines would break it up.
        Log.ToConsole = false;
        var sources = Sources.Find(AppContext.BaseDirectory);
        // The content loaded below comes from the folder of made files, so packing goes first.
        PackCommand.Run(sources);
        var rehearsal = new RunRehearsal(GameContent.Load(Path.Combine(sources.Made, "content")), Path.Combine(sources.Content, "players"));
        output.WriteLine("runs that get past each battle   " + string.Join("  ",
            Enumerable.Range(1, Battles).Select(battle => $"{battle,4}")) + "  experience");
        foreach (var (name, player, changes, avoided) in Troupes)
        {
            // The list keeps the results. Without it, each average below would play all 200 runs
            // again.
            var runs = Enumerable.Range(1, Runs).Select(seed => rehearsal.Play(player, changes, seed, avoided)).ToList();
            // The shares are cumulative: a run with three wins counts for battles 1, 2 and 3, so
            // they can only fall from left to right.
            var shares = Enumerable.Range(1, Battles).Select(battle => Share(runs.Average(run => run.Wins >= battle ? 1 : 0)));
            output.WriteLine(FormattableString.Invariant($"{name,-30}   {string.Join("  ", shares)}  {runs.Average(run => run.Exp),10:0}"));
        }

        PrintSkills(output, rehearsal);
    }

    private static void PrintSkills(TextWriter output, RunRehearsal rehearsal)
    {
        var skills = UnexploredSupportSkillMaster.GetAllSkills().ToList();
        output.WriteLine();
        output.WriteLine("last battles won by the grown player");
        Print("with no support skill", []);
        skills.ForEach(skill => Print($"{skill.Name} ({skill.Rarity})", [skill]));
        Print("with all", skills);

        void Print(string name, List<UnexploredSupportSkillMaster> with) =>
            output.WriteLine($"{Share(rehearsal.PlayBoss("grown", "{}", with.Select(skill => skill.BaseSkillId), BossBattles))}  {name}");
    }

    /// <summary>
    /// Four characters wide, to stand under the battle numbers of the heading: 0.25 becomes " 25%".
    /// </summary>
    private static string Share(double share) => FormattableString.Invariant($"{share,4:0%}");

    /// <summary>A new player's heroes who were only levelled, and know their sidekicks as well as their trade.</summary>
    private static string FirstTroupe(int level) => new JObject
    {
        ["sidekicks"] = new JObject(QuestRehearsal.Newcomers.Select(pair =>
            new JProperty($"{pair.Sidekick}", new JObject { ["rank"] = Math.Min(level / 10, SidekickMaster.MaxLevelZone) }))),
        ["heroes"] = new JObject(QuestRehearsal.Newcomers.Select(pair => new JProperty($"{pair.Hero}", new JObject
        {
            ["rank"] = (level + 9) / 10,
            ["level"] = level,
            ["relations"] = new JObject { [$"{pair.Sidekick}"] = level },
        }))),
    }.ToString();
}
