/*
 * Shows a hero's current fans and a preview of the total after spending pieces. SetBaseStatus
 * stores the starting count, on which each later DrawPredictFanNumber call builds.
 */
namespace Quillfen.Game.Powerup;

/// <summary>A hero's fans now, beside those that the chosen pieces would bring.</summary>
public sealed class BaseViewUpPresenter : Component
{
    private int _beforeFanNumber;

    [Fill] public CharacterDicingImage Character { get; set; } = null!;
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public Text BeforeFanNumberText { get; set; } = null!;
    [Fill] public Text PredictFanNumber { get; set; } = null!;
    [Fill] public Gauge FanGauge { get; set; } = null!;
    [Fill] public Text FansLeft { get; set; } = null!;

    public Task DrawCharacter(UserHeroCard hero) => Character.ShowForGrowth(hero);

    public void SetBaseStatus(UserHeroCard hero)
    {
        _beforeFanNumber = hero.Fan;
        HeroName.Value = hero.Name;
        BeforeFanNumberText.SetNumber(hero.Fan);
        DrawPredictFanNumber(0);
    }

    /// <summary>
    /// Adds to the stored count, not to the last preview: from 300, calls with 50 and then 80 show
    /// 350 and then 380.
    /// </summary>
    public void DrawPredictFanNumber(int addedFans)
    {
        var fans = _beforeFanNumber + addedFans;
        PredictFanNumber.SetNumber(fans);
        PredictFanNumber.Color = StatusView.ColorOf(addedFans > 0);
        // The cast avoids integer division, which would keep the gauge at 0 until the maximum.
        FanGauge.Value = (float)fans / CardMaster.MaxFan;
        FansLeft.Value = fans < CardMaster.MaxFan ? GameText.Get("UI_FANS_LEFT", CardMaster.MaxFan - fans) : GameText.Get("UI_FANS_FULL");
    }
}
