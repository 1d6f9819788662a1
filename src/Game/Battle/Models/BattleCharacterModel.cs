using Quillfen.Game.Spine;

namespace Quillfen.Game.Battle;

/// <summary>A combatant's model for the screen, which needs more of it than the rules do.</summary>
public static class BattleCharacterModel
{
    /// <summary>Null for a reserve that has not entered yet.</summary>
    public static SkeletonAnimationWrapper? GetSkeletonAnimationWrapper(this BattleCharacter character) =>
        character.Animation.Model as SkeletonAnimationWrapper;
}
