using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>
/// The common interface of all cards: master rows, the player's own cards, support cards and enemies.
/// Lists hold null for an id without a row, so that positions match the ids.
/// </summary>
public interface ICard : IResourceable, IFigurable, IIconable, ISpineable, IVoiceable
{
    int CardId { get; }

    string Name { get; }

    Element Element { get; }

    CardParameter Parameter { get; }

    int Rarity { get; }

    IReadOnlyList<TagMaster?> Tags { get; }

    IReadOnlyList<SkillMaster?> Skills { get; }

    int LimitBreakCount { get; }

    int GetHp();

    int GetAtk();

    int GetAgility();

    int GetView();

    IReadOnlyList<SkillMaster?> GetSkills();

    /// <summary>Null outside the levels that the card can reach.</summary>
    CardParameter? GetParameterByLevel(int level);
}

public interface IResourceable
{
    /// <summary>The base name from which the addresses of the character's images and voices are built.</summary>
    string ResourceName { get; }
}

public interface IFigurable
{
    string GetFigureFilename();
}

public interface IIconable
{
    string GetIconFilename();
}

public interface ISpineable
{
    string GetSpineFilename();
}

public interface IVoiceable
{
    /// <summary>Null for a card without a voice.</summary>
    string? GetVoiceFilename(VoiceKind kind);
}
