namespace Quillfen.Game.UI;

/// <summary>What an icon or a grid shows.</summary>
public enum IconType
{
    None = 0,
    Hero = 1,
    Sidekick = 2,
    Item = 3,
    Skill = 4,
}
