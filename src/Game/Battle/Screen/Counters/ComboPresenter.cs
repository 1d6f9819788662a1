/*
 * Redraws both texts whenever the combo number changes. The factor is not observed itself: it is
 * read from the battle at that moment.
 */
namespace Quillfen.Game.Battle;

/// <summary>The combo count, and the factor by which it raises gains of View.</summary>
public sealed class ComboPresenter : Component, IBattleView
{
    private const float PopScale = 2;

    [Fill] public Text ComboNum { get; set; } = null!;
    [Fill] public Text ComboMult { get; set; } = null!;

    public Task Prepare(BattleDataHolder battle)
    {
        battle.GetComboNumber().Subscribe(combo => Draw(combo, battle.GetComboMult())).AddTo(this);
        return Task.CompletedTask;
    }

    private void Draw(int combo, float mult)
    {
        ComboMult.Value = FormattableString.Invariant($"view×{mult}");
        // A combo of zero shows a dash and does not pop, though the factor above is still written.
        if (combo == 0)
        {
            ComboNum.Value = "-";
            return;
        }

        ComboNum.SetNumber(combo, "D");
        CounterText.Pop(ComboNum, PopScale);
    }
}
