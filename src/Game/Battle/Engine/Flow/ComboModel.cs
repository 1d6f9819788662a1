using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>Counts how many heroes have acted in a row. An enemy's action ends the combo.</summary>
public sealed class ComboModel
{
    const float ComboMultBase = 0.1f;
    const float MaxMult = 1.5f;

    readonly Queue<ComboMessage> waiting = [];
    readonly Dictionary<int, int> addPlusCombo = [];
    BattleCharacter? before;

    public ReactiveProperty<int> NowCombo { get; } = new(0);

    /// <summary>What every effect that raises the combo adds to it.</summary>
    public int AddComboFromSkill => addPlusCombo.Values.Sum();

    public void Receive(ComboMessage message)
    {
        if (message.Invoker is null) return;
        if (message.Invoker.IsEnemy) ResetCombo();
        else waiting.Enqueue(message);
    }

    public void ExecCalcCombo()
    {
        while (waiting.TryDequeue(out var message)) Combo(message);
    }

    /// <summary>The larger value counts for each status, until the battle ends.</summary>
    public void SetAddPlusCombo(int value, int statusId) =>
        addPlusCombo[statusId] = Math.Max(value, addPlusCombo.GetValueOrDefault(statusId));

    /// <summary>What the combo makes of gains: nothing below 2, at most half as much again.</summary>
    public float GetNowComboMult()
    {
        var combo = NowCombo.CurrentValue;
        return combo < 2 ? 1 : Math.Min(MaxMult, 1 + ComboMultBase * (combo - 1));
    }

    internal void ForgetWhatIsNotSaved()
    {
        before = null;
        addPlusCombo.Clear();
    }

    // Nobody makes a combo alone.
    void Combo(ComboMessage message)
    {
        if (message.FromSkill)
        {
            BattleDataHolder.Instance.PlayAllCharacterPassiveSkill(SkillTiming.PlusComboSkill);
            PlusCombo(message.Value + AddComboFromSkill);
        }
        else if (before?.BattleId != message.Invoker!.BattleId)
        {
            PlusCombo(message.Value);
            before = message.Invoker;
        }
    }

    void PlusCombo(int num)
    {
        for (; num > 0; num--) SetCombo(NowCombo.CurrentValue + 1);
    }

    void ResetCombo() => SetCombo(0);

    void SetCombo(int combo)
    {
        NowCombo.Value = combo;
        BattleDataHolder.Instance.PlayAllCharacterPassiveSkill(SkillTiming.ChangeComboValue);
        BattleDataHolder.Instance.Settle();
    }
}
