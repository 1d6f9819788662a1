namespace Quillfen.Game.Cards;

/// <summary>How well a level-up went.</summary>
public enum LevelUpResultKind
{
    Normal = 1,
    Super = 2,

    /// <summary>The misspelt name is used in the data, so it must stay.</summary>
    Grate = 3,
}

public readonly record struct LevelUpResult(LevelUpResultKind ResultKind, int Exp);
