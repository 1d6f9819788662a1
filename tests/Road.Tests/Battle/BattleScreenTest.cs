using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

/// <summary>
/// A quest's battle on screen, as the grown player with the first team unless <see cref="PlayerTest.Start"/> came first.
/// The quest need not be open to the player.
/// </summary>
public abstract partial class BattleScreenTest : PlayerTest
{
    protected const string BattleScene = "Main_QuestBattle";

    /// <summary>Seconds of game time that a whole battle may take.</summary>
    private const double LongestBattle = 900;

    private protected BattleScreenTest() => Driver.Patience = LongestBattle;

    protected static BattleDataHolder Battle => BattleDataHolder.Instance;

    /// <summary>Returns when everybody stands on the field, before the first turn.</summary>
    protected void StartBattle(int questId, bool auto = false)
    {
        EnsureStarted();
        Run(() => Stage.Open(BattleScene, new JObject { ["questId"] = questId, ["auto"] = auto }));
        Assert.Null(Battle.Failure);
    }

    /// <summary>Runs frames until the condition holds, and fails as soon as the battle does.</summary>
    protected void PlayUntil(Func<bool> holds, string what)
    {
        Driver.WaitUntil(() => Battle.Failure is not null || holds(), what);
        Assert.Null(Battle.Failure);
    }

    /// <summary>Until a hero waits for the player's command.</summary>
    protected void PlayUntilInput() => PlayUntil(
        () => Battle.NowAttackCharacter is { IsEnemy: false, InputSkillState: BattleCharacter.InputState.Inputting }, "a hero's turn");

    protected void PlayToEnd() => PlayUntil(() => Battle.End is not null, "the end of the battle");

    /// <summary>Takes all HP at once, and returns when the fall has been shown.</summary>
    protected void Fell(BattleCharacter character)
    {
        character.Data.ChangeBeforeCalculateHp(character.Data.MaxHp);
        character.Data.ChangeHp(character.Data.MaxHp, null);
        character.Data.ApplyTemporaryHp();
        PlayUntil(() => !character.GetSkeletonAnimationWrapper()!.Skeleton.IsActive, "the fall");
    }

    protected BattleCharacterPresenter PresenterOf(BattleCharacter character) => InScene<BattleField>().PresenterOf(character)!;

    protected T InScene<T>() where T : class =>
        Host.Scenes.Find(BattleScene)!.Roots.Select(root => root.Find<T>(includeHidden: true)).First(found => found is not null)!;
}
