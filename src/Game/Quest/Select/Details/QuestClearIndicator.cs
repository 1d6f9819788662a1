using Quillfen.Game.Data.Playable.Condition;

namespace Quillfen.Game.Questselect.Condition;

/// <summary>The quests that must be cleared first; each banner carries its own cleared mark.</summary>
public sealed class QuestClearIndicator : Component
{
    [Fill] public Template QuestConditionBanner { get; set; } = null!;

    public void Initialization(IEnumerable<QuestClear> conditions)
    {
        var quests = conditions.Where(condition => condition.IsBannerDisplay).Select(condition => QuestMaster.Find(condition.QuestId));
        foreach (var quest in quests.OfType<QuestMaster>())
        {
            QuestConditionBanner.Create<QuestBannerView>(Object).DrawBanner(quest, chapterTitleCombine: true);
        }
    }
}
