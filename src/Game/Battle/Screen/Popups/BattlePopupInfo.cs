using System.Globalization;
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>What one popup says.</summary>
public abstract record BattlePopupInfo
{
    /// <summary>The popup of an effect that has acted; null if it has none.</summary>
    public static BattlePopupInfo? Create(SkillEffectBase effect) => effect switch
    {
        _ when effect.GetClass<ChangeHp>() is { } change => new ChangeHPPopupInfo(change.AppliedValue),
        _ when effect.GetClass<Burst>() is { } burst => new ChangeHPPopupInfo(burst.GetValue()),
        _ when effect.HasClass<Cure>() => new CurePopupInfo(),
        _ when effect.GetClass<Damage>() is { } damage => new DamagePopupInfo(damage.DamageValue(), damage.GetTotalMult(true)),
        _ when effect.GetClass<Heal>() is { } heal => new HealPopupInfo(heal.GetHealValue()),
        _ when effect.HasClass<RemoveBuff>() => new RemoveBuffPopupInfo(),
        _ when effect.HasClass<SpdRateEmitDefence>() => new GeneralPopupInfo("UI_DODGE"),
        _ when effect.HasClass<Critical>() => new GeneralPopupInfo("UI_CRITICAL"),
        _ => null,
    };

    public abstract string GetText();

    protected static string Digits(long value) => value.ToString(CultureInfo.InvariantCulture);
}

/// <summary>HP that are lost or won.</summary>
/// <param name="TotalMult">How much harder the hit is than a plain one.</param>
public record NumberPopupInfo(long Number, float TotalMult = 1) : BattlePopupInfo
{
    public override string GetText() => Digits(Number);

    /// <summary>Both as one number, which looks like the harder of them.</summary>
    public NumberPopupInfo Plus(NumberPopupInfo other) => new(Number + other.Number, Math.Max(TotalMult, other.TotalMult));
}

public sealed record DamagePopupInfo(int ResultValue, float TotalMult) : NumberPopupInfo(ResultValue, TotalMult);

/// <param name="Value">Damage above 0, healing below it.</param>
public sealed record ChangeHPPopupInfo(int Value) : NumberPopupInfo(Math.Abs((long)Value));

public sealed record HealPopupInfo(int Value) : NumberPopupInfo(Value);

/// <summary>A change of the View gauge.</summary>
public sealed record ViewPopupInfo(int Value) : BattlePopupInfo
{
    public override string GetText() => Digits(Value);
}

public sealed record StatusPopupInfo(SkillEffectBase SkillEffect) : BattlePopupInfo
{
    public override string GetText() => SkillEffect.HasStatus() ? SkillEffect.GetStatusName() : "";
}

/// <summary>The name of a passive skill that has been set off.</summary>
public sealed record ExecEquipSkillPopupInfo(string SkillName) : BattlePopupInfo
{
    public override string GetText() => SkillName;
}

public record GeneralPopupInfo(string TextKey) : BattlePopupInfo
{
    public override string GetText() => GameText.Get(TextKey);
}

public sealed record CurePopupInfo() : GeneralPopupInfo("UI_DEBUFF_RELEASE");

public sealed record RemoveBuffPopupInfo() : GeneralPopupInfo("UI_BUFF_RELEASE");
