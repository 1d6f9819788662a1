/*
 * Plays a quest by sending the requests the game would send. Play starts the quest and hands the
 * answer to Finish, which reports one step after another until no further one comes, and then ends
 * the quest. Report picks the body by the kind of step, with ChooseTeam and ReportBattle filling
 * in a team or a won battle from the step and the player's own records. Tests that need to stop
 * halfway call these parts directly.
 */
using System.Security.Cryptography;
using System.Text;

namespace Quillfen.Tests;

/// <summary>Plays quests as the game does, and wins every battle.</summary>
internal static class QuestPlayer
{
    private const int TeamEdit = 1, Battle = 3;

    /// <summary>Plays a quest to its end and returns the steps it had.</summary>
    public static async Task<List<JObject>> Play(this Caller player, int questId) =>
        await player.Finish(questId, await player.Post("/api/quest/start", new { questId }));

    /// <param name="answer">That to the quest's start.</param>
    /// <inheritdoc cref="Play"/>
    public static async Task<List<JObject>> Finish(this Caller player, int questId, JObject answer)
    {
        var steps = new List<JObject>();
        // Ends when the answer has no event or a JSON null there, as neither is a JObject.
        while (answer["event"] is JObject step)
        {
            steps.Add(step);
            answer = await player.Report(questId, step);
        }

        await player.Post("/api/quest/end", new { questId });
        return steps;
    }

    /// <summary>
    /// Type 1 is answered with a team, type 3 with a battle result, and any other with the quest's
    /// id alone.
    /// </summary>
    public static Task<JObject> Report(this Caller player, int questId, JObject step) =>
        player.Post("/api/quest/event/progress", (int)step["eventType"]! switch
        {
            TeamEdit => new { questId, team = player.ChooseTeam(step) },
            Battle => new { questId, battleResult = player.ReportBattle(step) },
            _ => new { questId },
        });

    /// <summary>The active team, or where the quest has rules the heroes that these ask for.</summary>
    public static JObject ChooseTeam(this Caller player, JObject step)
    {
        var team = JObject.Parse("""
            { "teamType": 0, "teamId": 1, "supportPosition": 5, "supportPlayerId": 0, "supportGroupId": 1, "supportPositionId": 0, "supportType": 3,
              "supportCardId": 0, "positions": null, "boostItems": [], "questEffects": [], "supportLevelLimit": 0, "isFixSupportLevel": false }
            """);
        // Only the first rule is looked at. Where the quest sets the cards itself, the positions
        // are sent as an empty object, not as null.
        if ((string?)step["constraints"]?.FirstOrDefault()?["class"] == "SystemCardFixed")
        {
            (team["teamType"], team["positions"]) = (1, new JObject());
            return team;
        }

        if (step["constraints"]?.FirstOrDefault()?["heroCardStockIds"] is not JArray stocks)
        {
            return team;
        }

        // A card's id without its last digit is compared with the first stock asked for: card 1013
        // belongs to stock 101. First throws if the player has no such hero.
        var card = player.Records["cards"]!.Children<JProperty>().First(one => int.Parse(one.Name) / 10 == (int)stocks[0]).Name;
        team["teamType"] = 1;
        team["positions"] = new JObject
        {
            ["1"] = new JObject
            {
                ["hero"] = new JObject
                {
                    ["cardOwnerType"] = 3,
                    ["cardId"] = int.Parse(card)
                },
                ["sidekick"] = null
            }
        };
        return team;
    }

    /// <summary>
    /// The default values report a win; a caller can report a defeat or another total damage, and
    /// the token is worked out to match.
    /// </summary>
    public static JObject ReportBattle(this Caller player, JObject battle, bool isWin = true, int damage = 1234)
    {
        var counters = new[]
        {
            "maxOneCharacterAttackDamage", "maxOneCharacterDefencedDamage", "maxAttackDamage", "maxDefencedDamage", "totalAttackDamage",
            "totalDefenceDamage", "clearTurn", "maxGetView", "maxStoreView", "totalStoreView", "totalUseView", "totalEnemyUseView",
            "maxComboCount",
        };
        var values = counters.Select(name => name == "totalAttackDamage" ? damage : 1).ToList();
        // The token is the MD5 hash of all values in the order of counters, each followed by "&",
        // and then the player's id: "1&1&1&1&1234&1&" and so on. Reordering the counters or
        // changing a value after this point would make the token disagree with the statistics.
        var text = string.Concat(values.Select(value => $"{value}&")) + player.Id;
        return new JObject
        {
            ["isWin"] = isWin,
            ["teams"] = new JArray(),
            ["enemies"] = new JArray(),
            ["statistics"] = new JObject(counters.Zip(values, (name, value) => new JProperty(name, value))),
            ["token"] = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text))),
            ["startAt"] = battle["startAt"],
        };
    }
}
