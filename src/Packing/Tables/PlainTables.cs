/*
 * Copies rows from the files of one folder into the table named like the file, after References
 * has resolved them. AddAll splits a file by the shape of its values: an object is one row under a
 * number, an array is the rows of one character. Add and AddList then choose how the set stores
 * them.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Tables that are written almost as the game reads them: content/tables/plain/TABLE.json. Names are turned into
/// numbers, and a row's key into the field that repeats it.
/// </summary>
internal sealed class PlainTables(TableSet tables, References references, TableSources sources, Problems problems)
{
    /// <summary>The one that goes by no keys.</summary>
    public const string List = "ParallelWeaponFormMaster";

    private static readonly Dictionary<string, string> KeyFields = new()
    {
        ["AffiliationOfficeMaster"] = "officeId",
        ["EventMaster"] = "eventId",
        ["OfficeProductMaster"] = "officeProductId",
        ["RegionMaster"] = "regionId",
        ["SalesMaster"] = "salesId",
        ["SalesSlotBuyConditionMaster"] = "salesSlotBuyId",
    };

    public void AddAll()
    {
        foreach (var file in sources.Files("tables/plain", "*.json"))
        {
            var (name, written) = (Path.GetFileNameWithoutExtension(file), sources.Object(file));
            problems.Need(written, name, MasterDataLoader.MASTER_DATA_LIST);
            // One file may mix both shapes, and a lookup gives an empty group for a shape that is
            // missing.
            var isList = written.Properties().ToLookup(row => row.Value is JArray);
            foreach (var (number, row) in sources.Numbers(isList[false]))
            {
                Add(name, number, (JObject)references.Resolve(row));
            }

            foreach (var list in isList[true])
            {
                // Here the key is a character's name, which becomes its stock number.
                AddList(name, references.Number("stock", list.Name, list), references.Resolve(list.Value));
            }
        }
    }

    /// <summary>The rows of a character.</summary>
    private void AddList(string table, int stock, JToken rows)
    {
        // Entries of the list that are no objects are passed over. The list is copied first, so
        // the loop doesn't depend on what AddTo does to it.
        foreach (var row in rows.Children<JObject>().ToList())
        {
            tables.AddTo(table, stock, row, row);
        }
    }

    private void Add(string table, int key, JObject row)
    {
        // Key 3 in RegionMaster sets "regionId" to 3, also over a value written in the row. Tables
        // not named in KeyFields keep their rows as written.
        if (KeyFields.TryGetValue(table, out var field))
        {
            row[field] = key;
        }

        // This table is appended to, so the number in the file isn't handed on.
        if (table == List)
        {
            tables.Append(table, row, row);
        }
        else
        {
            tables.Add(table, key, row, row);
        }
    }
}
