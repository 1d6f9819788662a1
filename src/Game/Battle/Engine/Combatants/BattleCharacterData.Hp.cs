using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

// HP in three steps: what has been announced, what the hit under way has come to, and what is shown.
public sealed partial class BattleCharacterData
{
    /// <summary>The HP after all that has been announced to the combatant.</summary>
    public int TemporaryNowHpBeforeCalculation { get; private set; }

    /// <summary>The HP that the hit under way has come to; shown when it lands.</summary>
    public int TemporaryNowHp { get; private set; }

    /// <summary>The damage taken since the active skill began.</summary>
    public int ThisActionSustainedDamage { get; private set; }

    /// <summary>The damage announced since the battle began.</summary>
    public int ThisActionSustainedDamageBeforeCalcurate { get; private set; }

    /// <summary>Who brought the HP to 0.</summary>
    public BattleCharacter? FinishBlower { get; private set; }

    /// <summary>In a pinch, and everybody has been told.</summary>
    public bool IsTakeOff { get; private set; }

    public void ResetTempDamage() => ThisActionSustainedDamage = 0;

    public bool HasDamageLimit() => NowOwnEffectReact.Has<DamageLimit>();

    /// <summary>The damage that may still come in this action. Asked only of who has a limit.</summary>
    public int GetDamageLimit() => GetRest(ThisActionSustainedDamage);

    public int GetDamageLimitBeforeCalculation() => GetRest(ThisActionSustainedDamageBeforeCalcurate);

    /// <summary>Announces damage above 0 or healing below it.</summary>
    public void ChangeBeforeCalcurateHp(int value)
    {
        if (value > 0)
        {
            ThisActionSustainedDamageBeforeCalcurate += value;
        }

        TemporaryNowHpBeforeCalculation = Math.Clamp(TemporaryNowHpBeforeCalculation - value, 0, MaxHp);
    }

    /// <summary>Deals damage above 0 or healing below it.</summary>
    public void ChangeHp(int value, BattleCharacter? invoker)
    {
        Messenger.Publish(new ChangeHpMessage(BattleCharacter, value));
        if (value > 0)
        {
            ThisActionSustainedDamage += value;
        }

        var before = TemporaryNowHp;
        TemporaryNowHp = Math.Max(0, Math.Min(before - value, MaxHp));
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

    public void ApplyTemporaryHp() => ShowHp(TemporaryNowHp);

    /// <summary>
    /// Works out the maximum HP anew. Who had all HP without battle effects has all of them with their effects too,
    /// but a battle that is taken up again leaves the HP alone.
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
    }

    public void RefreshIsTakeOffFlag() => IsTakeOff = PinchChecker.IsPinch(MaxHp, TemporaryNowHp);

    /// <summary>Back to life with a share of the HP in percent, and without what does not outlast death.</summary>
    public void Resurrection(float hpMult)
    {
        ShowHp((int)(hpMult / 100 * MaxHp));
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
        FinishBlower = null;
    }

    /// <summary>Heals a share of the maximum HP in percent, even above the maximum.</summary>
    public void ForceHeal(float hpMult)
    {
        ShowHp(NowHp + (int)(hpMult / 100 * MaxHp));
        ResetTemporaryHp();
    }

    internal void ForgetAnnouncedDamage() => ThisActionSustainedDamageBeforeCalcurate = 0;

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
