using System.Reflection;
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Checks;

/// <summary>The classes of the game that tables may name.</summary>
public static class GameClasses
{
    private static readonly Assembly Game = typeof(CardMaster).Assembly;

    // Tables spell some effects, conditions and cut-ins otherwise than their classes.
    private static readonly HashSet<string> Records =
    [
        .. Game.GetTypes().Select(type => type.Name), .. EffectClasses.Names, .. ConditionBaseConverter.Names,
        .. BattlePlayableProcessorFactory.SkillClasses,
    ];

    /// <summary>What tables name: effects, conditions, steps of quests and the like.</summary>
    public static bool HasRecord(string name) => Records.Contains(name);
}
