/*
 * Checks what happens between the tap on a quest and the request that starts it: questions,
 * missing tickets, stamina and limits. The server's record of requests is the measure, where an
 * empty one proves that a quest was held back and WaitForStart that it went through. Records are
 * set by Start before the chapter opens, so that the list is drawn from them.
 */
using Quillfen.Game.Questselect;
using Xunit;

namespace Quillfen.Tests;

public sealed class QuestStartTests : QuestSelectTest
{
    private const string RepairPath = "/api/user/stamina/repair";

    [Fact]
    public void AQuestEndsOnItsChapterWithTheMarkAndThenReplaysForFree()
    {
        OpenChapter(206);
        Driver.Tap("Button", BannerOf(206001).Object);
        SkipStory();
        WaitForList();
        Assert.Equal(206, ShownChapter);
        Assert.True(BannerOf(206001).BeforeQuest!.ActiveSelf);
        Assert.True(BannerOf(206001).ClearIcon!.ActiveSelf);
        // Clearing the first quest unlocks the second in the same list, without reopening it.
        Assert.False(BannerOf(206002).LockImage!.ActiveSelf);

        TapAndSettle("CloseButton");
        Driver.Tap("Button", BannerOf(206001).Object);
        SkipStory();
        WaitForList();
        string[] steps = ["start", "event/progress", "end", "replay"];
        // Exactly one of each: the first run sends start, progress and end, and the second sends
        // only replay.
        Assert.All(steps, step => Assert.Single(Server.BodiesOf($"/api/quest/{step}")));
    }

    [Fact]
    public void WhileAQuestStartsATapOnTheTipShowsAnother()
    {
        OpenChapter(206);
        // Holding the answer keeps the loading screen up long enough to tap its tip.
        var held = Server.HoldNext(StartPath);
        Driver.Tap("Button", BannerOf(206001).Object);
        WaitFor(held);
        var tip = Driver.WaitFor("TipsText").Get<Text>()!;
        // Emptied first, so that the check does not depend on which tip is chosen next.
        tip.Value = "";
        Driver.Tap(tip.Object);
        Assert.NotEqual("", tip.Value);
    }

    [Fact]
    public void AClearedQuestWithStoryAndBattleAsksWhichToPlay()
    {
        OpenChapter(104);
        TapQuest(104001);
        // The tap alone must only ask; the request follows the choice.
        Assert.Empty(Server.BodiesOf(StartPath));

        Tap("BattleOnlyButton");
        WaitForStart();
        Assert.Equal(104001, Preferences.GetInt(QuestStartModel.BeforeQuestId));
    }

    [Fact]
    public void WhoHasChosenTheBattleIsNotAskedAgainAfterBuyingStamina()
    {
        Start(changes: """{ "stamina": 14 }""");
        OpenChapter(104);
        TapQuest(104001);
        TapAndSettle("BattleOnlyButton");
        // Takes the first row that can be used, as those the player cannot pay for are off.
        Driver.Tap(Driver.FindAll<HealStaminaBanner>().First(row => row.Button.Interactable).Button.Object);
        WaitForStart();
        // The window from the first question is still the only one, so buying stamina went on with
        // the choice already made.
        Assert.Single(Driver.FindAll<QuestExecuteOperationWindow>());
    }

    /// <summary>
    /// Rows one and four lack two things, to fix the order: a ticket is told before stamina, and so
    /// is an unmet condition. Row three has its ticket, so the stamina is told.
    /// </summary>
    [Theory]
    [InlineData(204001, """{ "items": { "38": 0 }, "stamina": 0 }""", "UI_QUEST_NO_TICKET")]
    [InlineData(204002, """{ "items": { "168": 0 } }""", "UI_QUEST_NO_EVENT_TICKET")]
    [InlineData(204001, """{ "items": { "38": 1 }, "stamina": 4 }""", "UI_STAMINA_RECOVER")]
    [InlineData(206005, """{ "stamina": 0 }""", "UI_CONDITION_TITLE")]
    public void TheFirstThingMissingIsTold(int questId, string changes, string title)
    {
        Start(changes: changes);
        OpenChapter(questId / 1000);
        TapQuest(questId);

        Assert.True(Driver.Sees(GameText.Get(title)));
        Assert.Empty(Server.BodiesOf(StartPath));
    }

    [Theory]
    [InlineData(0, 0, "UI_CHAPTER_USED_UP")]
    [InlineData(1, 0, "UI_QUEST_USED_UP")]
    [InlineData(1, 1, "UI_QUEST_OUT_OF_TERM")]
    public void TheChaptersLimitComesBeforeTheQuestsAndItsTerm(int chapterPlays, int questPlays, string title)
    {
        OpenChapter(205);
        var quest = QuestMaster.Find(205001)!;
        // Limits and term are changed after the list was drawn, so the tap has to judge them. With
        // 0 and 0 three reasons apply and the chapter's is told; with 1 and 0 the quest's limit;
        // with 1 and 1 only the ended term is left.
        quest.Chapter!.ExecuteLimit = new() { ExecuteLimit = chapterPlays };
        quest.ExecuteLimit = new() { ExecuteLimit = questPlays };
        quest.EndTimeString = "2020-01-01 00:00:00";
        TapQuest(quest.QuestId);

        Assert.True(Driver.Sees(GameText.Get(title)));
        // The other reasons must not open windows of their own.
        Assert.Single(Driver.FindAll<ResizableWindow>());
    }

    [Fact]
    public void StaminaEqualToTheCampaignsCostStarts()
    {
        // The campaign lowers 206002 to 4, exactly what the player has, so the comparison must
        // admit equality.
        Start(changes: """{ "stamina": 4, "chapters": { "206": 1 } }""");
        OpenChapter(206);
        Driver.Tap("Button", BannerOf(206002).Object);
        WaitForStart();
        Assert.Equal(206002, (int)Server.BodiesOf(StartPath)[0]["questId"]!);
    }

    [Fact]
    public void AStoneThatFallsShortLowersTheOtherCountsAndTheNextItemStartsTheQuest()
    {
        Start(changes: """{ "stamina": 2, "chapters": { "206": 2 }, "items": { "2": 1 } }""");
        OpenChapter(206);
        TapQuest(206003);
        Assert.True(Driver.Sees("2個で、スタミナ +20"));

        TapAndSettle("Button", Driver.RowOf<HealStaminaBanner>("きらめき"));
        Assert.Equal((1200, 0), (UserItem.Find(1).Value, UserItem.Find(2).Value));
        // The stone is spent, but the stamina still falls short, so the window stays open and
        // nothing starts.
        Assert.Empty(Server.BodiesOf(StartPath));

        // This item covers the rest, and the quest starts without another tap on its banner.
        Driver.Tap("Button", Driver.FindAll<HealStaminaBanner>().Single(row => row.ItemTitle.Value == "おにぎり").Object);
        WaitForStart();
        Assert.Equal(17, UserItem.Find(250).Value);
    }

    [Fact]
    public void RowsAreOffOnceTheStaminaSufficesAndWhenTooFewAreHeld()
    {
        Start(changes: """{ "stamina": 2, "items": { "1": 0, "2": 0, "250": 1 } }""");
        Open(WindowMessage.CreateStaminaWindowMessage(Scene, 206003, 2));
        var rows = Driver.FindAll<HealStaminaBanner>().ToList();
        // The first two rows are off because items 1 and 2 are at zero, while a single piece of
        // item 250 is enough for its row.
        Assert.Equal([false, false, true, true], rows.Select(row => row.Button.Interactable));

        TapAndSettle("Button", rows[2].Object);
        // The rows fetched before are read again: the stamina suffices now, so even those with
        // items left are switched off.
        Assert.DoesNotContain(rows, row => row.Button.Interactable);
        Assert.Single(Server.BodiesOf(RepairPath));
    }

    [Fact]
    public void ARecoveryThatIsGivenUpStartsNothingAndCanBeTriedAgain()
    {
        Start(changes: """{ "stamina": 4 }""");
        OpenChapter(204);
        TapQuest(204001);
        // Kept for both tries, so the second tap proves that the same button works again after the
        // refusal.
        var stone = Driver.FindAll<HealStaminaBanner>().First().Button.Object;

        Server.RefuseNext(RepairPath);
        Driver.Tap(stone);
        TapAndSettle("CancelButton");
        // Giving up the recovery must not let the waiting quest through.
        Assert.Empty(Server.BodiesOf(StartPath));

        Driver.Tap(stone);
        WaitForStart();
    }

    private void WaitForList()
    {
        // The banners can be there while the overlay still covers them, so both conditions are
        // needed before a tap.
        Driver.WaitUntil(() => IsShown<QuestBannerButton>() && !LoadingOverlay.IsRaised, "the quest list");
        Driver.Settle();
    }
}
