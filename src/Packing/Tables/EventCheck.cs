/*
 * Registers, for each row of EventMaster, the addresses that are put together from its values: two
 * banners, the figures of its greeters, and its tutorial and first scenario. Nothing is returned;
 * the needs go to the table set, with the place of the value that names them.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Event;

namespace Quillfen.Packing.Tables;

/// <summary>Names where an event leads and nothing is. What other tables have too, the other checks find.</summary>
internal sealed class EventCheck(TableSet tables, Problems problems)
{
    public void Run()
    {
        foreach (var row in GameData.RowsOf(tables.Tables["EventMaster"]))
        {
            NeedPictures(row);
            NeedStory(row);
        }
    }

    /// <summary>The game puts their names together.</summary>
    private void NeedPictures(JObject row)
    {
        var banner = row["baseResourceName"] ?? row;
        tables.Needs($"ui_banner_event_{banner}", Place.Of(banner));
        tables.Needs($"ui_banner_event_questbanner_{banner}", Place.Of(banner));
        foreach (var view in row.SelectTokens("$..characterViews[*]"))
        {
            if (SourceJson.As<PortalCharacterViewEntity>(view, problems) is { } greeter)
            {
                tables.Needs(greeter.GetFigureAddress(), Place.Of(view["resourceName"] ?? view));
            }
        }
    }

    private void NeedStory(JObject row)
    {
        // A tutorialKey "first" needs "EventTutorial_first". SelectToken looks at any depth and
        // throws if a row holds the key twice; missing or empty keys need nothing.
        foreach (var (name, prefix) in new[] { ("tutorialKey", "EventTutorial_"), ("startScenarioLabel", ScenarioBooks.Prefix) })
        {
            if (row.SelectToken("$.." + name) is { } key && $"{key}" != "")
            {
                tables.Needs(prefix + key, Place.Of(key));
            }
        }
    }
}
