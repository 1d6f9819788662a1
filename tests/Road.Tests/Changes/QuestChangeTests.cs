/*
 * Plays one quest from the home through act, story, supports, team and battle and back to the act.
 * Watch checks the pictures of each change, and GoOn ends a change once the new scene is there.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.Support;
using Xunit;

namespace Quillfen.Tests;

public sealed class QuestChangeTests : QuestSelectTest
{
    private const int Quest = 104004;

    [Fact]
    public void AQuestFlowsFromItsListIntoTheBattleAndBack()
    {
        Driver.Patience = 150;
        Start(changes: """{ "chapters": { "104": 3 } }""");
        StartHome();
        Driver.Watch("the quests", () => TapAndSettle("クエスト"));
        Driver.Watch("the act", () => TapAndSettle("MainQuestButton"));
        Driver.Watch("the story", () => GoOn("Button", "Main_QuestAdv"));
        Driver.Watch("the supports", () => GoOn("SkipButton", "Main_QuestTeamselect"));
        Driver.Watch("the team", () => TapAndSettle(Driver.FindAll<BattleSupportBanner>().First().Object));
        // The battle has to end without input, and the larger patience above gives it time to do
        // so.
        BattleMode.Instance.SetAutoMode(true);
        Driver.Watch("the battle", () => GoOn("BattleButton", "Main_QuestBattle"));
        Driver.WaitFor("HomeButton");
        Driver.Seconds(2);
        Driver.Watch("the act again", () => GoOn("HomeButton", "Main_Menu"));
    }

    /// <summary>Returns when nothing is left of the old screen: a story and a battle begin to move at once.</summary>
    private void GoOn(string button, string scene)
    {
        // "Button" is too common a name to search for, so it is taken from the quest's own banner.
        Driver.Tap(button == "Button" ? BannerOf(Quest).Object.FindChild(button)! : Driver.WaitFor(button));
        Driver.WaitUntil(() => Host.Scenes.Find(scene) is not null && !Driver.FindAll<StillPicture>().Any(), scene);
    }
}
