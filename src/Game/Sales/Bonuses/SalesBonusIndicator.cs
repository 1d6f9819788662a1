/*
 * Draws a SalesBonusGroup as a row of pips and a percentage. Initialization stores the group,
 * creates the pips and draws them for an empty team; ProgressIndicator then redraws the same pips
 * for each team it is given. It reads Bonus, so Initialization must come first, and only once,
 * since a further run would append a second set of pips.
 */
using Quillfen.Game.UI;
using SkiaSharp;

namespace Quillfen.Game.Sales.Bonus;

/// <summary>One bonus of a job: its name, a pip for each hero that can count, and the rate reached.</summary>
public sealed class SalesBonusIndicator : Component
{
    private const float ThresholdScale = 1.2f;
    private const float StepScale = 0.8f;

    [Fill] public Template IndicatorObject { get; set; } = null!;
    [Fill] public SceneObject IndicatorArea { get; set; } = null!;
    [Fill] public Text BonusDescription { get; set; } = null!;
    [Fill] public Text BonusValue { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public SKColor OnUpwardRateColor { get; set; }
    [Fill] public SKColor OnNormalRateColor { get; set; }

    public SalesBonusGroup Bonus { get; private set; } = null!;

    /// <summary>The pips; the first stands for one hero.</summary>
    public List<ProgressStatusIndicator> Indicator { get; } = [];

    /// <summary>Completes when the icon has loaded; everything else is drawn at once.</summary>
    public Task Initialization(SalesBonusGroup group)
    {
        Bonus = group;
        BonusDescription.Value = group.GetDescription();
        InitializeIndicator();
        ProgressIndicator([]);
        return UniUtility.SetFigure(Icon, group.GetIconAddress(), this);
    }

    public void ProgressIndicator(List<UserHeroCard> heroes)
    {
        var reached = Bonus.GetValue(heroes);
        foreach (var (index, pip) in Indicator.Index())
        {
            // The index starts at 0, while the first pip stands for one hero.
            DrawPip(pip, index + 1, reached.Count);
        }

        BonusValue.Value = FormattableString.Invariant($"+{reached.UpwardRate}%");
        // A rate of 0 keeps the normal colour; 1 already takes the upward one.
        BonusValue.Color = reached.UpwardRate < 1 ? OnNormalRateColor : OnUpwardRateColor;
    }

    private void InitializeIndicator()
    {
        for (var count = 1; count <= Bonus.MaxCount; count++)
        {
            var pip = IndicatorObject.Create<ProgressStatusIndicator>(IndicatorArea);
            // Size marks the thresholds from the start, whatever the team has reached.
            pip.Place.Scale = new Vector2(Bonus.IsThreshold(count) ? ThresholdScale : StepScale);
            Indicator.Add(pip);
        }
    }

    /// <summary>
    /// With thresholds at 3 and 5 and a count of 3, pips 1 and 2 are in progress, 3 is complete,
    /// and 4 and 5 stay initial.
    /// </summary>
    private void DrawPip(ProgressStatusIndicator pip, int count, int nowCount)
    {
        if (count > nowCount)
        {
            pip.InInitialize();
        }
        else if (Bonus.IsThreshold(count))
        {
            pip.InComplete();
        }
        else
        {
            pip.InProgress();
        }
    }
}
