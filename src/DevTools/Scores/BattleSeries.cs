using Quillfen.Game.Battle;

namespace Quillfen.DevTools;

/// <summary>The end of one battle of a series.</summary>
public sealed record DebugBattleEndMessage(
    IReadOnlyList<BattleCharacter> Team, IReadOnlyList<BattleCharacter> Enemies, int Turn, bool IsWin);

/// <summary>Plays one quest's battle again and again, and publishes the end of each.</summary>
public sealed class BattleSeries(SampleBattles sample, int questId, DebugBattleCondition condition, int seed)
{
    // Drawn enemies have no routine of their own: coins choose among a hero's three skills.
    private static readonly JObject AnySkill = JObject.Parse("""
        {class: "StartNode", node: {class: "RandomNode", value: 0, trueNode: {class: "ActionNode", value: 0},
         falseNode: {class: "RandomNode", value: 0,
          trueNode: {class: "ActionNode", value: 1}, falseNode: {class: "ActionNode", value: 2}}}}
        """);

    private readonly Random _random = new(seed);
    private readonly int _level = SampleBattles.GetLevel(questId);

    public DebugBattleCondition Condition => condition;

    public string QuestName => QuestMaster.Find(questId)!.Name;

    /// <summary>The battle played last; the quest's own before the first.</summary>
    public BattleQuestEvent Battle { get; private set; } = sample.Create(questId, []);

    public void Play()
    {
        for (; condition.Count < condition.MaxCount; condition.Count++)
        {
            Battle = CreateBattle();
            var driver = new BattleDriver(Battle, _random.Next())
            {
                Choose = RandomPlayer.Choose,
                LastTurn = BattleResult.LastTurn,
            };
            Announce(driver.Run());
        }
    }

    private BattleQuestEvent CreateBattle()
    {
        var battle = sample.Create(questId, Draw(condition.TeamMemberNumber, _level, condition.TeamIsRandom));
        if (condition.EnemyIsRandom)
        {
            battle.Enemies = Draw(condition.EnemyMemberNumber, condition.EnemyLv ?? _level, isRandom: true);
            battle.Enemies.ForEach(enemy => enemy.Routine = AnySkill);

            // The quest's script and its ending are about its own enemies.
            battle.EventCondition = battle.EndCondition = null;
        }

        return battle;
    }

    private List<UserBattleHero> Draw(int members, int level, bool isRandom)
    {
        var heroes = isRandom
            ? new UserBattleHero?[members]
            : QuestRehearsal.Stars.Take(members)
                .Select(star => (UserBattleHero?)SampleCast.CreateHero(SampleCast.GetHero(star.Hero, level), level));
        return new TeamDraw(_random).Draw(heroes.Select(hero => new DebugBattleCharacterSetting(
            hero, isRandom, condition.UseSidekick, condition.UseEquip, condition.UseEquip, level, level)));
    }

    // A battle that runs out of turns is judged when the turn after its last begins.
    private static void Announce(BattleDataHolder battle) => Messenger.Publish(new DebugBattleEndMessage(
        [.. battle.TeamList, .. battle.SubTeamList],
        [.. battle.EnemyList, .. battle.SubEnemyList],
        Math.Min(battle.NowTurn.CurrentValue, BattleResult.LastTurn),
        battle.End!.IsWin));
}
