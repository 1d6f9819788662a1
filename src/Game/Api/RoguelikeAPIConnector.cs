/*
 * Starts, saves, ends and reloads roguelike runs and their battles through server requests.
 * Methods that bring a record pass their request and the name of the answer's entry to Read, which
 * sends it and converts the entry. The others only wait for the request to end. No state is kept
 * here, so callers supply the run and node ids each time.
 */
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Data;

/// <summary>The roguelike requests. A record is null when the server has none.</summary>
public static class RoguelikeAPIConnector
{
    public static Task<RogueData?> StartRogue(int roguelikeId) =>
        Read<RogueData>(APIServerConnector.Post("/api/unexplored/start", For(roguelikeId)), "data");

    /// <summary>
    /// ResumeBattleEvent calls this again with the same ids, so the request must stay repeatable
    /// and carry everything that identifies the battle.
    /// </summary>
    public static Task<BattleQuestEvent?> StartBattleEvent(int roguelikeId, int nodeId, RogueBattleEvent battleEvent) =>
        Read<BattleQuestEvent>(
            APIServerConnector.Post("/api/unexplored/battle/start", new()
            {
                ["unexploredId"] = roguelikeId,
                ["nodeId"] = nodeId,
                ["battleEventId"] = battleEvent.BattleEventId,
            }),
            "entity");

    /// <summary>Resumes a run that was left mid-battle: repeating the start request returns the same battle.</summary>
    public static Task<BattleQuestEvent?> ResumeBattleEvent(int roguelikeId, int nodeId, RogueBattleEvent battleEvent) =>
        StartBattleEvent(roguelikeId, nodeId, battleEvent);

    public static Task EndBattleEvent(int roguelikeId, int nodeId, int selectSkillId) =>
        APIServerConnector.Post("/api/unexplored/battle/end", new()
        {
            ["unexploredId"] = roguelikeId,
            ["nodeId"] = nodeId,
            ["selectSkillId"] = selectSkillId,
        }).Send();

    public static Task EndRogue(int roguelikeId) =>
        APIServerConnector.Post("/api/unexplored/end", For(roguelikeId)).Send();

    public static Task RetireRogue(int roguelikeId) =>
        APIServerConnector.Post("/api/unexplored/retire", For(roguelikeId)).Send();

    /// <summary>
    /// Goes through TeamAPIConnector, unlike the other requests here. The teams key holds the JSON
    /// of this one team.
    /// </summary>
    public static Task SaveTeam(UserTeam team) =>
        TeamAPIConnector.Send("/api/unexplored/team/save", new() { ["teams"] = DataJson.ToToken(team) });

    public static Task<RoguePlayHistory?> GetPlayHistory(int unexploredId) =>
        Read<RoguePlayHistory>(APIServerConnector.Get("/api/unexplored/history/get", For(unexploredId)), "history");

    public static Task<RogueSaveData?> GetSaveData(int unexploredId) =>
        Read<RogueSaveData>(APIServerConnector.Get("/api/unexplored/savedata/get", For(unexploredId)), "saveData");

    /// <summary>
    /// Arguments called roguelikeId and unexploredId end up under the same key, so id 7 is sent as
    /// unexploredId 7 either way.
    /// </summary>
    private static JObject For(int unexploredId) => new() { ["unexploredId"] = unexploredId };

    /// <summary>
    /// An entry that is not a JSON object, JSON null included, gives null and is not converted. The
    /// class constraint makes T? a reference that can hold that null.
    /// </summary>
    private static async Task<T?> Read<T>(APIServerConnector request, string key)
        where T : class =>
        (await request.Send()).Need(key) is JObject json ? DataJson.Convert<T>(json) : null;
}
