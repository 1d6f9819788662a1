/*
 * Takes a run with one win from the map through team, hero list, battle and result back to the
 * map. Each Watch fails if a picture on the way is neither the old screen, the new one nor a
 * mixture.
 */
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class ExpeditionChangeTests : MapTest
{
    [Fact]
    public void TheMapFlowsIntoItsBattleAndBack()
    {
        StartWithRun(wins: 1);
        OpenMap();
        TapNode(Nodes(NodeStatus.CanAchieve)[0]);
        Driver.Watch("the team", () => TapAndSettle("OKButton"));
        Driver.Watch("its heroes", () => TapAndSettle("HeroButton"));
        Driver.Watch("the team again", () => TapAndSettle("backbutton"));
        Driver.Watch("the battle", () =>
        {
            Tap("BattleButton");
            // Watch takes its last picture as the new screen, so the still picture must be gone
            // first.
            Driver.WaitUntil(() => Host.Scenes.Find("Main_QuestBattle") is not null && !Driver.FindAll<StillPicture>().Any(), "the battle");
        });
        Decide(isWin: true);
        var won = PlayTo<RoguelikeBattleResultWindow>().RogueSkillIconObjects[0].SkillId;
        Tap("HomeButton");
        PlayTo<RogueSkillSelectWindow>();
        // The skill won is chosen by its name.
        Tap(SkillMaster.Find(won)!.Name);
        Driver.Watch("the map", () =>
        {
            Tap("EndButton");
            WaitForMap();
        });
    }
}
