/*
 * Translates the quest requests into calls of QuestFlow and puts the step or rewards that come
 * back into the answer. A flow is built anew from the game for each request that needs one, so
 * progress has to be kept in the game and not in the flow. A run begins with Start, moves on with
 * Progress and the battle requests, and closes with End or Retire. Resume and Return let a client
 * pick up a run that is still open.
 */
namespace Quillfen.LocalServer.Endpoints;

/// <summary>The quest flow. Its steps are sent one at a time under "event".</summary>
public static class QuestEndpoints
{
    [Post("/api/quest/start")]
    public static void Start(Request request, PlayerGame game)
    {
        var flow = new QuestFlow(game);
        // Start comes before Step is read, so the answer carries the step at which the quest
        // begins.
        flow.Start(request.Int("questId"));
        request.Answer["event"] = flow.Step;
    }

    [Post("/api/quest/event/progress")]
    public static void Progress(Request request, PlayerGame game)
    {
        var flow = new QuestFlow(game);
        // The whole request is passed on, so that the flow can read further fields from it.
        flow.Progress(request.Int("questId"), request);
        request.Answer["event"] = flow.Step;
    }

    [Post("/api/quest/end")]
    public static void End(Request request, PlayerGame game) =>
        request.Answer["firstRewards"] = DataJson.ToToken(new QuestFlow(game).End(request.Int("questId")));

    /// <summary>A player who has won and gives up the next run has first rewards as well.</summary>
    [Post("/api/quest/retire")]
    public static void Retire(Request request, PlayerGame game) =>
        request.Answer["firstRewards"] = DataJson.ToToken(new QuestFlow(game).Retire(request.Int("questId")));

    /// <summary>The quest that was running when the client quit.</summary>
    [Get("/api/quest/resume")]
    public static void Resume(Request request, PlayerGame game)
    {
        var flow = new QuestFlow(game);
        // Finished runs are closed first; otherwise the client could be sent back into a quest
        // that is already over.
        flow.CloseFinished();
        request.Answer["questId"] = flow.OpenQuest;
    }

    [Post("/api/quest/return")]
    public static void Return(Request request, PlayerGame game)
    {
        var flow = new QuestFlow(game);
        // Only the open quest can be returned to: while 12 is open, a request for 13 is refused.
        // The current step is then sent again without moving on.
        if (flow.OpenQuest != request.Int("questId"))
        {
            throw Refusal.NotNow();
        }

        request.Answer["event"] = flow.Step;
    }

    /// <summary>The scenes of a cleared quest, for replay.</summary>
    [Post("/api/quest/replay")]
    public static void Replay(Request request, PlayerGame game)
    {
        var id = request.Int("questId");
        // An unknown id and a quest that isn't cleared get the same refusal. The lookup comes
        // first, so HasCleared is asked only about known quests.
        if (!request.Content.Quests.TryGetValue(id, out var quest) || !game.Quests.HasCleared(id))
        {
            throw Refusal.NotNow();
        }

        request.Answer["events"] = new JArray(quest.Events.Where(step => QuestCourse.TypeOf(step) == EventType.Adv));
    }

    [Post("/api/quest/battle/restart")]
    public static void Restart(Request request, PlayerGame game) =>
        request.Answer["event"] = new QuestFlow(game).Restart(request.Int("questId"), request.Read<BattleReport>("battleResult"));

    /// <summary>
    /// Battle number 0 is accepted. It goes to the flow with the report, which alone is all that
    /// Restart gets besides the quest id.
    /// </summary>
    [Post("/api/quest/battle/next")]
    public static void NextBattle(Request request, PlayerGame game) =>
        request.Answer["event"] = new QuestFlow(game).ContinueSeries(
            request.Int("questId"), request.Int("nowBattleNo", min: 0), request.Read<BattleReport>("battleResult"));

    /// <summary>A paid continue after a defeat.</summary>
    [Post("/api/quest/battle/continue")]
    public static void Continue(Request request, PlayerGame game) => new QuestFlow(game).Continue();

    [Get("/api/quest/scoreAttack/get")]
    public static void ScoreAttacks(Request request, PlayerGame game) =>
        request.Answer["scoreAttack"] = new ScoreAttack(game).DescribeSchedule();
}
