using Quillfen.Game.Data.Playable.Condition;

namespace Quillfen.Game.Questselect.Condition;

/// <summary>The conditions of a quest, grouped by kind, with a mark on what the player has met already.</summary>
public sealed class QuestConditionNoticeWindow : ResizableWindow
{
    [Fill] public SceneObject GroupArea { get; set; } = null!;
    [Fill] public Template QuestClearIndicator { get; set; } = null!;
    [Fill] public Template CardIndicator { get; set; } = null!;

    /// <summary>Shown when the quest fails on a condition of a kind that is not listed.</summary>
    [Fill] public SceneObject NoGroup { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var conditions = QuestStartModel.QuestOf(message.Read<int>("questId")).Conditions;
        if (GroupOf<QuestClear>(conditions) is [_, ..] quests)
        {
            QuestClearIndicator.Create<QuestClearIndicator>(GroupArea).Initialization(quests);
        }

        AddCards<HavingStockCard>(conditions, "UI_CONDITION_CHARACTER", group => CardsOfStocks([.. group.SelectMany(one => one.StockIds)]));
        AddCards<HavingHeroCard>(conditions, "UI_CONDITION_HERO", group => group.Select(one => CardMaster.Find(one.HeroCardId)));
        AddCards<IsLimitBreakCard>(conditions, "UI_CONDITION_LIMIT_BREAK", group => group.Select(one => CardMaster.Find(one.HeroCardId)));
        NoGroup.ActiveSelf = conditions.NeedNoticeConditions.Count == 0;
        OpenWindowAction().Forget();
    }

    /// <summary>All conditions of a kind, provided that one of them is meant to be shown.</summary>
    private static List<T> GroupOf<T>(ExecuteConditions conditions) where T : ExecuteConditionBase
    {
        var group = conditions.Conditions.OfType<T>().ToList();
        return group.Exists(condition => condition.IsBannerDisplay) ? group : [];
    }

    private void AddCards<T>(ExecuteConditions conditions, string titleKey, Func<List<T>, IEnumerable<ICard?>> findCards)
        where T : ExecuteConditionBase
    {
        if (GroupOf<T>(conditions) is [_, ..] group)
        {
            CardIndicator.Create<CardConditionIndicator>(GroupArea)
                .Draw(titleKey, findCards(group).OfType<ICard>(), isMet: group.Exists(condition => condition.CheckPlayable()));
        }
    }

    private static IEnumerable<ICard?> CardsOfStocks(List<int> stockIds) =>
    [
        .. stockIds.Select(id => CardMaster.GetAllDatas().Values.Where(card => card.StockId == id).MinBy(card => card.CardId)),
        .. stockIds.Select(id => SidekickMaster.GetAllDatas().Values.Where(card => card.StockId == id).MinBy(card => card.CardId)),
    ];
}
