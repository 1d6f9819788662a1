using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>A list of the player's sidekicks.</summary>
public class SidekickCardSelector : CardSelector
{
    public SidekickCardSelector() => IconType = IconType.Sidekick;

    public SidekickSelectorOption? Option { get; protected set; }

    public override void OpenSidekickSelector(
        Dictionary<FilterKind, ISelectorFilter> filters, List<QuestBonusRewardBase>? bonuses, SidekickSelectorOption? option)
    {
        Option = option;
        base.OpenSidekickSelector(filters, bonuses, option);
    }

    /// <summary>Applies the reply of a filter or sort window, if the message is one, and redraws.</summary>
    /// <param name="createSort">Binds an order to the screen's hero or sales job; by default it has neither.</param>
    public virtual void RedrawSidekickCardSelector(WindowMessage? reply, Func<int, ISelectorSort?>? createSort = null)
    {
        if (reply is not null && reply.Has("rarity"))
        {
            ApplyFilters(reply);
        }
        else if (reply is not null && reply.Has("sortType"))
        {
            var type = reply.Read<int>("sortType");
            ChangeSort(createSort is null ? SidekickSortFactory.CreateSort(type) : createSort(type));
        }

        Redraw(IconType.Sidekick);
    }

    private void ApplyFilters(WindowMessage reply)
    {
        AddFilter(new SidekickRankFilter(reply.Read<List<int>>("rarity")));
        ApplyEventFilter(reply, bonuses => new SidekickEventItemFilter(bonuses));
        if (reply.Has("skill"))
        {
            List<int> bothTypes = [(int)SkillFilter.SidekickSkillType.Sidekick, (int)SkillFilter.SidekickSkillType.Equip];
            AddFilter(new SidekickSkillFilter(reply.Read<List<int>>("skill"), reply.Read("skillType", bothTypes)));
        }
    }
}
