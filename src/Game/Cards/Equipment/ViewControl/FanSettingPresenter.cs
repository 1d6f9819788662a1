/*
 * Ties the slider and its two step buttons to the fan count in the shared model. Changes run one
 * way, from slider to model to texts, so the texts show what the model holds.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>Chooses how many of a hero's fans add to its View.</summary>
public sealed class FanSettingPresenter : Component
{
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public LongTapIntervalButton PlusSliderButton { get; set; } = null!;
    [Fill] public LongTapIntervalButton MinusSliderButton { get; set; } = null!;
    [Fill] public Text PlusValue { get; set; } = null!;
    [Fill] public Text TotalValue { get; set; } = null!;

    public void Initialization(SkillViewControlModel model)
    {
        Slider.Max = model.Hero.Fan;
        Slider.SetSilently(model.UseFan.Value);
        Slider.OnValueChangedAsObservable().Subscribe(value => model.SetUseFan((int)value)).AddTo(this);
        PlusSliderButton.Steps(Slider, 1).AddTo(this);
        MinusSliderButton.Steps(Slider, -1).AddTo(this);
        // Subscribing delivers the current value at once, which gives the first drawing.
        model.UseFan.Subscribe(fans => Draw(model.Hero, fans)).AddTo(this);
    }

    private void Draw(UserHeroCard hero, int fans)
    {
        PlusValue.Value = $"{fans:N0}/{hero.Fan:N0}";
        // With an AddView of 1,200 and 300 chosen fans this shows 1500.
        TotalValue.SetNumber(hero.Parameter.AddView + fans);
    }
}
