/*
 * Keeps the View gauge as an observable number and settles changes to it in two ways. Receive
 * subtracts a cost immediately but only queues gains, drains and fixed values, which reach the
 * gauge when ExecCalcView runs. That call sums the queue per invoker, applies the combo to
 * positive sums, limits drains and then applies fixed values. Along the way TurnView records what
 * each combatant gained and spent per turn, using the turn number at the time of the change.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>
/// The View gauge that all combatants share. Costs are paid at once; gains are queued, and each combatant's are
/// multiplied by the combo when they are applied.
/// </summary>
public sealed class ViewHolder
{
    private const string ViewUpSE = "se_cheer";
    private const int FirstView = 1;

    private readonly List<ViewMessage> _upMessage = [];
    private readonly List<ViewFixedValueMessage> _fixedMessage = [];

    public ReactiveProperty<int> ViewStatus { get; } = new(FirstView);

    public int View => ViewStatus.CurrentValue;

    /// <summary>The last change that was not a cost; null before the first.</summary>
    public ViewMessage? NewestReceiveMessage { get; private set; }

    public TurnViewManager TurnView { get; } = new();

    public void Receive(ViewMessage message)
    {
        if (message.Use)
        {
            // A cost without an invoker still lowers the gauge but enters no combatant's record.
            if (message.Invoker != null)
            {
                TurnView.MinusView(message.Invoker, message.ChangeValue);
            }

            ViewStatus.Value -= message.ChangeValue;
            return;
        }

        _upMessage.Add(message);
        NewestReceiveMessage = message;
        if (message is { IsViewUpSkill: true, ChangeValue: > 0 })
        {
            message.Invoker?.PassiveSkillAction(SkillTiming.PlusViewSkill);
        }
    }

    public void Receive(ViewFixedValueMessage message) => _fixedMessage.Add(message);

    /// <summary>Applies all queued changes; a fixed value overrides the others.</summary>
    public void ExecCalcView()
    {
        // Each pass removes at least the first message, so the loop ends; invokers are settled in
        // the order of their first queued message.
        while (_upMessage.Count > 0)
        {
            SettleFirstInvoker();
        }

        // Fixed values come after the sums so that they override them; with several queued, the
        // last one stands.
        foreach (var message in _fixedMessage)
        {
            ViewStatus.Value = message.FixedValue;
        }

        _fixedMessage.Clear();
    }

    /// <summary>Restores the gauge of a resumed battle.</summary>
    public void SetView(int view) => ViewStatus.Value = view;

    internal void Save(BattleProgress progress) => progress.LastViewChange = NewestReceiveMessage?.ChangeValue;

    /// <summary>
    /// Only the amount was saved, so the restored message has no invoker and no skill flag. It is
    /// not queued, and the gauge does not change.
    /// </summary>
    internal void Restore(BattleProgress progress) => NewestReceiveMessage =
        progress.LastViewChange is { } change ? new ViewMessage(null, change, IsViewUpSkill: false, Use: false) : null;

    private void SettleFirstInvoker()
    {
        // Messages without an invoker form a group of their own, since null equals null here.
        var invoker = _upMessage[0].Invoker;
        var total = 0;
        var isViewUpSkill = false;
        foreach (var message in _upMessage)
        {
            if (message.Invoker != invoker)
            {
                continue;
            }

            total += message.ChangeValue;
            isViewUpSkill |= message.IsViewUpSkill;
        }

        _upMessage.RemoveAll(message => message.Invoker == invoker);
        CalcView(total, isViewUpSkill, invoker);
    }

    private void CalcView(int view, bool isViewUpSkill, BattleCharacter? invoker)
    {
        var battle = BattleDataHolder.Instance;
        if (view > 0)
        {
            if (isViewUpSkill)
            {
                battle.Sounds?.PlaySE(ViewUpSE);
            }

            // The cast drops the fraction: a sum of 15 at a multiplier of 1.5 gives 22.
            // Multiplying the sum loses less than rounding each message.
            view = (int)(view * battle.ComboModel.GetNowComboMult());
        }

        // A drain takes at most what is there.
        view = Math.Max(view, -Math.Max(View, 0));

        // The amount is now final, so record and gauge agree: with 30 in the gauge, a sum of -50
        // is recorded and applied as -30.
        if (invoker != null)
        {
            TurnView.AddView(invoker, view);
        }

        ViewStatus.Value += view;
    }

    /// <summary>Records the View gained and spent per combatant and turn.</summary>
    public sealed class TurnViewManager
    {
        private readonly Dictionary<(int BattleId, int Turn), int> _plus = [];
        private readonly Dictionary<(int BattleId, int Turn), int> _minus = [];

        public void AddView(BattleCharacter invoker, int view) => Add(_plus, invoker, view);

        public void MinusView(BattleCharacter invoker, int view) => Add(_minus, invoker, view);

        public int GetPlusView(int battleId, int turn) => _plus.GetValueOrDefault((battleId, turn));

        public int GetMinusView(int battleId, int turn) => _minus.GetValueOrDefault((battleId, turn));

        private static void Add(Dictionary<(int, int), int> record, BattleCharacter invoker, int view)
        {
            var key = (invoker.BattleId, BattleDataHolder.Instance.NowTurn.CurrentValue);
            record[key] = record.GetValueOrDefault(key) + view;
        }
    }
}
