/*
 * Passes the quest requests on to QuestRoad and announces the step where the road then stands. The
 * road is created from the game for each request that needs it, so nothing may be kept in its
 * object for the next one. Start opens a quest, Progress and the battle requests lead through it,
 * and End or Retire leaves it. Replay reads the quest's content instead and doesn't touch the
 * road.
 */
namespace Quillfen.LocalServer.Endpoints;

/// <summary>The road of a quest. Its steps are announced one at a time under "event".</summary>
public static class Quests
{
    [Post("/api/quest/start")]
    public static void Start(Request request, PlayerGame game)
    {
        var road = new QuestRoad(game);
        road.Start(request.Int("questId"));
        request.Answer["event"] = road.Step;
    }

    [Post("/api/quest/event/progress")]
    public static void Progress(Request request, PlayerGame game)
    {
        var road = new QuestRoad(game);
        // The road moves first and Step is read afterwards; in the other order the client would be
        // sent the step it has just reported.
        road.Progress(request.Int("questId"), request);
        request.Answer["event"] = road.Step;
    }

    /// <summary>
    /// Adds nothing to the answer itself; the call is made for what it does to the game.
    /// </summary>
    [Post("/api/quest/end")]
    public static void End(Request request, PlayerGame game) => new QuestRoad(game).End(request.Int("questId"));

    [Post("/api/quest/retire")]
    public static void Retire(Request request, PlayerGame game) => new QuestRoad(game).Retire(request.Int("questId"));

    /// <summary>The quest that the player was in when the game ended.</summary>
    [Get("/api/quest/resume")]
    public static void Resume(Request request, PlayerGame game)
    {
        var road = new QuestRoad(game);
        // Has to precede OpenQuest, so that a quest already finished isn't offered for resuming.
        road.CloseFinished();
        request.Answer["questId"] = road.OpenQuest;
    }

    [Post("/api/quest/return")]
    public static void Return(Request request, PlayerGame game)
    {
        var road = new QuestRoad(game);
        // The client must name the quest that is open. With 5 open, 6 is refused, and 5 gets its
        // present step once more, with no progress made.
        if (road.OpenQuest != request.Int("questId"))
        {
            throw Refusal.NotNow();
        }

        request.Answer["event"] = road.Step;
    }

    /// <summary>The scenes of a cleared quest, to be seen once more.</summary>
    [Post("/api/quest/replay")]
    public static void Replay(Request request, PlayerGame game)
    {
        var id = request.Int("questId");
        // Both halves must hold: the content knows the quest, and this player has cleared it.
        if (!request.Content.Quests.TryGetValue(id, out var quest) || !game.Quests.HasCleared(id))
        {
            throw Refusal.NotNow();
        }

        // Only story steps are kept, in the quest's order; a quest without them gives an empty
        // array. A step must have an "eventType", since the cast throws when it is missing.
        request.Answer["events"] = new JArray(quest.Events.Where(step => (int)step["eventType"]! == (int)EventType.Adv));
    }

    [Post("/api/quest/battle/restart")]
    public static void Restart(Request request, PlayerGame game) =>
        request.Answer["event"] = new QuestRoad(game).Restart(request.Int("questId"), request.Read<BattleReport>("battleResult"));

    /// <summary>
    /// The next battle of a series is asked for with the report of the last one, and comes back as
    /// an "event" like any other step.
    /// </summary>
    [Post("/api/quest/battle/next")]
    public static void NextBattle(Request request, PlayerGame game) =>
        request.Answer["event"] = new QuestRoad(game).ContinueSeries(request.Int("questId"), request.Read<BattleReport>("battleResult"));

    /// <summary>The beaten heroes stand up again, for a price.</summary>
    [Post("/api/quest/battle/continue")]
    public static void Continue(Request request, PlayerGame game) => new QuestRoad(game).Continue();

    [Get("/api/quest/scoreAttack/get")]
    public static void ScoreAttacks(Request request, PlayerGame game) => request.Answer["scoreAttack"] = new ScoreAttack(game).DescribeSchedule();
}
