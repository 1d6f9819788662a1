using Quillfen.Game.Powerup.SkillUpgrade;

namespace Quillfen.Game.UI;

/// <summary>All of the player's heroes, in sections by how far their skills can be raised.</summary>
public class HeaderFooterHeroSelector : Component
{
    private const int CardsInRow = 4;

    [Fill] public HeaderFooterGridScrollerController Controller { get; set; } = null!;

    public virtual void OpenHeroSelector() => SetDatas(
        SkillUpgradeSummaryFactory.CreateSkillUpgradeStatusSummary([.. UserHeroCard.GetAllDatas().Keys]));

    public void SetDatas(List<HeaderFooterCellSummary> cellSummaries)
    {
        Object.ActiveSelf = true;
        Controller.SetData(CellViewDataFactory.CreateHeaderFooterData(cellSummaries, CardsInRow));
    }
}
