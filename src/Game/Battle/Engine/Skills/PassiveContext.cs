namespace Quillfen.Game.Battle;

/// <summary>What a passive skill can know of the status that it answers.</summary>
public readonly record struct PassiveContext(int StatusId, bool IsActive)
{
    // As the triggers of skills write them.
    private const int FromActiveSkill = 1;
    private const int FromOtherSkill = 2;

    public JObject ToJson() => new()
    {
        ["statusId"] = StatusId,
        ["isActive"] = IsActive ? FromActiveSkill : FromOtherSkill,
    };
}
