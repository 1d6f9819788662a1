using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>The rows of the support list, on the list of the same object.</summary>
public class BattleSupportScrollerController : Component
{
    /// <summary>The template of the rows, unless the quest names another.</summary>
    [Fill] public Template Banner { get; set; } = null!;

    public float CellSize { get; set; } = 30;

    /// <summary>The lenders shown, from top to bottom.</summary>
    public List<SupportUserData> SupportDataList { get; private set; } = [];

    /// <summary>Keeps the scroll position.</summary>
    public async Task SetData(
        List<SupportUserData> lenders, Element element, List<QuestBonusBase> bonuses, ISupportSelectorSort? sort, string bannerAddress)
    {
        if (bannerAddress != "")
        {
            Banner = await ResourceLoader.Load<Template>(bannerAddress, this);
        }

        SupportDataList = lenders;
        Object.Get<RecyclingList>()!.Show<BattleSupportBanner, SupportUserData>(
            Banner, CellSize, lenders, (row, lender) =>
                row.DrawBanner(lender, element, bonuses, IconInfo.GetInfoType(sort), sort).Forget());
    }
}
