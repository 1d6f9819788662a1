using Quillfen.Game.Battle;

namespace Quillfen.DevTools;

/// <summary>
/// Stands in for a player who taps any usable skill. Automatic play would show little of a hero: it uses only the
/// normal attack, unless the equipment says otherwise.
/// </summary>
public static class RandomPlayer
{
    /// <summary>Draws from the battle's own chance, so that a seed repeats the choices too.</summary>
    public static BattleCommand? Choose(BattleCharacter hero)
    {
        var skills = hero.Skill.Skills;
        var usable = skills.FindAll(skill => skill.IsActive && skill.IsUsable(hero));
        return BattleChance.GetRandom(usable) is { } chosen
            && DecideSkillTarget.CreateRandomTarget(hero, chosen, isInAuto: false) is { } target
                ? new BattleCommand(skills.IndexOf(chosen), target.BattleId)
                : null;
    }
}
