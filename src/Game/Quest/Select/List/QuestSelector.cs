namespace Quillfen.Game.Questselect;

/// <summary>The quests of a chapter, the heaviest first; of equal ones, the latest in the table.</summary>
public sealed class QuestSelector : QuestSelectorBase
{
    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public float CellSize { get; set; }

    public IReadOnlyList<QuestMaster> Quests { get; private set; } = [];

    public override void Initialization(ChapterMaster chapter)
    {
        var position = MathF.Floor(List.ScrollPosition);
        Quests = [.. Enumerable.Reverse(chapter.GetPlayableQuests()).OrderByDescending(quest => quest.SortWeight)];
        List.Show<QuestBannerButton, QuestMaster>(Row, CellSize, Quests, (row, quest) => row.Draw(quest));
        List.ScrollPosition = position <= List.ScrollSize ? position : 0;
    }
}
