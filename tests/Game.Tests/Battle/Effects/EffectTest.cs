using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Tests.Battle;

/// <summary>Effects on their own, their parameters written as in the game's data.</summary>
public abstract class EffectTest : BattleTest
{
    /// <summary>Holds from the first combo on.</summary>
    protected const string ComboCondition = """[{"class":"MinComboTrigger","value":1}]""";

    protected static JObject Json(string parameter) => JObject.Parse(parameter);

    /// <summary>The effect as its holder carries it.</summary>
    protected static SkillEffectBase Give(
        BattleCharacter holder, SkillEffectTiming entry, BattleCharacter? invoker = null)
    {
        var template = SkillEffectBaseFactory.CreateSkillEffectBase(entry, invoker ?? holder)!.SkillEffectBase;
        var effect = template.DeepClone();
        effect.SetReceiverData(holder.Data);
        effect.InitNowTurnValue();
        holder.Data.NowOwnEffectReact.Add(effect);
        return effect;
    }

    protected SkillEffectBase Give(
        BattleCharacter holder, string name, string parameter = "{}", StatusType type = StatusType.Buff, int turn = 3,
        Action<SkillEffectJsonBase>? change = null) =>
        Give(holder, Status(name, Json(parameter), type: type, turn: turn, change: change));

    /// <summary>An effect that acts once, under a condition.</summary>
    protected SkillEffectTiming OnceIf(
        string condition, string name, string parameter, Target target = Target.Enemy) =>
        Entry(new SkillEffectJsonBase
        {
            IsTemporary = true,
            TriggerString = condition,
            Effects = [Link(name, Json(parameter))],
        }, target);

    /// <summary>Takes HP without anybody noticing.</summary>
    protected static void Wound(BattleCharacter character, int damage)
    {
        character.Data.ChangeHp(damage, null);
        character.Data.ApplyTemporaryHp();
        character.Data.SetStatus();
    }

    protected static void SetState(int combo, int view)
    {
        Battle.ComboModel.NowCombo.Value = combo;
        Battle.ViewHolder.SetView(view);
    }

    /// <summary>Conditions that hold, or that never do.</summary>
    protected static string Condition(bool holds) =>
        $"[{{\"class\":\"TurnDontExecTrigger\",\"value\":{(holds ? 99 : -1)}}}]";
}
