using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

// HP has three stages: predicted (all pending effects), calculated (the current hit), and displayed.
public sealed partial class BattleCharacterData
{
    /// <summary>The predicted HP after all pending damage and healing.</summary>
    public int TemporaryNowHpBeforeCalculation { get; private set; }

    /// <summary>The HP after the current hit; displayed when the hit lands.</summary>
    public int TemporaryNowHp { get; private set; }

    /// <summary>The damage taken since the active skill began.</summary>
    public int ThisActionSustainedDamage { get; private set; }

    /// <summary>The damage predicted since the active skill began.</summary>
    public int ThisActionSustainedDamageBeforeCalculate { get; private set; }

    /// <summary>The combatant that brought the HP to 0.</summary>
    public BattleCharacter? FinishBlower { get; private set; }

    /// <summary>Whether the combatant is in a pinch and that has been published.</summary>
    public bool IsTakeOff { get; private set; }

    public void ResetTempDamage() => ThisActionSustainedDamage = ThisActionSustainedDamageBeforeCalculate = 0;

    public bool HasDamageLimit() => NowOwnEffectReact.Has<DamageLimit>();

    /// <summary>The damage still allowed in this action. Call only on a combatant with a damage limit.</summary>
    public int GetDamageLimit() => GetRest(ThisActionSustainedDamage);

    public int GetDamageLimitBeforeCalculation() => GetRest(ThisActionSustainedDamageBeforeCalculate);

    /// <summary>Changes the predicted HP: damage above 0, healing below it.</summary>
    public void ChangeBeforeCalculateHp(int value)
    {
        if (value > 0)
        {
            ThisActionSustainedDamageBeforeCalculate += value;
        }

        TemporaryNowHpBeforeCalculation = Subtract(TemporaryNowHpBeforeCalculation, value);
    }

    /// <summary>Deals damage above 0 or healing below it.</summary>
    public void ChangeHp(int value, BattleCharacter? invoker)
    {
        Messenger.Publish(new ChangeHpMessage(BattleCharacter, value));
        Messenger.Publish(new DebugDamageMessage(invoker, BattleCharacter, value));
        if (value > 0)
        {
            ThisActionSustainedDamage += value;
        }

        var before = TemporaryNowHp;
        TemporaryNowHp = Subtract(before, value);
        if (before != 0 && TemporaryNowHp == 0)
        {
            FinishBlower = invoker;
        }

        if (!PinchChecker.IsPinch(MaxHp, TemporaryNowHp))
        {
            IsTakeOff = false;
        }
        else if (!IsTakeOff)
        {
            TakeOff();
        }
    }

    public void ApplyTemporaryHp()
    {
        BattleCharacter.ShowRevival();
        ShowHp(TemporaryNowHp);
    }

    /// <summary>
    /// Recalculates the maximum HP. A combatant at its full base HP is set to the new maximum, except in a resumed
    /// battle, where the current HP is kept.
    /// </summary>
    public void SetModifyMaxHP(bool isLoadFromSaveData)
    {
        var maxHp = GetModifiedHP();
        MaxHpReact.Value = maxHp;
        if (isLoadFromSaveData)
        {
            RefreshIsTakeOffFlag();
        }
        else if (NowHp == BaseMaxHp)
        {
            ShowHp(maxHp);
            ResetTemporaryHp();
        }

        BattleCharacter.OnMaxHpChanged();
    }

    public void RefreshIsTakeOffFlag() => IsTakeOff = PinchChecker.IsPinch(MaxHp, TemporaryNowHp);

    /// <summary>Revives with a percentage of the HP and removes the statuses that do not survive death.</summary>
    public void Resurrection(float hpMult)
    {
        ShowHp(Math.Max(1, (int)(hpMult / 100 * MaxHp)));
        foreach (var effect in NowOwnEffectReact.Snapshot)
        {
            if (effect.Definition.Record.RemainDeath)
            {
                continue;
            }

            effect.SetNowTurn(-1);
            NowOwnEffectReact.Remove(effect);
        }

        ForgetReceivedEffects();
        ResetTemporaryHp();
        IsTakeOff &= IsPinch;
        FinishBlower = null;
    }

    /// <summary>Heals a share of the maximum HP in percent, even above the maximum.</summary>
    public void ForceHeal(float hpMult)
    {
        ShowHp(NowHp + (int)(hpMult / 100 * MaxHp));
        ResetTemporaryHp();
        IsTakeOff &= IsPinch;
    }

    // HP above the maximum, which a revival effect can give, is lost to damage alone.
    private int Subtract(int hp, int value) => Math.Clamp(hp - value, 0, Math.Max(hp, MaxHp));

    private int GetRest(int sustained)
    {
        var limit = int.MaxValue;
        foreach (var effect in NowOwnEffectReact.Snapshot)
        {
            if (effect.GetClass<DamageLimit>() is { } found)
            {
                limit = Math.Min(limit, found.GetLimit());
            }
        }

        return Math.Max(0, limit - sustained);
    }

    private void TakeOff()
    {
        IsTakeOff = true;
        BattleDataHolder.Instance.TakeOff(BattleCharacter);
    }

    private void ShowHp(int hp)
    {
        if (hp == NowHp)
        {
            return;
        }

        HpReact.Value = hp;
        BattleCharacter.OnHpChanged(hp);
    }

    private void ResetTemporaryHp() => TemporaryNowHp = TemporaryNowHpBeforeCalculation = NowHp;
}
