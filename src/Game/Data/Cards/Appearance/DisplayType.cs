namespace Quillfen.Game.Data;

/// <summary>The screen on which a figure stands.</summary>
public enum DisplayType
{
    None = 0,
    Home = 1,
    Shop = 2,
    PowerUp = 3,
    BattleStatus = 4,
    BattleResult = 5,
    CharacterDetail = 6,
    EventPortal = 7,
}
