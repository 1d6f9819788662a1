namespace Quillfen.Game.Mission;

/// <summary>A reward with the mission that it was granted for.</summary>
public sealed class MissionReward : Reward
{
    public int MissionId { get; set; }
}
