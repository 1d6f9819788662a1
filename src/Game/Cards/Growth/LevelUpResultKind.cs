namespace Quillfen.Game.Cards;

/// <summary>How well a level-up went.</summary>
public enum LevelUpResultKind
{
    Normal = 1,
    Super = 2,

    /// <summary>The name travels in data as it is.</summary>
    Grate = 3,
}
