using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>What surrounds a chapter's list: its background, the items that its quests cost, its term and its limit.</summary>
public sealed class QuestSelectChapterInfoView : Component
{
    [Fill] public QuestSelectOverIndicatorAreaView OverIndicator { get; set; } = null!;

    /// <summary>Draws the regular score attack, whose term is that of its schedule.</summary>
    [Fill(Optional = true)] public QuestSelectOverIndicatorAreaView? RegularScoreAttackOverIndicatorAreaView { get; set; }
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public UserItemView UserItemView { get; set; } = null!;

    public Task DrawInfoView(ChapterMaster chapter)
    {
        var scheduled = chapter.GroupType == QuestGroupType.RegularScoreAttack ? RegularScoreAttackOverIndicatorAreaView : null;
        (scheduled ?? OverIndicator).Draw(chapter);
        return Task.WhenAll(
            UniUtility.SetFigure(BackGround, chapter.BackgroundResourceName, this),
            UserItemView.Draw(chapter.GetPlayableQuests().SelectMany(quest => quest.Conditions.GetNeedItemIds()).Distinct()));
    }
}
