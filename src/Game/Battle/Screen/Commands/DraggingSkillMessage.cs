namespace Quillfen.Game.Battle;

/// <summary>The player has picked up a command, or let go of it. A release names neither invoker nor skill.</summary>
public sealed record DraggingSkillMessage(bool IsDragging, BattleCharacter? Invoker, bool IsWait, BattleSkill? DraggingSkill)
{
    public static readonly DraggingSkillMessage Released = new(false, null, false, null);
}
