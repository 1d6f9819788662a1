using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Gives its holder a chance to resist buffs.</summary>
public class RegistBuff : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.GoodEffectResist;

    protected virtual int TurnsLeft => Definition.Record.Turn;

    public override void GetStatus(StatusQuery query)
    {
        if (Parameter || TurnsLeft > 0 || GetPersistence()) base.GetStatus(query);
    }

    public override ParameterModifyNode? CreateParameterModifyNode()
    {
        var properties = (Properties)Property;
        return new ResistStatusParameterModifyNode(
            ParameterType, EffectValueType.FixedValue, properties.RegistRate, properties.RegistStatusId);
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    public sealed class Properties
    {
        /// <summary>Added to the chance, in percent.</summary>
        [JsonProperty("value")] public int RegistRate { get; init; } = 100;

        /// <summary>The status that is resisted; 0 for all.</summary>
        [JsonProperty("statusId")] public int RegistStatusId { get; init; }
    }
}

/// <summary>Resists a number of buffs instead of lasting a number of turns.</summary>
public sealed class RegistBuffExecBuffed : RegistBuff
{
    protected override int TurnsLeft => InternalNowTurn;

    // The internal count is the number of buffs left, so it must never start anew.
    public override void ResetInternalNowTurn()
    {
    }

    public override void ElapseTurn()
    {
        if (!GetPersistence()) SetNowTurn(InternalNowTurn);
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.Status;
}
