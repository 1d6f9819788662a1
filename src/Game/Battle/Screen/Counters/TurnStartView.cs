namespace Quillfen.Game.Battle;

/// <summary>The texts of the turn banner: the turn, and the View with which it begins.</summary>
public sealed class TurnStartView : Component
{
    [Fill] public Text Turn { get; set; } = null!;
    [Fill] public Text View { get; set; } = null!;

    public void Set(int turn, int view)
    {
        Turn.Value = CounterText.Turn(turn);
        View.Value = CounterText.View(view);
    }

    protected override void OnStarted()
    {
        var battle = BattleDataHolder.Instance;
        battle.NowTurn.Subscribe(turn => Set(turn, battle.GetNowView())).AddTo(this);
    }
}
