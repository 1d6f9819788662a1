using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

// The combatant's statuses: adding, running, expiry and removal.
public sealed partial class BattleCharacterData
{
    /// <summary>Runs the effects of a timing and removes the expired ones.</summary>
    public void ExecStatusEffect(EffectTiming timing)
    {
        foreach (var effect in NowOwnEffectReact.GetConcerned(timing))
        {
            effect.ExecSkillEffect(timing, this);
        }

        RemoveExpired();
    }

    public bool ExistStatus(int statusId)
    {
        foreach (var effect in NowOwnEffectReact.Snapshot)
        {
            if (effect.StatusId == statusId)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// The oldest statuses of a type, or of an id whatever the type. Forcing includes those that are otherwise protected.
    /// </summary>
    public List<SkillEffectBase> GetStatus(StatusType type, int num, bool isForce, int? statusId)
    {
        if (type == StatusType.None)
        {
            return [];
        }

        return
        [
            .. NowOwnEffectReact.Snapshot
                .Where(effect => statusId is { } id ? effect.StatusId == id : effect.GetStatusType() == type)
                .Where(effect => isForce || (effect.Definition.Record.CanDispel && !effect.GetPersistence()))
                .Take(num),
        ];
    }

    /// <summary>
    /// How much the agility would change with a status, which may give way to a held one or take its place. What luck decides
    /// is taken as a success.
    /// </summary>
    public int PreviewAgiChange(SkillEffectBase aimed)
    {
        if (GetResistRate(aimed) >= 100)
        {
            return 0;
        }

        var status = aimed.DeepClone();
        status.InitNowTurnValue();
        if (DuplicateCheck(status) || FindSame(status) is not { } held)
        {
            return status.GetChangeAgi();
        }

        return status.CanOverrideEffect(held) ? status.GetChangeAgi() - held.GetChangeAgi() : 0;
    }

    /// <summary>Lengthens statuses of a type; with a number below 1 all of them.</summary>
    public void StatusTurnExtension(StatusType statusType, int value, int statusNum, bool isRandom)
    {
        var statuses = Array.FindAll(NowOwnEffectReact.Snapshot, effect => effect.GetStatusType() == statusType);
        if (statusNum >= 1 && isRandom)
        {
            BattleChance.Shuffle(statuses);
        }

        foreach (var status in statusNum >= 1 ? statuses.Take(statusNum) : statuses)
        {
            status.ExtensionTurn(value);
        }
    }

    /// <summary>Runs a status's StatusRemove timing and removes it; does nothing if it is already gone.</summary>
    public void RemoveEffect(SkillEffectBase effect)
    {
        if (!NowOwnEffectReact.Contains(effect))
        {
            return;
        }

        Log.Info("{0}:{1} is Removed", Name, effect.ClassName);
        effect.SetNowTurn(-1);
        effect.ExecSkillEffect(EffectTiming.StatusRemove, this);
        NowOwnEffectReact.Remove(effect);
    }

    private void SetStatus(List<SkillEffectBase> statuses)
    {
        if (statuses.Count > 0)
        {
            foreach (var status in DuplicateProcess(statuses))
            {
                NowOwnEffectReact.Add(status);
            }
        }

        ExecStatusEffect(EffectTiming.Status);
    }

    /// <summary>
    /// Filters duplicates: only one instance of a status stays unless it stacks. The newest is checked first.
    /// </summary>
    private List<SkillEffectBase> DuplicateProcess(List<SkillEffectBase> statuses)
    {
        var accepted = new List<SkillEffectBase>();
        for (var index = statuses.Count - 1; index >= 0; index--)
        {
            var status = statuses[index];
            if (DuplicateCheck(status) || Override(status, accepted))
            {
                accepted.Add(status);
            }
        }

        return accepted;
    }

    private bool DuplicateCheck(SkillEffectBase status)
    {
        var record = status.Definition.Record;
        if (record.CanDuplicateForce)
        {
            return true;
        }

        return record.CanDuplicate
            && (status.GetStatusType() == StatusType.SystemEffect || !GetCannotStatusDuplicate());
    }

    private SkillEffectBase? FindSame(SkillEffectBase status) =>
        Array.Find(NowOwnEffectReact.Snapshot, other => other.StatusId == status.StatusId);

    private bool Override(SkillEffectBase status, List<SkillEffectBase> accepted)
    {
        if (FindSame(status) is { } live)
        {
            if (!status.CanOverrideEffect(live))
            {
                return false;
            }

            RemoveEffect(live);
        }

        if (accepted.Find(other => other.StatusId == status.StatusId) is { } newcomer)
        {
            if (!status.CanOverrideEffect(newcomer))
            {
                return false;
            }

            accepted.Remove(newcomer);
        }

        return true;
    }

    // Removing an effect can remove others, so the list is searched again.
    private void RemoveExpired()
    {
        var effects = NowOwnEffectReact.Snapshot;
        for (var index = effects.Length - 1; index >= 0; index--)
        {
            var effect = effects[index];
            if (effect.NowTurnValue >= 1 || effect.GetPersistence() || !NowOwnEffectReact.Contains(effect))
            {
                continue;
            }

            effect.ExecSkillEffect(EffectTiming.StatusRemove, this);
            Log.Info("{0}:{1} is Removed From Turn", Name, effect.ClassName);
            NowOwnEffectReact.Remove(effect);
        }
    }

    private void Remove(StatusRemoval removal)
    {
        var statuses = GetStatus(removal.StatusType, removal.Value, removal.IsForce, removal.StatusId);
        if (statuses.Count == 0)
        {
            return;
        }

        var text = removal switch
        {
            { StatusId: not null } => null,
            { StatusType: StatusType.Buff } => "UI_BUFF_RELEASE",
            { StatusType: StatusType.DeBuff } => "UI_DEBUFF_RELEASE",
            _ => null,
        };
        if (text != null)
        {
            BattleDataHolder.Instance.Popups?.SetGeneralPopup(this, text);
        }

        foreach (var status in statuses)
        {
            RemoveEffect(status);
        }
    }

    private sealed record StatusRemoval(int Value, StatusType StatusType, int? StatusId, bool IsForce);
}
