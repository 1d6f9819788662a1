namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Which statuses are removed or copied.</summary>
public sealed class StatusChoiceProperties
{
    /// <summary>A status id, whatever its type; none for all statuses of the effect's own type.</summary>
    [JsonProperty("target")] public int? StatusId { get; init; }

    /// <summary>How many at most; the oldest come first.</summary>
    [JsonProperty("value")] public int Number { get; init; }

    /// <summary>Whether persistent statuses and those that cannot be dispelled are included.</summary>
    [JsonProperty("isForce")] public bool IsForce { get; init; }
}

/// <summary>Removes statuses of a type from the target.</summary>
public abstract class StatusRemoval(StatusType type) : ImmediateEffect
{
    protected sealed override void Act(BattleCharacterData receiver)
    {
        var choice = (StatusChoiceProperties)Property;
        receiver.AddStatusRemove(choice.Number, type, choice.StatusId, choice.IsForce);
    }
}

public sealed class RemoveBuff() : StatusRemoval(StatusType.Buff);

public sealed class Cure() : StatusRemoval(StatusType.DeBuff);

public sealed class RemoveSystemEffect() : StatusRemoval(StatusType.SystemEffect);

/// <summary>Copies statuses from one combatant to another, keeping their remaining turns.</summary>
public abstract class StatusCopy : ImmediateEffect
{
    protected void Copy(BattleCharacterData from, BattleCharacterData to, StatusType type, bool isActive)
    {
        var choice = (StatusChoiceProperties)Property;
        foreach (var status in from.GetStatus(type, choice.Number, choice.IsForce, choice.StatusId))
        {
            var copy = status.DeepClone();
            copy.SetReceiverData(to);
            to.ProcessTemporaryAddStatus(copy, isActive);
        }
    }
}

/// <summary>Copies the target's buffs to the sender.</summary>
public sealed class CopyBuff : StatusCopy
{
    protected override void Act(BattleCharacterData receiver)
    {
        if (Invoker is { } invoker)
        {
            Copy(receiver, invoker.Data, StatusType.Buff, isActive: true);
        }
    }
}

/// <summary>Copies the sender's debuffs to the target.</summary>
public sealed class CopyDeBuff : StatusCopy
{
    protected override void Act(BattleCharacterData receiver)
    {
        if (Invoker is { } invoker)
        {
            Copy(invoker.Data, receiver, StatusType.DeBuff, isActive: false);
        }
    }
}
