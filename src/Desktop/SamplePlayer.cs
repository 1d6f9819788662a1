/*
 * Fills the game's master tables from the packed content and deploys a made-up player as if a
 * server had sent the records. Load does the work in order: tables first, then the player, as
 * Records picks its cards and items from those tables. The chosen heroes and sidekicks serve both
 * the player's collection and the teams, so a team names only cards that the player owns.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quillfen.Game;
using Quillfen.Game.Data;
using Quillfen.SceneManagement;

namespace Quillfen.Desktop;

/// <summary>The packed tables and somebody who owns a little of everything, for looking at screens without a server.</summary>
internal static class SamplePlayer
{
    /// <summary>
    /// The last place of a team is the support's, which leaves four for the player's own heroes.
    /// </summary>
    private const int Places = 5, ItemsOfEach = 24;

    /// <summary>Does without what is not packed yet.</summary>
    public static async Task Load(string content)
    {
        await GameStart.Prepare();
        var tables = Path.Combine(content, "delivery", "datas", "master");
        if (!Directory.Exists(tables))
        {
            // The game is prepared by now, but there are neither tables nor a player.
            return;
        }

        // Takes the folder whose name sorts last as text, so "10" would come before "9". There
        // must be at least one, as Last throws on an empty list.
        MasterDataLoader.DeployFolder(Directory.GetDirectories(tables).Order().Last());
        UserInformationPopup.PopupURL = DomainInformationHolder.GameResourceUrl + "/pages/news.html";
        UserDataAutoLoader.DeployUserData(new JObject { [UserDataAutoLoader.LoginUsers] = Records() });
    }

    private static JObject Records()
    {
        // The character at index i gets its card number i modulo its count of cards, by ascending
        // id: at index 6, one with four cards gets the third. Levels below follow 1 + index * 7 %
        // 40, so they run 1, 8, 15 and so on, reach 36 at index 5, wrap to 3 at index 6 and stay
        // within 1 to 40.
        var heroes = OneOfEach(CardMaster.GetAllValues().GroupBy(card => card.StockId));
        var sidekicks = OneOfEach(SidekickMaster.GetAllValues().GroupBy(card => card.StockId));
        return new JObject
        {
            ["profile"] = new JObject
            {
                ["playerId"] = 204815377,
                ["playerName"] = "ほのか",
                ["bodyTypeId"] = 2,
                ["voiceTypeId"] = 1,
                ["genderId"] = 2,
                ["activeTeamId"] = 1,
                ["userRank"] = 42,
                ["userTotalExp"] = 12000,
                ["totalLoginDays"] = 30,
            },
            ["stamina"] = new JObject { ["overValue"] = 0, ["repairAt"] = "" },
            ["cards"] = ByKey(heroes.Select((card, index) => (card.CardId, new JObject
            {
                ["heroCardId"] = card.CardId,
                ["playerId"] = 204815377,
                ["level"] = 1 + (index * 7 % 40),
                ["visualType"] = 1,
                ["getAt"] = "2026-04-01 10:00:00",
            }))),
            ["sidekicks"] = ByKey(sidekicks.Select(card => (card.CardId, new JObject
            {
                ["sidekickCardId"] = card.CardId,
                ["playerId"] = 204815377,
                ["visualType"] = 1,
                ["getAt"] = "2026-04-01 10:00:00",
            }))),
            ["items"] = ByKey(ItemMaster.GetAllValues().Select(item =>
                (item.ItemId, new JObject { ["itemId"] = item.ItemId, ["value"] = ItemsOfEach }))),
            ["teams"] = ByKey(Enumerable.Range(1, 3).Select(team => (team, Team(team, heroes, sidekicks)))),
        };
    }

    /// <summary>Somewhere on the way up, so that every rank and level can be seen.</summary>
    private static List<T> OneOfEach<T>(IEnumerable<IGrouping<int, T>> characters)
        where T : ICard =>
        characters.Select((ranks, index) => ranks.OrderBy(card => card.CardId).ElementAt(index % ranks.Count())).ToList();

    /// <summary>
    /// Heroes are taken from index place + id * 4, so team 1 uses 5 to 8, team 2 uses 9 to 12 and
    /// team 3 uses 13 to 16, and no hero is in two teams. Sidekicks 1 to 4 are the same in every
    /// team. Where the list is too short, the id is 0, as in the support's place.
    /// </summary>
    private static JObject Team(int id, List<CardMaster> heroes, List<SidekickMaster> sidekicks) => new()
    {
        ["teamId"] = id,
        ["teamName"] = $"{id}の一座",
        ["supportPosition"] = Places,
        ["positions"] = new JArray(Enumerable.Range(1, Places).Select(place => new JObject
        {
            ["positionId"] = place,
            ["positionType"] = (int)(place == Places ? PositionType.Support : PositionType.UserFree),
            ["heroCardId"] = place == Places ? 0 : heroes.ElementAtOrDefault(place + (id * 4))?.CardId ?? 0,
            ["sidekickCardId"] = place == Places ? 0 : sidekicks.ElementAtOrDefault(place)?.CardId ?? 0,
            ["equipmentSkillIds"] = new JArray(),
            ["useFanValue"] = TeamPositionInfoBase.OwnFanValue,
            ["useSealSkillEffect"] = true,
        })),
    };

    /// <summary>
    /// Keys must be unique, as a JObject throws on a second property of the same name.
    /// </summary>
    private static JObject ByKey(IEnumerable<(int Key, JObject Record)> records) => new(
        records.Select(record => new JProperty(record.Key.ToString(CultureInfo.InvariantCulture), record.Record)));
}
