namespace Quillfen.Game.Data;

/// <summary>Whose card it is.</summary>
public enum CardOwnerType
{
    NPC = 0,
    Friend = 1,
    Support = 2,
    User = 3,
}
