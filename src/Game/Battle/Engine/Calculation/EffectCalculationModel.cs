namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Formulas that several effects share. All are in single precision and in this order of steps.</summary>
public static class EffectCalculationModel
{
    private const float MinDamageMult = 1;
    private const float MaxDamageMult = 2;
    private const float FullView = 10000;
    private const float SpeedStep = 5;

    // A lead beyond this makes no difference.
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

    /// <summary>The strength by HP: of the fuller the combatant is, or of the more it lacks.</summary>
    public static float HealthDamageMult(BattleCharacterData combatant, bool isFullerStronger)
    {
        // Without any maximum there is nothing left of it.
        var maxHp = (float)Math.Max(1, combatant.MaxHp);
        return ClampDamageMult(isFullerStronger
            ? (combatant.NowHp + maxHp) / maxHp
            : (maxHp - combatant.NowHp) / maxHp + 1);
    }

    /// <summary>The passing statuses of a type.</summary>
    public static int CalcStatus(BattleCharacter target, StatusType statusType) =>
        target.Data.NowOwnEffectReact.Snapshot.Count(status =>
            status.GetStatusType() == statusType && !status.GetPersistence());

    /// <summary>Damage of a share of the maximum HP.</summary>
    public static int RateDamage(BattleCharacter target, float rate) =>
        MathUtility.FloorToIntWithTolerance(rate / 100 * target.Data.MaxHp);

    /// <summary>Healing of a share of the maximum HP. Rate and result are below 0.</summary>
    public static int RateHeal(BattleCharacter target, float rate) =>
        -target.Data.GetHealValue(-RateDamage(target, rate));

    /// <summary>A share of the View that the combatant brings.</summary>
    public static int RateView(BattleCharacter invoker, float mult) =>
        MathUtility.FloorToIntWithTolerance(mult / 100 * invoker.Data.GetModifiedView());

    /// <summary>The last change of the View gauge that was no cost, as the combo multiplies it now.</summary>
    public static int GetChangedView()
    {
        var battle = BattleDataHolder.Instance;
        return (int)((battle.ViewHolder.NewestReceiveMessage?.ChangeValue ?? 0) * battle.GetComboMult());
    }

    /// <summary>Between two values by HP: the highest at full HP, or at none.</summary>
    public static float HealthMult(
        BattleCharacterData combatant, bool isFullerStronger, float minMult, float maxMult) =>
        isFullerStronger
            ? Lerp(combatant.HpRatio, minMult, maxMult)
            : Lerp(combatant.HpRatio, maxMult, minMult);

    /// <summary>Draws a chance that grows with a lead in speed.</summary>
    public static bool IsLucky(float ratePerPoint, int lead) =>
        BattleChance.PercentCalculation((int)MathF.Floor(ratePerPoint * Math.Clamp(lead, 0, MaxLead)));

    /// <summary>A value on the way from the lowest to the highest; without a way the highest.</summary>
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
