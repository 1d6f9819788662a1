using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>
/// The numbers that decide how strong everybody is and how long growing takes: all of them stand in balance.json.
/// </summary>
internal sealed class Balance(TableSources sources, Problems problems)
{
    private readonly JObject _numbers = sources.Object("tables/balance.json");

    private sealed class RoleRecipe : Recipe
    {
        public double Health { get; set; } = 1;
        public double Attack { get; set; } = 1;
    }

    private Dictionary<CharacterRole, RoleRecipe> Roles => field ??=
        SourceJson.As<Dictionary<CharacterRole, RoleRecipe>>(_numbers["roles"] ?? new JObject(), problems) ?? [];

    /// <summary>Growth points of a hero of one rank, from level 1 to the cap of the rank.</summary>
    public JArray HeroGrowth(HeroRecipe hero, int rank)
    {
        var role = Roles.GetValueOrDefault(hero.Role) ?? new RoleRecipe();
        var better = 1 + Number("hero", "perRank") * (rank - 1) + Number("hero", "perFirstRank") * (hero.Rank - 1);
        return Points(rank * 10, 10, level => Parameter(level,
            Between("hero", "health", level, 60) * better * role.Health * hero.Health,
            Between("hero", "attack", level, 60) * better * role.Attack * hero.Attack,
            hero.Speed + Between("hero", "speed", level, 60),
            hero.View + Between("hero", "view", level, 60)));
    }

    /// <summary>What a sidekick adds to its hero, by the level of their relation.</summary>
    public JArray SidekickGrowth(SidekickRecipe sidekick, int rank)
    {
        var rarer = 1 + Number("sidekick", "perRarity") * (sidekick.Rarity - 1);
        var better = rarer * (1 + Number("sidekick", "perRank") * (rank - 1));
        return Points(100, 25, level => Parameter(level,
            Between("sidekick", "health", level, 100) * better * sidekick.Health,
            Between("sidekick", "attack", level, 100) * better * sidekick.Attack,
            Between("sidekick", "speed", level, 100) * sidekick.Speed,
            Between("sidekick", "view", level, 100) * sidekick.View));
    }

    /// <summary>An opponent at a level. "strength" belongs to the quest.</summary>
    public JObject Opponent(OpponentRecipe opponent, int level, float strength, bool boss)
    {
        var kind = boss ? "boss" : "opponent";
        return Parameter(level,
            Between("hero", "health", level, 60) * Between(kind, "health", level, 60) * opponent.Health * strength,
            Between("hero", "attack", level, 60) * Between(kind, "attack", level, 60) * opponent.Attack * strength,
            opponent.Speed, opponent.View);
    }

    /// <summary>What one fight brings at a level, by the name of the gain.</summary>
    public int Earning(string gain, int level) => Round(Number("earnings", gain) * (10 + level) / 10);

    /// <summary>What a quest of a level costs.</summary>
    public int Stamina(int level) => Round(Number("stamina", "base") + Number("stamina", "perLevel") * level);

    /// <summary>Rows of a table of experience: each begins where the one before ends, the last goes nowhere.</summary>
    public IEnumerable<(int Level, int Next, int Total)> Experience(string curve)
    {
        var (first, last) = ((int)Number(curve, "from"), (int)Number(curve, "to"));
        var total = 0;
        for (var level = first; level <= last; level++)
        {
            var step = Number(curve, "base") * Math.Pow(level - first + 1, Number(curve, "power"));
            var next = level == last ? 0 : Round(step);
            yield return (level, next, total);
            total += next;
        }
    }

    public double Number(string group, string name) => Find<double?>(group, name) ?? Miss(group, name, "a number");

    /// <summary>A list of costs, {"thing": count}, under a group and a name.</summary>
    public JObject Costs(string group, int step) => _numbers[group]?[step.ToString()] as JObject ?? [];

    /// <summary>The value between the first and the last level of a pair [first, last].</summary>
    private double Between(string group, string name, int level, int last) => Find<double[]>(group, name) is [var from, var to]
        ? from + (to - from) * (level - 1) / (last - 1)
        : Miss(group, name, "two numbers, for the first and the last level");

    private T? Find<T>(string group, string name) =>
        _numbers[group]?[name] is { } written ? SourceJson.As<T>(written, problems) : default;

    private double Miss(string group, string name, string what)
    {
        problems.Add(_numbers[group]?[name] ?? _numbers[group] ?? _numbers, $"\"{group}\" needs \"{name}\": {what}");
        return 0;
    }

    private static JArray Points(int cap, int step, Func<int, JObject> at) =>
        [.. Enumerable.Range(0, cap / step + 1).Select(i => at(Math.Max(1, i * step)))];

    private static JObject Parameter(int level, double health, double attack, double speed, double view) => new()
    {
        ["level"] = level,
        ["hp"] = Round(health),
        ["attack"] = Round(attack),
        ["agility"] = Round(speed),
        ["addView"] = Round(view),
    };

    private static int Round(double value) => (int)Math.Round(value, MidpointRounding.AwayFromZero);
}
