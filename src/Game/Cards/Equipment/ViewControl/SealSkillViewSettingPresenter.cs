/*
 * Connects the seal toggle to the shared model and redraws the skill icons whenever the model's
 * value changes. The toggle never draws by itself; it only writes to the model, from which the
 * window's close button also reads.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.TeamEdit;

/// <summary>Switches the seal's effect on and off, and shows what the hero's skills cost then.</summary>
public sealed class SealSkillViewSettingPresenter : Component
{
    [Fill] public List<SkillIconView> SkillBlockViews { get; set; } = [];
    [Fill] public Toggle Toggle { get; set; } = null!;
    [Fill] public Text EffectText { get; set; } = null!;

    public void Initialization(SkillViewControlModel model)
    {
        Toggle.SetSilently(model.UseSealEffect.Value);
        Toggle.OnValueChangedAsObservable().Subscribe(model.SetUseSealEffect).AddTo(this);
        // Emits the current value on subscribing, so the icons are drawn without waiting for a
        // tap.
        model.UseSealEffect.Subscribe(isUsed => DrawSkills(model.Hero, isUsed)).AddTo(this);
    }

    /// <summary>
    /// The effect text follows the hero's seal level even while the toggle is off; only the icons
    /// depend on useSeal.
    /// </summary>
    private void DrawSkills(UserHeroCard hero, bool useSeal)
    {
        // Subtracted from 0 and not negated: a negated 0.0 is written "-0".
        EffectText.Value = GameText.Get("UI_SEAL_SKILL_EFFECT_DETAIL",
            0 - HeroCardSealModifier.GetSealSkillViewChangeRate(hero.SealLevel),
            HeroCardSealModifier.GetSealAddHp(hero.SealLevel, hero.Parameter.HP),
            HeroCardSealModifier.GetSealAddAttack(hero.SealLevel, hero.Parameter.Attack));
        foreach (var (index, view) in SkillBlockViews.Index())
        {
            var skill = hero.Skills.ElementAtOrDefault(index);
            view.Object.ActiveSelf = skill is not null;
            if (skill is not null)
            {
                // Level 0 stands for an unused seal and keeps the cost in its normal colour.
                view.Draw(skill, useSeal ? hero.SealLevel : 0, hero.SkillUpgradeStatus.AchievedSkillEntryIds);
            }
        }
    }
}
