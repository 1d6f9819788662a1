/*
 * Plays seeded sample battles to the end and compares them as JSON text. One test plays each seed
 * twice; the other stops a battle after a random turn, takes it up again from the save and expects
 * the same outcome. Saving is switched through the shared BattleDataHolder.Instance, so the
 * battles have to run one after another.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>The quests' own battles with five heroes and all their skills, played through and interrupted.</summary>
public class WholeBattleTests : GameTest
{
    private readonly SampleBattles _sample;

    public WholeBattleTests() => _sample = new SampleBattles(SampleGame.Data);

    [Fact]
    public void ABattleRepeatsExactly()
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            Assert.Equal(Describe(Play(seed)), Describe(Play(seed)));
        }
    }

    [Fact]
    public void AThousandInterruptedBattlesEndLikeThosePlayedThrough()
    {
        for (var (seed, interrupted) = (1, 0); interrupted < 1000; seed++)
        {
            var through = Play(seed);
            var turns = through.NowTurn.CurrentValue;
            // A battle of one turn has no earlier turn to stop after. Next leaves out its upper
            // bound, so with 5 turns the last one played is between 1 and 4.
            if (turns < 2)
            {
                continue;
            }

            var last = new Random(seed).Next(1, turns);
            Interrupt(seed, last);
            var resumed = Resume(seed);
            Assert.True(
                Describe(through) == Describe(resumed),
                $"seed {seed}, interrupted after turn {last}:\n{Describe(through)}\n{Describe(resumed)}");
            // Without this the next seed would start with the save of this one still there.
            BattleSaveData.Remove();
            interrupted++;
        }
    }

    private BattleDataHolder Play(int seed) => SampleBattles.Play(_sample.Create(seed), seed);

    // Only the file that is read again is written, which spares the test most of its time.
    private void Interrupt(int seed, int last)
    {
        // With last = 3, turns 1 and 2 go unsaved, turn 3 is saved and turn 4 throws to break the
        // battle off.
        SampleBattles.Play(_sample.Create(seed), seed, isSaving: true, turn =>
            BattleDataHolder.Instance.IsSaving = turn <= last ? turn == last : throw new OperationCanceledException());
        Assert.Equal(last, SuspendFile.Battle.Load(_sample.Create(seed))?.Condition.Turn);
    }

    private BattleDataHolder Resume(int seed) =>
        SampleBattles.Play(_sample.Create(seed), seed, isSaving: true, _ => BattleDataHolder.Instance.IsSaving = false);

    /// <summary>
    /// Characters are sorted by BattleId so that dictionary order cannot matter, whereas the
    /// statuses keep their order and must match in it too.
    /// </summary>
    private static string Describe(BattleDataHolder battle) => DataJson.Write(new
    {
        battle.End?.IsWin,
        Turn = battle.NowTurn.CurrentValue,
        View = battle.GetNowView(),
        Combo = battle.ComboModel.NowCombo.CurrentValue,
        battle.StateCallTime,
        battle.Statistics,
        Characters = battle.BattleCharacterDict.Values.OrderBy(character => character.BattleId).Select(character => new
        {
            character.BattleId,
            character.PositionId,
            character.Data.NowHp,
            character.Data.MaxHp,
            Statuses = character.Data.NowOwnEffectReact.Select(status => status.ClassName + ":" + status.NowTurnValue),
        }),
    });
}
