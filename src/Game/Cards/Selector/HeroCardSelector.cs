using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A list of the player's heroes.</summary>
public class HeroCardSelector : CardSelector
{
    // The usual filter window has no toggles for the first rarity, so nobody could switch that filter off.
    public HeroCardSelector() => (IconType, RemoveFilterKind) = (IconType.Hero, [FilterKind.HeroBaseRarityFilter]);

    public HeroSelectorOption? Option { get; protected set; }

    public override void OpenHeroSelector(
        Dictionary<FilterKind, ISelectorFilter> filters, List<QuestBonusRewardBase>? bonuses, HeroSelectorOption? option)
    {
        Option = option;
        base.OpenHeroSelector(filters, bonuses, option);
    }

    /// <summary>Applies the reply of a filter or sort window, if the message is one, and redraws.</summary>
    /// <param name="option">For a new order; by default the one that the list was opened with.</param>
    public void RedrawHeroCardSelector(WindowMessage? reply, HeroSelectorOption? option = null)
    {
        if (reply is not null && HeroFilterReply.IsOne(reply))
        {
            ApplyFilters(reply);
        }
        else if (reply is not null && reply.Has("sortType"))
        {
            ChangeSort(HeroSortFactory.CreateSort(reply.Read<int>("sortType"), option ?? Option));
        }

        Redraw(IconType.Hero);
    }

    public override void SetDatas()
    {
        (Controller as HeroCardGridScrollerController)?.Option = Option;
        base.SetDatas();
    }

    protected override ISelectorSort? LoadSort() => SortSaveData.LoadSort(IconType, HeroCardDefaultSort, SidekickCardDefaultSort, Option);

    private void ApplyFilters(WindowMessage reply)
    {
        HeroFilterReply.ReadFilters(reply).ForEach(AddFilter);
        ApplyEventFilter(reply, bonuses => new HeroEventItemFilter(bonuses));
    }
}
