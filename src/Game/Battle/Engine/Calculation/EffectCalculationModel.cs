namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Formulas that several effects share. All are in single precision and in this order of steps.</summary>
public static class EffectCalculationModel
{
    private const float MinDamageMult = 1;
    private const float MaxDamageMult = 2;
    private const float FullView = 10000;
    private const float SpeedStep = 5;

    // A speed advantage is capped at this value.
    private const int MaxLead = 100;

    public static float CalcViewDamageMult(float mult) =>
        ClampDamageMult(BattleDataHolder.Instance.GetNowView() / FullView * mult / 100 + 1);

    /// <summary>From the lowest value at an empty gauge to the highest one at <paramref name="maxView"/>.</summary>
    public static float CalcViewDamageMult(int maxView, float maxMult, float minMult) =>
        Lerp(BattleDataHolder.Instance.GetNowView(), 0, maxView, minMult, maxMult);

    /// <summary>
    /// From the lowest value at <paramref name="minView"/> to the highest one at <paramref name="maxView"/>.
    /// </summary>
    public static float CalcViewDefenceMult(int maxView, int minView, float maxMult, float minMult)
    {
        var view = BattleDataHolder.Instance.GetNowView();
        return view < minView ? minMult : Lerp(view, minView, maxView, minMult, maxMult);
    }

    public static float SpdDeferenceDamageMult(float baseMult, int invokerSpd, int receiverSpd) =>
        ClampDamageMult(Math.Abs(invokerSpd - receiverSpd) / SpeedStep * baseMult / 100 + 1);

    public static float ComboDamageMult(float baseMult, int combo) => ClampDamageMult(combo * baseMult / 100 + 1);

    public static float StatusNumDamageMult(BattleCharacter target, bool isGoodStatus, float baseMult) =>
        ClampDamageMult(CalcStatus(target, isGoodStatus ? StatusType.Buff : StatusType.DeBuff) * baseMult / 100 + 1);

    /// <summary>The damage multiplier that grows with the combatant's remaining HP, or with its missing HP.</summary>
    public static float HealthDamageMult(BattleCharacterData combatant, bool isFullerStronger)
    {
        // Avoids dividing by zero when the maximum HP is 0.
        var maxHp = (float)Math.Max(1, combatant.MaxHp);
        return ClampDamageMult(isFullerStronger
            ? (combatant.NowHp + maxHp) / maxHp
            : (maxHp - combatant.NowHp) / maxHp + 1);
    }

    /// <summary>Counts the target's non-persistent statuses of a type.</summary>
    public static int CalcStatus(BattleCharacter target, StatusType statusType) =>
        target.Data.NowOwnEffectReact.Snapshot.Count(status =>
            status.GetStatusType() == statusType && !status.GetPersistence());

    /// <summary>Damage of a share of the maximum HP.</summary>
    public static int RateDamage(BattleCharacter target, float rate) =>
        MathUtility.FloorToIntWithTolerance(rate / 100 * target.Data.MaxHp);

    /// <summary>Healing of a share of the maximum HP. Rate and result are below 0.</summary>
    public static int RateHeal(BattleCharacter target, float rate) =>
        -target.Data.GetHealValue(-RateDamage(target, rate));

    /// <summary>A share of the View that the combatant gains per skill.</summary>
    public static int RateView(BattleCharacter invoker, float mult) =>
        MathUtility.FloorToIntWithTolerance(mult / 100 * invoker.Data.GetModifiedView());

    /// <summary>The last View gauge change that was not a cost, times the current combo multiplier.</summary>
    public static int GetChangedView()
    {
        var battle = BattleDataHolder.Instance;
        return (int)((battle.ViewHolder.NewestReceiveMessage?.ChangeValue ?? 0) * battle.GetComboMult());
    }

    /// <summary>Interpolates between two values by HP: the highest at full HP, or at 0 HP.</summary>
    public static float HealthMult(
        BattleCharacterData combatant, bool isFullerStronger, float minMult, float maxMult) =>
        isFullerStronger
            ? Lerp(combatant.HpRatio, minMult, maxMult)
            : Lerp(combatant.HpRatio, maxMult, minMult);

    /// <summary>Rolls a chance that grows with the speed advantage.</summary>
    public static bool IsLucky(float ratePerPoint, int lead) =>
        BattleChance.PercentCalculation((int)MathF.Floor(ratePerPoint * Math.Clamp(lead, 0, MaxLead)));

    /// <summary>Clamped linear interpolation; the highest value when the range is empty or ends at 0.</summary>
    public static float Lerp(int now, int from, int to, float lowest, float highest)
    {
        if (to == 0 || to == from)
        {
            return highest;
        }

        return Lerp(Math.Clamp((float)(Math.Min(now, to) - from) / (to - from), 0, 1), lowest, highest);
    }

    private static float Lerp(float share, float from, float to) => (to - from) * share + from;

    private static float ClampDamageMult(float mult) => Math.Clamp(mult, MinDamageMult, MaxDamageMult);
}
