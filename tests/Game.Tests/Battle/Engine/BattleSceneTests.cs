/*
 * Runs battles inside a scene and judges them by the messages they publish. Start puts a
 * BattleStarter into a scene object, RunUntil lets time pass until a condition holds, and the
 * constructor's subscription collects the addresses of the windows asked for. Without auto mode a
 * battle halts at the hero's skill input, so a test either gives the command itself or switches
 * auto mode on. A failed battle shows up as a question that offers the title and as an expected
 * error that names the turn.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Event.Roguelike;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>The battle's scene, with its waits in the game's time and without anything to see.</summary>
public class BattleSceneTests : BattleTest
{
    private readonly List<string?> _windows = [];

    public BattleSceneTests() =>
        Messenger.Subscribe<WindowMessage>(message => _windows.Add(message.Address), new SceneObject("Windows"));

    [Fact]
    public void AWonBattleShowsItsResultAfterTheLastHitWasSeen()
    {
        Start(heroAttack: 60, enemyAttack: 1);

        RunUntil(() => Battle.NowAttackCharacter?.InputSkillState == BattleCharacter.InputState.Inputting);
        var hero = Battle.NowAttackCharacter!;
        // Auto mode is still off here, so more time must change nothing: the hero goes on waiting
        // for a command.
        Pass(1);
        Assert.Equal(BattleCharacter.InputState.Inputting, hero.InputSkillState);

        hero.ExecCommandSkill(Battle.EnemyList[0], hero.Skill.Skills[0]);
        BattleMode.Instance.SetAutoMode(true);

        RunUntil(() => _windows.Count > 0);
        Assert.Equal(["BattleResultWindow"], _windows);
        // With 60 attack against 100 HP the first blow is not enough, so the win comes with the
        // second one, in turn 2.
        Assert.Equal(2, Battle.NowTurn.Value);
    }

    [Fact]
    public void ALostBattleOffersToContinue()
    {
        BattleMode.Instance.SetAutoMode(true);
        Start(heroAttack: 1, enemyAttack: 1000);

        RunUntil(() => _windows.Count > 0);

        Assert.Equal(["BattleLoseWindow"], _windows);
    }

    [Theory]
    [InlineData(1000, 1, "RoguelikeBattleResultWindow")]
    [InlineData(1, 1000, "RogueBattleLoseWindow")]
    public void ARoguelikeRunEndsInWindowsOfItsOwn(int heroAttack, int enemyAttack, string window)
    {
        // Set before the start, so that the run never stops for input. The rogue entity given to
        // Start is what leads to the roguelike windows.
        BattleMode.Instance.SetAutoMode(true);
        Start(heroAttack, enemyAttack, "{conditionType: 13}", new RogueBattleEntity { RogueSaveData = new() });

        RunUntil(() => _windows.Count > 0);

        Assert.Equal([window], _windows);
    }

    [Fact]
    public void ASlotOfARoguelikeRunOpensItsPickers()
    {
        var (slot, editing) = (new RoguelikeUserCardPositionInfo(), new RoguelikeTeamEditStateModel(new()));

        slot.SelectHero("Scene", new UserTeam(), editing);
        slot.SelectSidekick("Scene", new UserTeam(), editing);

        Assert.Equal(["RoguelikeTeamCardSelectWindow", "RoguelikeTeamSidekickSelectWindow"], _windows);
    }

    [Fact]
    public void LeavingTheSceneEndsTheBattleWithoutAWord()
    {
        var scene = Start(heroAttack: 1, enemyAttack: 1);
        RunUntil(() => Battle.NowAttackCharacter?.InputSkillState == BattleCharacter.InputState.Inputting);

        // The scene goes away while the battle still waits for input. A wait cut short like this
        // must not be recorded as a failure.
        scene.Destroy();
        Pass(1);

        Assert.Null(Battle.Failure);
    }

    [Fact]
    public void AnErrorOffersTheWayToTheTitle()
    {
        string? question = null;
        using var asked = Messenger.Subscribe<OpenWebErrorWindowMessage>(message => question = message.Type.ToString());
        // Takes the acting character away as the battle passes into its input state, so the error
        // arises in the battle's own course and not in the test.
        using var failing = Messenger.Subscribe<StateEndMessage>(message =>
        {
            if (message.NextState is SkillInputState)
            {
                Battle.SetNowAttackCharacter(null!);
            }
        });

        Start(heroAttack: 1, enemyAttack: 1);

        RunUntil(() => question != null);
        Assert.Equal("GoTitle", question);
        ExpectError("The battle has failed in turn 1");
    }

    /// <summary>There is no such condition, and no roguelike run whose end could be shown.</summary>
    [Theory]
    [InlineData("{conditionType: 'unreadable'}", 0)]
    [InlineData("{conditionType: 13}", 1)]
    public void SoDoesABattleThatCannotBeginOrEnd(string endCondition, int turn)
    {
        // An unreadable condition fails before the first turn is counted, hence turn 0. With type
        // 13 the battle does run, the enemy's 1000 attack ends it in turn 1, and only the showing
        // of that end fails.
        string? question = null;
        using var asked = Messenger.Subscribe<OpenWebErrorWindowMessage>(message => question = message.Type.ToString());
        BattleMode.Instance.SetAutoMode(true);

        Start(heroAttack: 1, enemyAttack: 1000, endCondition);

        RunUntil(() => question != null);
        Assert.Equal("GoTitle", question);
        ExpectError("The battle has failed in turn " + turn);
    }

    /// <summary>
    /// Sets one hero against one enemy, both with 100 HP, so the two attack values decide who wins.
    /// Without an endCondition the event carries null, not an empty list.
    /// </summary>
    private SceneObject Start(
        int heroAttack, int enemyAttack, string? endCondition = null, RogueBattleEntity? rogue = null)
    {
        var scene = new SceneObject("Battle");
        scene.Add<BattleStarter>().Init(new SceneMessage("Main_QuestBattle", SceneOperation.Move, new BattleQuestEvent
        {
            Team = new UserBattleTeam { Member = [Record(100, heroAttack, 110, 0, Element.None, [])] },
            Enemies = [Record(100, enemyAttack, 100, 0, Element.None, [])],
            RogueEntity = rogue,
            EndCondition = endCondition is null ? null : [DataJson.ReadObject(endCondition)],
        }, null));
        return scene;
    }
}
