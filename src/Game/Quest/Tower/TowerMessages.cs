namespace Quillfen.Game.Questselect;

/// <summary>The tower has come to rest on a floor.</summary>
public sealed record SnapEndMessage(QuestMaster Master);

/// <summary>The tower has left the floor that it rested on.</summary>
public sealed record TowerSelectStartMessage;
