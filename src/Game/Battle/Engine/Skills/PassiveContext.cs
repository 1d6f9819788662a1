namespace Quillfen.Game.Battle;

/// <summary>The data that a passive gets about the status that triggered it.</summary>
public readonly record struct PassiveContext(int StatusId, bool IsActive)
{
    // The values of "isActive" in skill triggers.
    private const int FromActiveSkill = 1;
    private const int FromOtherSkill = 2;

    public JObject ToJson() => new()
    {
        ["statusId"] = StatusId,
        ["isActive"] = IsActive ? FromActiveSkill : FromOtherSkill,
    };
}
