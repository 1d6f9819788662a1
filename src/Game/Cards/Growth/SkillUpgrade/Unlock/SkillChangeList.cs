using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The skills that a hero's next unlock step replaces, each before and after.</summary>
public sealed class SkillChangeList : Component
{
    [Fill] public Template ChangeView { get; set; } = null!;

    public void Draw(UserHeroCard card) =>
        card.GetNextSkillUpgradeStep()?.ChangeSkills.ForEach(change => ChangeView.Create<SkillChangeView>(Object).DrawSkills(change, card));
}
