using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>Counts how many heroes have acted in a row. An enemy's action ends the combo.</summary>
public sealed class ComboModel
{
    private const float ComboMultBase = 0.1f;
    private const float MaxMult = 1.5f;

    // Guards against an endless loop: a passive triggered by the combo can raise the combo again.
    private const int MaxCounted = 50;

    private readonly Queue<ComboMessage> _waiting = [];
    private readonly Dictionary<int, int> _addPlusCombo = [];
    private BattleCharacter? _before;

    public ReactiveProperty<int> NowCombo { get; } = new(0);

    /// <summary>The bonus added whenever an effect raises the combo.</summary>
    public int AddComboFromSkill => _addPlusCombo.Values.Sum();

    public void Receive(ComboMessage message)
    {
        if (message.Invoker is null)
        {
            return;
        }

        if (message.Invoker.IsEnemy)
        {
            ResetCombo();
        }
        else
        {
            _waiting.Enqueue(message);
        }
    }

    public void ExecCalcCombo()
    {
        for (var counted = 0; _waiting.TryDequeue(out var message); counted++)
        {
            if (counted == MaxCounted)
            {
                Log.Error("The combo keeps raising itself and was cut off at {0}", NowCombo.CurrentValue);
                _waiting.Clear();
                return;
            }

            Combo(message);
        }
    }

    /// <summary>Keeps the largest value per status until the battle ends.</summary>
    public void SetAddPlusCombo(int value, int statusId) =>
        _addPlusCombo[statusId] = Math.Max(value, _addPlusCombo.GetValueOrDefault(statusId));

    /// <summary>The multiplier for View gains: 1 below a combo of 2, at most 1.5.</summary>
    public float GetNowComboMult()
    {
        var combo = NowCombo.CurrentValue;
        return combo < 2 ? 1 : Math.Min(MaxMult, 1 + ComboMultBase * (combo - 1));
    }

    internal void Save(BattleProgress progress)
    {
        progress.ComboHeroId = _before?.BattleId;
        progress.ComboBonuses = new(_addPlusCombo);
    }

    internal void Restore(BattleProgress progress)
    {
        _before = BattleProgress.Find(progress.ComboHeroId);
        foreach (var (statusId, value) in progress.ComboBonuses)
        {
            SetAddPlusCombo(value, statusId);
        }
    }

    // Consecutive skills of the same combatant do not raise the combo.
    private void Combo(ComboMessage message)
    {
        if (message.FromSkill)
        {
            BattleDataHolder.Instance.PlayAllCharacterPassiveSkill(SkillTiming.PlusComboSkill);
            PlusCombo(message.Value + AddComboFromSkill);
        }
        else if (_before?.BattleId != message.Invoker!.BattleId)
        {
            PlusCombo(message.Value);
            _before = message.Invoker;
        }
    }

    private void PlusCombo(int num)
    {
        for (; num > 0; num--)
        {
            SetCombo(NowCombo.CurrentValue + 1);
        }
    }

    private void ResetCombo() => SetCombo(0);

    private void SetCombo(int combo)
    {
        NowCombo.Value = combo;
        BattleDataHolder.Instance.PlayAllCharacterPassiveSkill(SkillTiming.ChangeComboValue);
        BattleDataHolder.Instance.Settle();
    }
}
