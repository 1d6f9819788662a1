using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Tests;

/// <summary>The team step of a running quest, used by taps.</summary>
public abstract class PreparationTest : TeamScreenTest
{
    protected const string TeamScene = "Main_QuestTeamselect", Progress = "/api/quest/event/progress";
    protected const int WithNpcs = 220001;
    protected const string Friend = "みかん箱", Npc = "岬の灯台守";

    private protected PreparationTest()
    {
    }

    protected List<SupportUserData> Lenders => Host.Scenes.FindFirst<BattleSupportScrollerController>()!.SupportDataList;

    protected void Prepare(int questId)
    {
        Open(TeamScene, new JObject { ["questId"] = questId });
        Window = Host.Scenes.FindFirst<BattleTeamSceneStarter>()!.TeamEditWindow;
    }

    protected void Borrow(string lender) => Press(Driver.RowOf<BattleSupportBanner>(lender));

    /// <summary>Starts the battle, which the server must accept, and returns the team as it was reported.</summary>
    protected JToken StartBattle()
    {
        Tap("BattleButton");
        Driver.WaitUntil(() => Host.Scenes.Find("Main_QuestBattle") is not null && Host.Scenes.Find(TeamScene) is null, "the battle");
        return Server.BodiesOf(Progress).Last()["team"]!;
    }
}
