using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Puts a notice mark on the way to the skill trees while a hero's unlock quest waits.</summary>
public sealed class SkillUpgradeCheckerComponent : Component, ICheckerHandler
{
    public bool ExistNotice() => SkillUpgradeChecker.ExistUpgradeChecker();
}
