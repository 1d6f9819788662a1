/*
 * Plays battles through BattleDriver, breaks them off at the start of turn 3, and checks that a
 * second driver goes on from the file as if nothing had happened. Event() builds the battle for
 * each driver from the fields below, so changing a field between two runs decides whether the file
 * still belongs to the battle. A run that resumes starts at turn 3, one that rejects the file at
 * turn 1. Battle refers to the battle played last, so values needed later are read before the next
 * run.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>What the sample game's battles seldom leave in their file, and files that are old, damaged or unwritable.</summary>
public class SuspendFileTests : BattleTest
{
    /// <summary>
    /// The file that the driver writes and looks for; tests damage it here.
    /// </summary>
    private static readonly FilePath SavePath = new("datas/battleSaveData");

    private readonly List<UserBattleHero> _heroes = [];
    private readonly List<UserBattleHero> _enemies = [];
    private int _stage;
    private string _startAt = "20:00";

    /// <summary>
    /// The enemy hits the whole team for 4 HP a turn and is slower than the heroes, who have speed
    /// 100. The worked numbers of several tests rest on this.
    /// </summary>
    public SuspendFileTests() => _enemies.Add(Record(hp: 1000, attack: 4, agility: 50, AttackAll()));

    [Theory]
    [InlineData("one more action")]
    [InlineData("a follow-up")]
    [InlineData("a hit that has not landed")]
    public void WhatATurnsEndGrantsComesAfterTheInterruption(string granted)
    {
        var passive = granted switch
        {
            "one more action" => Skill(Target.Own, SkillTiming.TurnEnd, 0, Once("MoreTurn", new { value = 1 }, Target.Own)),
            "a follow-up" => Skill(Target.Enemy, SkillTiming.TurnEnd, 0, Once("OwnAttack", new { index = 0 })),
            _ => Skill(Target.Enemy, SkillTiming.Damaged, 0, Once("Damage")),
        };
        // Costs the hero 10% of his attack of 30, so 3 HP, at each turn end. A turn end that was
        // left out or played twice after resuming would show in the HP.
        var selfHarm = Skill(Target.Own, SkillTiming.TurnEnd, 0, Once("Damage", new { value = 10 }, Target.Own));
        _heroes.Add(Record(1000, 30, 100, Attack(), passive, selfHarm));
        if (passive.TimingEntity.SkillTiming == SkillTiming.Damaged)
        {
            // Both sides answer every hit, so one hit always waits when the turn ends.
            _enemies[0] = Record(hp: 1000, attack: 4, agility: 50, AttackAll(), passive);
        }

        AssertResumedAlike();
    }

    [Fact]
    public void AReserveKeepsTheStatusesThatWaitForItsEntry()
    {
        // The first hero has 10 HP and loses 4 a turn, so he falls in turn 3. Being faster than
        // the enemy he still acts in that turn and casts this three times, twice before the
        // interruption and once after it. The 90 turns keep the statuses from running out, so the
        // reserve who enters for him must have all 3.
        var cheer = Status("MultipleAttack", new { value = 300 }, Target.SubTeamAll, turn: 90);
        _heroes.Add(Record(10, 1, 100, Skill(Target.SubTeamAll, cheer)));
        _heroes.AddRange(Enumerable.Range(0, 4).Select(_ => Record(1000, 10, 100, Attack())));

        AssertResumedAlike();
        Assert.Equal(3, Battle.TeamList[^1].Data.NowOwnEffectReact.Snapshot.Length);
    }

    /// <summary>
    /// Without "progress" the battle can still go on at turn 3. Without a team, an enemy or a skill
    /// id it starts again at turn 1 and logs an error.
    /// </summary>
    [Theory]
    [InlineData("progress", 3)]
    [InlineData("team", 1)]
    [InlineData("enemy", 1)]
    [InlineData("enemy[0].CharacterData.skillIds[0]", 1)]
    public void AFileWithoutAPartIsResumedOnlyIfTheBattleCanBePlayed(string part, int firstTurn)
    {
        _heroes.Add(Record(1000, 100, 100, Attack()));
        Interrupt();
        var file = JObject.Parse(FileOperator.Load(SavePath)!);
        var token = file.SelectToken(part)!;
        (token.Parent as JProperty ?? token).Remove();
        FileOperator.Save(SavePath, file.ToString());

        var turns = new List<int>();
        new BattleDriver(Event(), 1) { OnTurnStart = turns.Add, IsSaving = true }.Run();

        Assert.Equal(firstTurn, turns[0]);
        if (firstTurn == 1)
        {
            ExpectError("cannot be restored");
        }
    }

    /// <summary>
    /// Only the number of the stage differs between the two runs; the same stage goes on at turn 3,
    /// the next one starts at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 1)]
    public void TheNextStageOfASeriesDoesNotResumeTheLastOne(int stage, int firstTurn)
    {
        _heroes.Add(Record(1000, 100, 100, Attack()));
        Interrupt();
        _stage = stage;

        var turns = new List<int>();
        new BattleDriver(Event(), 1) { OnTurnStart = turns.Add, IsSaving = true }.Run();

        Assert.Equal(firstTurn, turns[0]);
    }

    [Theory]
    [InlineData("20:00", 0)]
    [InlineData("20:05", 1)]
    public void AVictoryIsResumedAsOneButOnlyForItsOwnRun(string startAt, int firstTurn)
    {
        _heroes.Add(Record(1000, 100, 100, Attack()));
        var won = new BattleDriver(Event(), 1) { IsSaving = true }.Run();
        // Stores the finished battle, so the next driver finds a victory and not a turn to go on
        // with.
        won.Save();
        _startAt = startAt;

        var turns = new List<int>();
        var again = new BattleDriver(Event(), 1) { OnTurnStart = turns.Add, IsSaving = true }.Run();

        // FirstOrDefault() gives 0 if no turn was started, which is the resumed victory. With
        // another start time the battle is played anew from turn 1, and it must reach the same
        // statistics.
        Assert.Equal((true, firstTurn), (again.End!.IsWin, turns.FirstOrDefault()));
        Assert.Equal(won.Statistics.HashCode(1), again.Statistics.HashCode(1));
    }

    [Fact]
    public void APaidContinueIsKeptEvenIfTheGameEndsBeforeTheTurn()
    {
        SkillMaster.SetData(new SkillMaster { SkillId = 2 });
        // Raises the combo at the start of the battle, which makes the next passive change the
        // view. The view thus shows whether these effects are the same after the restart.
        var cheer = Skill(Target.Own, SkillTiming.BattleStart, 0, Once("ComboPlus", new { value = 1 }, Target.Own));
        var thanks = Skill(Target.Own, SkillTiming.ChangeComboValue, 0, Once("ChangeView", new { value = 7 }, Target.Own));
        _heroes.Add(Record(10, 1, 100, Attack(), cheer, thanks));
        // With 10 HP and 4 lost each turn the hero falls in turn 3, so the continued battle has to
        // open with turn 4.
        var lost = new BattleDriver(Event(), 1) { IsSaving = true }.Run();
        // No turn starts between the continue and the next driver, so the file must already hold
        // the revived hero with his full 10 HP.
        new ContinueState().StartState();
        Battle.ExecGetView();
        var view = Battle.GetNowView();

        var turns = new List<(int, int, int)>();
        new BattleDriver(Event(), 1)
        {
            OnTurnStart = turn => turns.Add((turn, Battle.TeamList[0].Data.NowHp, Battle.GetNowView())),
            IsSaving = true,
        }.Run();

        Assert.Equal((lost.NowTurn.Value + 1, 10, view), turns[0]);
    }

    [Fact]
    public void ABattleThatCannotBeSavedGoesOn()
    {
        _heroes.Add(Record(1000, 100, 100, Attack()));
        // The save path lies inside "datas", so a plain file of that name makes saving fail. The
        // battle must still be won, with only an error logged.
        FileOperator.Save("datas", "a file where the folder should be");

        Assert.True(new BattleDriver(Event(), 1) { IsSaving = true }.Run().End!.IsWin);
        ExpectError("The battle cannot be saved");
    }

    private void AssertResumedAlike()
    {
        // The reference run neither saves nor resumes, so the interrupted run after it starts from
        // turn 1. Its first two entries are skipped because the resumed run begins at turn 3.
        var through = Follow(isSaving: false);
        Interrupt();

        Assert.Equal(through.Skip(2), Follow(isSaving: true));
    }

    /// <summary>Everybody's HP at the start of each turn.</summary>
    private List<string> Follow(bool isSaving)
    {
        var turns = new List<string>();
        new BattleDriver(Event(), 1)
        {
            OnTurnStart = _ => turns.Add(string.Join(" ", Battle.GetAllCharacter().Select(one => one.Data.NowHp))),
            IsSaving = isSaving,
        }.Run();
        return turns;
    }

    /// <summary>
    /// Plays turns 1 and 2 in full and stops when turn 3 starts, which leaves the file at that
    /// point. Run() ends quietly on OperationCanceledException, so callers need not catch it.
    /// </summary>
    private void Interrupt() => new BattleDriver(Event(), 1)
    {
        OnTurnStart = turn => { if (turn > 2) { throw new OperationCanceledException(); } },
        IsSaving = true,
    }.Run();

    /// <summary>
    /// Makes a new event at each call, but with the same lists of heroes and enemies. Stage and
    /// start time are read at the time of the call, so a test can change them after the first run.
    /// </summary>
    private BattleQuestEvent Event() => new()
    {
        EventId = 5,
        StartAtStr = _startAt,
        Team = new UserBattleTeam { Member = _heroes },
        Enemies = _enemies,
        ContinuousBattleInfo = new ContinuousBattleInformation { NowBattleNo = _stage },
    };

    private SkillMaster Attack() => Skill(Target.Enemy, Once("Damage"));

    /// <summary>
    /// The target is given to the skill and to its effect; Attack() leaves the effect at its
    /// default.
    /// </summary>
    private SkillMaster AttackAll() => Skill(Target.EnemyAll, Once("Damage", null, Target.EnemyAll));

    private UserBattleHero Record(int hp, int attack, int agility, params SkillMaster[] skills) =>
        Record(hp, attack, agility, 0, Element.None, skills);
}
