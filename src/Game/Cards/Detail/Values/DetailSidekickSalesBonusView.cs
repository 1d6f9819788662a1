/*
 * Looks a sidekick up by id and shows its rarity, its base bonus and, where there is one, an
 * additional bonus. The texts come from the calculator and are set at once; only the icon is left
 * to the returned task.
 */
using Quillfen.Game.Sales;

namespace Quillfen.Game.Character.Detail;

/// <summary>What a sidekick brings to sales jobs: its bonus on all of them and, for some sidekicks, a further one.</summary>
public sealed class DetailSidekickSalesBonusView : Component
{
    private readonly SidekickSalesBonusCalculator _bonuses = new();

    [Fill] public Stars RankIcon { get; set; } = null!;
    [Fill] public Text SkillTitle { get; set; } = null!;
    [Fill] public Text RarityBonus { get; set; } = null!;
    [Fill] public SceneObject AddArea { get; set; } = null!;
    [Fill] public Image AddSalesIcon { get; set; } = null!;
    [Fill] public Text AddSkillTitle { get; set; } = null!;
    [Fill] public Text SalesBonus { get; set; } = null!;

    public Task Draw(int sidekickId)
    {
        if (SidekickMaster.Find(sidekickId) is not { } master)
        {
            // An unknown id leaves the view as it was and counts as done.
            return Task.CompletedTask;
        }

        RankIcon.Count = master.Rarity;
        SkillTitle.Value = _bonuses.GetBaseBonus(sidekickId) is { } usual ? GameText.Get(usual.GetSkillTitleTextKey(), master.Rarity) : "";
        RarityBonus.Value = _bonuses.GetRankBonusText(sidekickId);

        var additional = _bonuses.GetAdditionalBonus(sidekickId);
        // The texts below are set even when the area is hidden, so nothing stays from an earlier
        // sidekick.
        AddArea.ActiveSelf = additional is not null;
        AddSkillTitle.Value = additional is null ? "" : GameText.Get(additional.GetSkillTitleTextKey());
        SalesBonus.Value = _bonuses.GetOtherBonusText(sidekickId);

        // The first bonus that names an icon wins; if none does, the image is hidden.
        var icon = master.SalesBonus.Bonuses.Find(bonus => bonus.IconResourceName.Length > 0)?.IconResourceName;
        AddSalesIcon.Object.ActiveSelf = icon is not null;
        return icon is null ? Task.CompletedTask : UniUtility.SetFigure(AddSalesIcon, icon, this);
    }
}
