/*
 * Puts together the addresses that stand in no table as a whole, from the rows of EventMaster and
 * the characters of ShopMaster. Each is paired with the token it came from, so that a missing
 * picture can be reported where its name is written. ContentCheck joins these pairs to the
 * addresses found in the tables and looks them up among the assets.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Game.Event;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>The pictures, sounds, screens and scenes whose names the game puts together from parts of a row.</summary>
internal static class ComposedAddresses
{
    public static IEnumerable<KeyValuePair<string, SourcePlace>> Find(GameData data) =>
    [
        .. data.Rows("EventMaster").SelectMany(OfEvent),
        .. data.Tables["ShopMaster"]["characters"]!.SelectMany(OfShopkeeper),
    ];

    private static IEnumerable<KeyValuePair<string, SourcePlace>> OfEvent(JObject row)
    {
        // An event without baseResourceName still yields addresses, with the row itself as the
        // place to report.
        var banner = row["baseResourceName"] ?? row;
        yield return new($"ui_banner_event_{banner}", banner);
        yield return new($"ui_banner_event_questbanner_{banner}", banner);
        foreach (var view in row.SelectTokens("$..characterViews[*]"))
        {
            yield return new(view.ToObject<PortalCharacterViewEntity>()!.GetFigureAddress(), view["resourceName"] ?? view);
        }

        foreach (var (name, prefix) in new[] { ("tutorialKey", "EventTutorial_"), ("startScenarioLabel", ScenarioBooks.Prefix) })
        {
            // SelectToken searches at any depth and throws on a second match, so a row may hold
            // each name only once.
            if (row.SelectToken("$.." + name) is { } key && $"{key}" != "")
            {
                yield return new(prefix + key, key);
            }
        }
    }

    private static IEnumerable<KeyValuePair<string, SourcePlace>> OfShopkeeper(JToken written)
    {
        // ToObject makes a new object, so clearing FaceId below leaves the table as written.
        var keeper = written.ToObject<ShopCharacter>()!;
        foreach (var pose in keeper.Settings)
        {
            pose.FaceId = ""; // Faces lie in the figure's own file.
            yield return new(pose.GetFigureFilename(keeper.ResourceName), written);
            yield return new(pose.GetVoiceFilename(keeper.ResourceName), written);
        }
    }
}
