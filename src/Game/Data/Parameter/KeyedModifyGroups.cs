namespace Quillfen.Game.Data.Parameter;

/// <summary>Changes the probability of a skill.</summary>
public class SkillProbParameterModifyGroup : ParameterModifyGroup
{
    /// <summary>Unlike elsewhere, fixed amounts are scaled too and persistent percentages multiply.</summary>
    public new int Modify(int prob, int skillId)
    {
        var terms = GetTerms(skillId);
        var sum = prob + terms.TemporaryFixed + terms.PersistenceFixed;
        return MathUtility.FloorToIntWithTolerance(terms.PersistenceProduct * (terms.TemporaryMultiple * sum));
    }

    protected override bool IsTarget(ParameterModifyNode node, int key) =>
        node is SkillProbParameterModifyNode skill && (skill.SkillId == 0 || skill.SkillId == key);
}

/// <summary>Changes the View cost of a skill.</summary>
public class SkillNeedViewParameterModifyGroup : ParameterModifyGroup
{
    /// <summary>A cost of 0 is never modified.</summary>
    public int GetModifiedView(int baseView, int skillId) => baseView == 0 ? 0 : Modify(baseView, skillId);

    protected override bool IsTarget(ParameterModifyNode node, int key) =>
        node is SkillNeedViewParameterModifyNode skill && (skill.SkillId == 0 || skill.SkillId == key);
}

/// <summary>The resistance against a status, made of fixed amounts alone.</summary>
public class ResistStatusParameterModifyGroup : ParameterModifyGroup
{
    public override int Modify(int statusId)
    {
        var terms = GetTerms(statusId);
        return terms.TemporaryFixed + terms.PersistenceFixed;
    }

    /// <summary>The temporary percentages multiplied, as a factor. It is no part of the resistance.</summary>
    public float CalcTemporaryResistMultipleValue(int statusId) => GetTerms(statusId).TemporaryMultiple;

    /// <summary>The persistent percentages added up, as a factor. It is no part of the resistance.</summary>
    public float CalcPersistenceResistMultipleValue(int statusId) => GetTerms(statusId).PersistenceMultiple;

    protected override bool IsTarget(ParameterModifyNode node, int key) =>
        node is ResistStatusParameterModifyNode status && (status.StatusId == 0 || status.StatusId == key);
}

/// <summary>Changes the duration of the statuses that a combatant applies.</summary>
public class InvokerExecSkillExtensionParameterModifyGroup : ParameterModifyGroup
{
    /// <summary>The turns of a status; unchanged for an unknown one.</summary>
    public int GetModifiedTurn(int turn, int statusId) =>
        StatusMaster.Find(statusId) is { } status ? Modify(turn, (int)status.StatusType) : turn;

    protected override bool IsTarget(ParameterModifyNode node, int key) =>
        node is InvokerExecSkillExtensionParameterModifyNode extension && (int)extension.StatusType == key;
}
