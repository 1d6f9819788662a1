namespace Quillfen.Game.Battle;

public static class TargetExtension
{
    /// <summary>Whether the player aims such a skill at the target area rather than at one icon.</summary>
    public static bool IsWholeSide(this Target kind) => kind is Target.TeamAll or Target.EnemyAll or Target.TeamAllWithoutOwn;
}
