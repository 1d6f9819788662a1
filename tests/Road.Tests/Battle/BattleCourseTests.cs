/*
 * Compares battles by a text that tells their whole visible state, once between the screen and a
 * headless run, and once between a battle that was closed and the same one resumed. Battle stands
 * for the one currently on screen, so whatever is needed of an old battle is taken down before the
 * scene changes. Chance is seeded before a battle starts, since a single different draw would send
 * the two courses apart.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Showing a battle, or closing the game in the middle of it, changes nothing about its course.</summary>
public sealed class BattleCourseTests : BattleScreenTest
{
    private const int Seed = 7;

    [Theory]
    [InlineData(101005)]
    [InlineData(103006)]
    [InlineData(104003)]
    [InlineData(104005)]
    [InlineData(105006)]
    public void ABattleEndsOnScreenAsItDoesHeadless(int questId)
    {
        EnsureStarted();
        BattleChance.Source = new Random(Seed);
        StartBattle(questId, auto: true);
        // The event is written out before the fight, so the headless run gets its own copy of the
        // starting state, untouched by what happens on screen.
        var questEvent = DataJson.Write(Battle.BattleQuestEvent!);
        PlayToEnd();
        Run(Battle.Stage!.WaitForFalls);
        var (shown, statistics) = (Describe(Battle), DataJson.ToToken(Battle.Statistics));
        Run(() => Stage.OpenScene(Scene));

        // The second Random starts from the same seed as the one on screen, so both battles draw
        // the same numbers as long as they draw in the same order.
        var headless = new BattleDriver(DataJson.Read<BattleQuestEvent>(questEvent), Seed) { Chance = new Random(Seed) }.Run();

        Assert.Equal(shown, Describe(headless));
        Assert.Equal(statistics, DataJson.ToToken(headless.Statistics), (a, b) => JToken.DeepEquals(a, b));
    }

    [Fact]
    public void ClosedInTurnFourItGoesOnAtTheEndOfTurnThree()
    {
        const int questId = 104005;
        EnsureStarted();
        BattleChance.Source = new Random(Seed);
        StartBattle(questId);
        var saved = "";
        // Each turn's end overwrites the text, so once play has reached turn 4 it holds the end of
        // turn 3. Disposing the subscription keeps the resumed battle from overwriting it.
        using (Messenger.Subscribe<StateEndMessage>(end => saved = end.NextState is TurnEndOrderState ? Describe(Battle) : saved))
        {
            PlayIntoTurn(4);
        }

        var closed = Battle;
        Run(() => Stage.OpenScene(Scene));
        QuestManager.Instance.ResumeQuest(questId, HomeScene);
        // Waiting for a different object keeps the checks from reading the closed battle.
        PlayUntil(() => Battle != closed && Battle.IsPrepared, "the resumed battle");

        Assert.Equal(3, Battle.NowTurn.Value);
        Assert.Equal(saved, Describe(Battle));
        Assert.All(Battle.GetAllCharacter(), character =>
        {
            // The fallen must come back without a visible skeleton and, as the next check asks,
            // without status icons.
            Assert.Equal(character.IsAlive, character.GetSkeletonAnimationWrapper()!.Skeleton.IsActive);
            Assert.Equal(
                character.IsAlive ? character.Data.NowOwnEffectReact.Count(StatusIcon.IsShown) : 0,
                InScene<BattleField>().PresenterOf(character)!.Object.FindAll<StatusIcon>().Count);
        });
        BattleMode.Instance.SetAutoMode(true);
        PlayToEnd();
    }

    /// <summary>
    /// Ends after the first hero's action of that turn. All aim plain attacks at the healthiest, so that the battle lasts.
    /// </summary>
    private void PlayIntoTurn(int turn)
    {
        do
        {
            PlayUntilInput();
            var hero = Battle.NowAttackCharacter!;
            // Picking the enemy with the most HP spreads the damage, which puts off the first
            // defeat.
            hero.ExecCommandSkill(Battle.EnemyList.Where(enemy => enemy.IsAlive).MaxBy(enemy => enemy.Data.NowHp)!, hero.Skill.Skills[0]);
        }
        while (Battle.NowTurn.Value < turn);
    }

    private static string Describe(BattleDataHolder battle) =>
        $"turn {battle.NowTurn.Value}, View {battle.GetNowView()}, combo {battle.GetComboNumber().CurrentValue}\n"
        + string.Join('\n', battle.GetAllCharacter().Select(Describe));

    /// <summary>
    /// Effects are listed in their stored order, so a resumed battle that holds them in another
    /// order counts as different.
    /// </summary>
    private static string Describe(BattleCharacter character) => $"{character.BattleId}: {character.Data.NowHp} HP, "
        + string.Join(' ', character.Data.NowOwnEffectReact.Where(effect => effect.HasStatus())
            .Select(effect => $"{effect.StatusId}x{effect.NowTurnValue}"));
}
