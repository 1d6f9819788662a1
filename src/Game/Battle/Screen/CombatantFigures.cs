namespace Quillfen.Game.Battle;

/// <summary>Shows a combatant's figure where the screen has its face.</summary>
public static class CombatantFigures
{
    /// <param name="isDamaged">In the damaged figure, which always wears the usual clothes.</param>
    public static Task ShowCombatant(
        this CharacterDicingImage figure, BattleCharacter character, DisplayType screen, bool isDamaged = false, string face = "")
    {
        CardPositionMaster.SetRectParameter(character, figure.Place, screen, isDamaged);
        return isDamaged
            ? figure.SetFigure(character.GetFigureBaseFilename(), face, character.DamageSkinId)
            : figure.SetFigure(character.GetFigureFilename(), face, 0);
    }
}
