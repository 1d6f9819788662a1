using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Gives its holder a chance to resist statuses of a type.</summary>
public abstract class ResistStatus(StatusQuestion resistance) : StatusEffect
{
    protected sealed override StatusQuestion Answers => resistance;

    protected override int? UsesLeft => Definition.Record.Turn;

    public sealed override ParameterModifyNode? CreateParameterModifyNode()
    {
        var properties = (Properties)Property;
        return new ResistStatusParameterModifyNode(
            ParameterType, EffectValueType.FixedValue, properties.ResistRate, properties.ResistStatusId);
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    public sealed class Properties
    {
        /// <summary>Added to the chance, in percent.</summary>
        [JsonProperty("value")] public int ResistRate { get; init; } = 100;

        /// <summary>The status that is resisted; 0 for all.</summary>
        [JsonProperty("statusId")] public int ResistStatusId { get; init; }
    }
}

public class ResistBuff() : ResistStatus(StatusQuestion.GoodEffectResist);

/// <summary>Resists a number of buffs instead of lasting a number of turns.</summary>
public sealed class ResistBuffExecBuffed : ResistBuff
{
    // A buff resisted since the statuses were last run.
    internal override int? Memory
    {
        get => InternalNowTurn;
        set => InternalNowTurn = value ?? InternalNowTurn;
    }

    protected override int? UsesLeft => InternalNowTurn;

    // The internal count is the number of buffs left to resist, so it must never be reset.
    public override void ResetInternalNowTurn()
    {
    }

    public override void ElapseTurn()
    {
        if (!GetPersistence())
        {
            SetNowTurn(InternalNowTurn);
        }
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.Status;
}

public sealed class ResistDebuff() : ResistStatus(StatusQuestion.BadEffectResist);

public sealed class ResistSystemEffect() : ResistStatus(StatusQuestion.SystemEffectResist);
