/*
 * Numbers the kinds of quests, quest groups and chapters. ChapterType uses single bits so that
 * values can be combined: Event with ScoreAttack is 1 + 8 = 9.
 */
namespace Quillfen.Game.Data;

public enum QuestType
{
    None = 0,
    Main = 1,
    Free = 2,
    Day = 3,
    Special = 4,
    EventMain = 5,
    EventFree = 6,
    EventSpecial = 7,
    EventScoreAttack = 8,
}

public enum QuestGroupType
{
    None = 0,
    Main = 1,
    Event = 2,
    Breed = 3,
    Special = 4,
    PastEvent = 5,
    RegularScoreAttack = 6,
    EventScoreAttack = 7,
    EventHighDifficulty = 8,
}

[Flags]
public enum ChapterType
{
    None = 0,
    Event = 1,
    Daily = 2,
    PastEvent = 4,
    ScoreAttack = 8,
}
