namespace Quillfen.Game.Data;

/// <summary>The skill-upgrade progress of one hero card.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SkillUpgradeStatus
{
    /// <summary>The current step; 0 before the first upgrade.</summary>
    [JsonProperty("skillUpgrade")]
    public int SkillUpgrade { get; set; }

    [JsonProperty("achievedSkillEntryIds")]
    public List<int> AchievedSkillEntryIds { get; set; } = [];

    /// <summary>The slots opened, used or not.</summary>
    [JsonProperty("openedNum")]
    public int OpenedNum { get; set; }

    [JsonProperty("unusedNum")]
    public int UnusedNum { get; set; }

    public int GetUseNum() => OpenedNum - UnusedNum;
}

public enum SkillUpgradeState
{
    NotImplemented = 0,
    CanBeUpgrade = 1,
    Upgraded = 2,
}
