using Quillfen.Game.Character;

namespace Quillfen.Game.TeamEdit;

/// <summary>The head of the View settings: the hero with its seal level and fans.</summary>
public sealed class SkillViewHeroPresenter : Component
{
    [Fill] public HeroIconObject HeroIconObject { get; set; } = null!;
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public Text SealLv { get; set; } = null!;
    [Fill] public Text FanValue { get; set; } = null!;

    public void Draw(UserHeroCard hero)
    {
        // The screen below a popup stays active and would take the tap for one on its own icons.
        HeroIconObject.SetTapEnable(false);
        HeroIconObject.CreateIcon(hero);
        HeroIconObject.DrawDetail(IconInfoType.View, hero);
        HeroName.Value = hero.Name;
        SealLv.Value = $"{hero.SealLevel}/{SealExpMaster.MaxLevel}";
        FanValue.Value = $"{hero.Fan:N0}/{CardMaster.MaxFan:N0}";
    }
}
