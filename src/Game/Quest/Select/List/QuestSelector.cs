namespace Quillfen.Game.Questselect;

/// <summary>The quests of a chapter, the heaviest first; of equal ones, the latest in the table.</summary>
public sealed class QuestSelector : QuestSelectorBase
{
    private ChapterMaster? _chapter;

    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public float CellSize { get; set; }

    public IReadOnlyList<QuestMaster> Quests { get; private set; } = [];

    public override void Initialization(ChapterMaster chapter)
    {
        var position = MathF.Floor(List.ScrollPosition);
        (_chapter, Quests) = (chapter, FindQuests(chapter));
        List.Show<QuestBannerButton, QuestMaster>(Row, CellSize, Quests, (row, quest) => row.Draw(quest));
        List.ScrollPosition = position <= List.ScrollSize ? position : 0;
    }

    /// <summary>A tap on a quest that has ended meanwhile is refused, and behind that notice it leaves the list.</summary>
    public override void OnEnableAction()
    {
        if (_chapter is { } chapter && !FindQuests(chapter).SequenceEqual(Quests))
        {
            Initialization(chapter);
        }
    }

    public override void BringIntoView(int questId)
    {
        var index = Quests.Index().FirstOrDefault(quest => quest.Item.QuestId == questId).Index;
        if (List.StartOf(index) + CellSize > List.ScrollPosition + List.Place.Extent.Y)
        {
            List.ScrollTo(index, align: 0.5f);
        }
    }

    private static List<QuestMaster> FindQuests(ChapterMaster chapter) =>
        [.. Enumerable.Reverse(chapter.GetPlayableQuests()).OrderByDescending(quest => quest.SortWeight)];
}
