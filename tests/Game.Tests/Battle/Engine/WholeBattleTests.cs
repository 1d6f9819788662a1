using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Whole battles of the sample game, by themselves, by command and after an interruption.</summary>
public class WholeBattleTests : GameTest
{
    private static readonly SampleBattles Sample = new(SampleGame.Data);

    public WholeBattleTests() => BattleSaveData.Remove();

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
        for (var seed = 1; seed <= 1000; seed++)
        {
            var through = Play(seed, ForgetWhatIsNotSaved);
            var turns = through.NowTurn.CurrentValue;
            if (turns < 2)
            {
                continue;
            }

            var last = new Random(seed).Next(1, turns);
            Play(seed, turn =>
            {
                if (turn > last)
                {
                    throw new OperationCanceledException();
                }

                ForgetWhatIsNotSaved(turn);
                BattleDataHolder.Instance.IsSaving = turn == last;
            }, isSaving: true);
            var resumed = Play(seed, turn =>
            {
                ForgetWhatIsNotSaved(turn);
                BattleDataHolder.Instance.IsSaving = false;
            }, isSaving: true);
            Assert.True(
                Describe(through) == Describe(resumed),
                $"seed {seed}, interrupted after turn {last}:\n{Describe(through)}\n{Describe(resumed)}");
            BattleSaveData.Remove();
        }
    }

    private static BattleDataHolder Play(int seed, Action<int>? onTurnStart = null, bool isSaving = false) =>
        new BattleDriver(Sample.Create(seed), seed) { OnTurnStart = onTurnStart, IsSaving = isSaving }.Run();

    private static void ForgetWhatIsNotSaved(int turn) => BattleDataHolder.Instance.ForgetWhatIsNotSaved();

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
