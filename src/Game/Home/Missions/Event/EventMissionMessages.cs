namespace Quillfen.Game.Mission.EventMission;

public sealed record EventMissionTabSelectMessage(int GroupId);

/// <summary>A mission was received from its row.</summary>
public sealed record EventMissionProgressMessage;
