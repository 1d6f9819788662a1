/*
 * Many of these tests fill _heroes and _enemies, wrap them in an Event and let a BattleDriver play
 * the battle to its end, then read its turn, teams and statistics. Interrupt plays the first part
 * of such a battle with saving on, so that a second driver can pick up the file. The others skip
 * the driver and work on the Battle of the base class, setting up the single moment they are
 * about.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Battles from their event to their end, with combatants made for the case.</summary>
public class BattleFlowTests : BattleTest
{
    /// <summary>
    /// The lists are filled before Event() is called, heroes and enemies in the order of their
    /// places. xUnit creates a new instance of the class for each case, so they start out empty.
    /// </summary>
    private readonly List<UserBattleHero> _heroes = [];
    private readonly List<UserBattleHero> _enemies = [];

    [Fact]
    public void CommandsComeFirstAndThenHeroesActByThemselves()
    {
        // A value of 500 on an attack of 10 makes the 50 damage that the statistics report as the
        // maximum, enough to fell an enemy of 50 HP at once.
        var strongAttack = Skill(Target.Enemy, Once("Damage", new { value = 500 }));
        _heroes.Add(Record(attack: 10, agility: 200, skills: [Attack(), strongAttack]));
        _enemies.AddRange([Record(hp: 50, attack: 1), Record(hp: 50, attack: 1)]);

        // The second argument is the seed of the battle, which is what the message in
        // AnErrorEndsTheBattleButNotItsFile quotes; the list holds the commands that go before the
        // automatic play.
        var battle = new BattleDriver(Event(), 1, [new(1, 2), new(0, 2)]).Run();

        Assert.True(battle.End!.IsWin);
        Assert.Equal(7, battle.NowTurn.Value);
        Assert.Equal(7, battle.Statistics.ClearTurn);
        Assert.Equal(50, battle.Statistics.MaxAttackDamage);
        Assert.Equal(2, battle.Statistics.EnemyDeathCount.Values.Sum());
    }

    [Fact]
    public void AReserveTakesThePlaceOfTheFirstToFall()
    {
        for (var hero = 0; hero < 5; hero++)
        {
            // Heroes 1 and 2 fall to the first blow against all, while the rest can take 200 of
            // them. The fifth hero is the reserve, and there is just one for two gaps.
            _heroes.Add(Record(hp: hero is 1 or 2 ? 1 : 1000, attack: 10));
        }

        _enemies.Add(Record(hp: 150, attack: 5, agility: 200, skills: [AttackAll()]));

        var battle = new BattleDriver(Event(), 1).Run();

        Assert.Empty(battle.SubTeamList);
        // The fallen hero 1 stays in the list, marked as replaced, and the reserve is added at the
        // end with the same place, 1. Hero 2 gets no successor.
        Assert.Equal([0, 1, 2, 3, 1], battle.TeamList.Select(hero => hero.PositionId));
        Assert.True(battle.TeamList[1].IsReplaced);
        Assert.Equal([1, 2], battle.Statistics.CharacterDeathCount.Keys.Order());
    }

    [Fact]
    public void ABattleGoesOnFromItsFile()
    {
        // The second hero falls in the last turn that was saved.
        _heroes.AddRange(Enumerable.Range(0, 5).Select(hero => Record(hp: hero == 1 ? 3 : 1000, attack: 3)));
        // Attack 1 against 3 HP takes three blows, so hero 1 falls in turn 3, right before the
        // interruption.
        _enemies.Add(Record(hp: 100, attack: 1, agility: 200, skills: [AttackAll()]));
        Interrupt(afterTurn: 3);

        var turns = new List<int>();
        var battle = new BattleDriver(Event(), 1) { OnTurnStart = turns.Add, IsSaving = true }.Run();

        Assert.Equal(4, turns[0]);
        // The count of turn starts has to continue across the file: had it begun again with the
        // second run, it would be lower than the number of the last turn.
        Assert.Equal(turns[^1], battle.StateCallTime[nameof(TurnStartState)]);
        // The fall and the replacement happened before loading and must be neither lost nor
        // repeated, hence one death and a single reserve in place 1.
        Assert.Equal([1], battle.Statistics.CharacterDeathCount.Values);
        Assert.Equal([0, 1, 2, 3, 1], battle.TeamList.Select(hero => hero.PositionId));
    }

    /// <summary>The hero comes with less than half of its HP, or of those that it has in battle.</summary>
    [Theory]
    [InlineData(400)]
    [InlineData(900)]
    public void APinchIsToldOnceHoweverTheBattleBegan(int hp)
    {
        // The doubled maximum is 2000. So 400 HP is below half by either measure, and 900 is below
        // half of 2000 but not of 1000.
        var vigour = Status("MultipleHp", new { value = 200 }, Target.Own, change: record => record.Persistence = true);
        _heroes.Add(Record(attack: 10, skills: [Attack(), Skill(Target.Own, SkillTiming.Parameter, 0, vigour)]));
        _heroes[0].NowHp = hp;
        _enemies.Add(Record(hp: 100, attack: 1));
        var told = 0;
        // Subscribing before the first run lets the counter cover both runs, which is how a second
        // message after loading would be noticed.
        using var pinches = Messenger.Subscribe<TakeOffMessage>(message =>
            told += message.TakeOffCharacterId == 0 ? 1 : 0);

        Interrupt(afterTurn: 3);
        Assert.Equal(1, told);

        new BattleDriver(Event(), 1) { IsSaving = true }.Run();
        Assert.Equal(1, told);
    }

    [Theory]
    [InlineData("{\"version\"", "\"version\"")]
    [InlineData("\\\"turn\\\":", "\\\"turm\\\":")]
    public void ADamagedFileLetsTheBattleStartAnew(string part, string replacement)
    {
        // With 90 turns this status is still running when the battle is saved, so the file
        // contains a status to be damaged.
        var guard = Status("DamageLimit", null, Target.Own, turn: 90);
        _heroes.Add(Record(attack: 10, skills: [Attack(), Skill(Target.Own, SkillTiming.BattleStart, 0, guard)]));
        _enemies.Add(Record(hp: 100, attack: 1));
        Interrupt(afterTurn: 3);
        var path = new FilePath("datas/battleSaveData");
        // The first case drops the opening brace, so the text is no longer valid JSON. The second
        // leaves it valid and misspells a key within a nested, escaped JSON string. If the
        // searched part were missing, Replace would change nothing and the battle would go on in
        // turn 4 instead of 1.
        FileOperator.Save(path, FileOperator.Load(path)!.Replace(part, replacement));

        var turns = new List<int>();
        new BattleDriver(Event(), 1) { OnTurnStart = turns.Add, IsSaving = true }.Run();

        Assert.Equal(1, turns[0]);
        ExpectError("The saved battle");
    }

    [Fact]
    public void ScriptedSkillsReachWhomTheyNameWhenTheyShould()
    {
        // The skill and its effect name no target, so whom it reaches is up to the target
        // conditions of the event.
        var curse = Skill(Target.None, Once("ChangeHp", new { value = 10 }, Target.None));
        _heroes.Add(Record(attack: 100));
        _enemies.Add(Record(hp: 1000, attack: 0));
        var questEvent = Event();
        questEvent.EventCondition = JArray.FromObject(new[]
        {
            new
            {
                skillId = curse.SkillId,
                conditions = new object[] { new { @class = "TimeCondition", state = "TurnStartState", times = 3 } },
                target = new object[] { new { @class = "TargetTeamCondition", range = 2 }, new { @class = "Unknown" } },
            },
        });

        var battle = new BattleDriver(questEvent, 1).Run();

        // At 100 damage a turn, 1000 HP would last ten turns. One turn less shows that the curse
        // struck the enemy, and that the unknown target condition beside it did not prevent this.
        Assert.Equal(9, battle.NowTurn.Value);
    }

    [Fact]
    public void ALostBattleCanBeContinued()
    {
        SkillMaster.SetData(new SkillMaster { SkillId = 2, Effects = [Once("ItemEffectMark")] });
        _heroes.AddRange([Record(hp: 10), Record(hp: 10)]);
        _enemies.Add(Record(hp: 100000, attack: 10));
        var isContinued = false;
        using var ends = Messenger.Subscribe<BattleEnd>(end =>
        {
            // The battle ends twice, and the second end must pass through, or it would be
            // continued again and again. The flag is set before ContinueState starts, so an end
            // that comes up meanwhile returns here too.
            if (isContinued)
            {
                return;
            }

            isContinued = true;
            foreach (var hero in Battle.TeamList)
            {
                hero.Death();
            }

            new ContinueState().StartState();
        });

        var battle = new BattleDriver(Event(), 1).Run();

        Assert.True(isContinued);
        // Each hero falls once before the battle is continued and once after it; the repeated
        // Death() calls in the handler add nothing to the count.
        Assert.Equal([2, 2], battle.Statistics.CharacterDeathCount.Values);
        Assert.False(battle.End!.IsWin);
    }

    [Fact]
    public void AnErrorEndsTheBattleButNotItsFile()
    {
        _heroes.Add(Record(attack: 1));
        _enemies.Add(Record(attack: 1));
        Exception? told = null;
        using var failures = Messenger.Subscribe<BattleFailureMessage>(message => told = message.Failure);
        var driver = new BattleDriver(Event(), 7)
        {
            OnTurnStart = turn => { if (turn == 3) { throw new FormatException(); } },
            IsSaving = true,
        };

        // The driver wraps the error and adds the seed, with which the battle can be repeated,
        // while the message carries the original FormatException. The file has to survive so that
        // the battle isn't lost with the error.
        var failure = Assert.Throws<InvalidOperationException>(driver.Run);

        Assert.Contains("seed 7", failure.Message);
        Assert.IsType<FormatException>(told);
        Assert.True(FileOperator.Exists(new FilePath("datas/battleSaveData")));
        ExpectError("The battle has failed in turn 3");
    }

    [Theory]
    [InlineData("command")]
    [InlineData("choice")]
    [InlineData("hit")]
    [InlineData("end of a cut-in")]
    public void WhereverTheBattleIsEnteredAnErrorIsTold(string entrance)
    {
        // The enemy's answer to damage gives the hit, and the end of a cut-in, a further skill to
        // carry out.
        var revenge = Skill(Target.Enemy, SkillTiming.Damaged, 0, Once("Damage"));
        var (hero, enemy) = (Hero(attack: 1), Enemy(attack: 1, skills: [Attack(), revenge]));
        var attack = hero.Skill.Skills[0];
        Battle.Subscribe();
        Send(hero, enemy, Attack());
        Battle.SkillInvoker.AddActiveSkill(hero, enemy, attack, isActive: true, isReCalculateTarget: false);
        hero.Action();
        if (entrance == "end of a cut-in")
        {
            Hit();
        }

        // Without a source of chance the next step that needs one throws. This has to come after
        // the preparation above, which would otherwise fail before the entrance under test is
        // reached.
        BattleChance.Source = null!;
        switch (entrance)
        {
            case "command": hero.ExecCommandSkill(enemy, attack); break;
            case "choice": hero.ExecAutoSkill(); break;
            case "hit": Messenger.Publish(new SkillEmitMessage()); break;
            default: Messenger.Publish(new StateEndMessage(new TurnStartState())); break;
        }

        // No exception may reach the test from the calls above; the failure has to be kept in the
        // battle and logged.
        Assert.NotNull(Battle.Failure);
        ExpectError("The battle has failed");
    }

    [Fact]
    public void AFinishedBattleStillHearsOfTheLastDeathUntilItsSceneGoes()
    {
        var (hero, enemy) = (Hero(), Enemy());
        var figure = new Figure();
        hero.Animation.Model = figure;
        Battle.InitializeStatistics(null);
        hero.Subscribe();

        // The order is the point here. After StopListening the hero no longer reacts to a target
        // message, so no outline is drawn, but the enemy's death is still counted. After Dispose
        // the hero's death isn't counted any more.
        Battle.StopListening();
        Messenger.Publish(TargetMessage.Empty);
        enemy.Death();
        Battle.Dispose();
        hero.Death();

        Assert.Equal(0, figure.Outlines);
        Assert.Equal([1], Battle.Statistics.EnemyDeathCount.Values);
        Assert.Empty(Battle.Statistics.CharacterDeathCount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHurtHeroWhoseMaximumRisesAboveTwiceItsHPShowsItsWounds(bool isLoaded)
    {
        var hero = Hero(hp: 1000);
        var figure = new Figure();
        hero.Animation.Model = figure;
        Use(hero, hero, Status("MultipleHp", new { value = 150 }, Target.Own, change: record => record.Parameter = true));
        // 600 HP is more than half of 1000, so no wounds show at first. SetModifyMaxHP then brings
        // in the 150 percent, and 600 is less than half of 1500.
        SetHp(hero, 600);
        hero.Subscribe();
        Assert.False(figure.IsDamaged);

        hero.Data.SetModifyMaxHP(isLoaded);

        Assert.True(figure.IsDamaged);
    }

    [Fact]
    public void WhoFallsAtTheStartOfItsActionDoesNotAct()
    {
        var (hero, enemy) = (Hero(), Enemy());
        // Automatic play would make the hero choose a skill by itself at once. With 0 HP its
        // action must end as done, with no hit under way against the enemy, or the battle would
        // wait for one.
        BattleMode.Instance.SetAutoMode(true);
        SetHp(hero, 0);

        hero.Action();

        Assert.Equal(BattleCharacter.InputState.Inputted, hero.InputSkillState);
        Assert.False(enemy.Data.IsWaitingForHit);
    }

    [Fact]
    public void ATimelineWithUnknownConditionsNeverPlays()
    {
        var direction = DataJson.Read<BattleDirectionCondition>("{timelineConditions: [{class: 'Unknown'}]}");

        // An unknown condition counts as not met for playing the cut-in, though it does not keep
        // the direction from being activated.
        Assert.False(direction.CanPlayCutin(new BattleWinState()));
        Assert.True(direction.CanActivate(new BattleWinState()));
    }

    [Fact]
    public void TheMusicIsAskedForBeforeAnythingOpensTheBattle()
    {
        // A trait with Parameter timing is carried out during Prepare and sends the SkillMessage
        // that the music is compared with; without it there would be no order to check.
        var trait = Skill(Target.Own, SkillTiming.Parameter, 0, Once("ItemEffectMark", null, Target.Own));
        _heroes.Add(Record(skills: [Attack(), trait]));
        _enemies.Add(Record());
        Battle.Sounds = new SceneObject("Sounds").Add<BattleVoiceManager>();
        var heard = new List<string>();
        using var music = Messenger.Subscribe<SoundManagementRequest>(_ => heard.Add("music"));
        using var skills = Messenger.Subscribe<SkillMessage>(_ => heard.Add("skill"));
        var questEvent = Event();

        new BattleSetup(Battle, questEvent).Prepare(BattleEntity.Create(questEvent));

        Assert.Equal(["music", "skill"], heard);
    }

    /// <summary>
    /// The exception is thrown as the turn after afterTurn starts, so 3 stops the battle at the
    /// start of turn 4, with the three turns before it played. Run returns normally on this kind of
    /// exception, unlike on the FormatException of the error test.
    /// </summary>
    private void Interrupt(int afterTurn) => new BattleDriver(Event(), 1)
    {
        OnTurnStart = turn => { if (turn > afterTurn) { throw new OperationCanceledException(); } },
        IsSaving = true,
    }.Run();

    /// <summary>
    /// A new event is made with each call, with the same id and combatants, so that a second driver
    /// finds the saved battle to be its own.
    /// </summary>
    private BattleQuestEvent Event() =>
        new() { EventId = 5, Team = new UserBattleTeam { Member = _heroes }, Enemies = _enemies };

    private SkillMaster Attack() => Skill(Target.Enemy, Once("Damage"));

    /// <summary>
    /// The wide target is given to the effect as well as to the skill, since the two are set
    /// separately.
    /// </summary>
    private SkillMaster AttackAll() => Skill(Target.EnemyAll, Once("Damage", null, Target.EnemyAll));

    /// <summary>
    /// The six arguments lead to the inherited overload, not back to this one, and fill in what
    /// these tests don't vary. Leaving out the skills still makes a combatant that attacks, which
    /// several battles here rely on.
    /// </summary>
    private UserBattleHero Record(int hp = 1000, int attack = 1000, int agility = 100, params SkillMaster[] skills) =>
        Record(hp, attack, agility, 0, Element.None, skills);
}
