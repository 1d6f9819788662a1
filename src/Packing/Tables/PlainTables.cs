using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Tables that are written almost as the game reads them: content/tables/plain/TABLE.json. Names are turned into
/// numbers, and a row's key into the field that repeats it.
/// </summary>
public sealed class PlainTables(TableSet tables, References references, TableSources sources)
{
    private static readonly Dictionary<string, string> KeyFields = new()
    {
        ["AffiliationOfficeMaster"] = "officeId",
        ["EventMaster"] = "eventId",
        ["OfficeProductMaster"] = "officeProductId",
        ["RegionMaster"] = "regionId",
        ["SalesMaster"] = "salesId",
        ["SalesSlotBuyConditionMaster"] = "salesSlotBuyId",
    };

    private static readonly string[] Pictured =
        ["icon_", "banner_", "bg_", "item_", "ui_", "fg_", "region_", "skill_", "status_"];

    public void AddAll()
    {
        foreach (var file in sources.Files("tables/plain", "*.json"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            foreach (var row in sources.Object(file).Properties())
            {
                Add(name, row);
            }
        }
    }

    private void Add(string table, JProperty written)
    {
        var at = Place.Of(written);
        var value = references.Resolve(written.Value);
        foreach (var text in value.SelfAndDescendants().Where(one => one.Type == JTokenType.String))
        {
            if (Pictured.Any(start => ((string)text!).StartsWith(start, StringComparison.Ordinal)))
            {
                tables.Needs((string)text!, at);
            }
        }

        if (value is JArray list)
        {
            // Lists are kept by character.
            foreach (var row in list)
            {
                tables.AddTo(table, references.Number("stock", written.Name, at), (JObject)row, at);
            }

            return;
        }

        var key = int.Parse(written.Name);
        if (KeyFields.TryGetValue(table, out var field))
        {
            value[field] = key;
        }

        if (table == "EventMaster")
        {
            NeedBannersAndHelp(value, at);
        }

        if (table == "ParallelWeaponFormMaster")
        {
            tables.Append(table, (JObject)value, at);
        }
        else
        {
            tables.Add(table, key, (JObject)value, at);
        }
    }

    /// <summary>The game puts their names together.</summary>
    private void NeedBannersAndHelp(JToken row, Place at)
    {
        tables.Needs($"ui_banner_event_{row["baseResourceName"]}", at);
        tables.Needs($"ui_banner_event_questbanner_{row["baseResourceName"]}", at);
        if ((string?)row.SelectToken("$..tutorialKey") is { Length: > 0 } help)
        {
            tables.Needs("EventTutorial_" + help, at);
        }
    }
}

internal static class Tokens
{
    public static IEnumerable<JToken> SelfAndDescendants(this JToken token) =>
        token is JContainer parts ? parts.DescendantsAndSelf() : [token];
}
