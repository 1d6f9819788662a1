/*
 * Takes a snapshot of the player's records by reflection, so that two snapshots can be compared as
 * text. The list of classes is built once from the assembly of UserProfile; Read then asks each
 * class for its single instance or its table and passes the records to Write. A key is the class
 * name, followed for a table by the entry's key; CompareWithServer's path builds the same keys for
 * teams to leave them out, so the format must stay the same in both places.
 */
using System.Reflection;

namespace Quillfen.Tests;

/// <summary>All records of the player that the game holds, as one text for each. A new table is found by itself.</summary>
internal static class HeldRecords
{
    /// <summary>
    /// FlattenHierarchy also finds public static members that a class inherits, such as an Instance
    /// declared on a generic base.
    /// </summary>
    private const BindingFlags Static = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    private static readonly List<Type> Classes = [.. typeof(UserProfile).Assembly.GetTypes().Where(IsRecord)];

    public static SortedDictionary<string, string> Read()
    {
        var records = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var type in Classes)
        {
            // A class whose Instance is null falls through to the table; one that has neither adds
            // nothing.
            if (type.GetProperty("Instance", Static)?.GetValue(null) is { } single)
            {
                records[type.Name] = Write(single);
            }
            else if (type.GetMethod("GetAllDatas", Static)?.Invoke(null, null) is System.Collections.IDictionary table)
            {
                foreach (System.Collections.DictionaryEntry entry in table)
                {
                    // A placeholder item counts as absent, so it makes no difference between two
                    // snapshots.
                    if (entry.Value is not UserItem { IsPlaceholder: true })
                    {
                        records[$"{type.Name} {entry.Key}"] = Write(entry.Value!);
                    }
                }
            }
        }

        return records;
    }

    /// <summary>
    /// A class directly below a non-generic record class is left out. A generic parent doesn't
    /// count as a record, so its closed subclasses stay in.
    /// </summary>
    private static bool IsRecord(Type type) =>
        type.Namespace == typeof(UserProfile).Namespace && type.Name.StartsWith("User", StringComparison.Ordinal)
        && !type.Name.EndsWith("Master", StringComparison.Ordinal) && !type.ContainsGenericParameters
        && (type.BaseType is not { IsGenericType: false } parent || !IsRecord(parent));

    private static string Write(object record) => record switch
    {
        UserTeam team => WriteTeam(team),
        UserEquipableSkills skills => DataJson.Write(skills.SkillIds),
        UserEquipableSkillRoutes routes => DataJson.Write(routes.EquipmentSkillRoutes),
        UserProfile profile => $"{profile.GetParameters()} {string.Join(" ", Numbers(profile))} {DataJson.Write(profile.TutorialFlags)}",
        _ => DataJson.Write(record),
    };

    /// <summary>Without the skills of the support hero: that is borrowed for one quest, and no team is saved with it.</summary>
    private static string WriteTeam(UserTeam team)
    {
        // The support skills are emptied in a parsed copy of the JSON, so the team that the game
        // holds stays as it is.
        var json = JObject.Parse(DataJson.Write(team));
        foreach (var position in json["positions"]!.Where(position => (int)position["positionType"]! == (int)PositionType.Support))
        {
            position["equipmentSkillIds"] = new JArray();
        }

        return json.ToString(Formatting.None);
    }

    private static IEnumerable<string> Numbers(UserProfile profile) => typeof(UserProfile).GetProperties()
        .Where(member => member.PropertyType == typeof(int) || member.PropertyType == typeof(bool))
        .Where(member => !member.GetMethod!.IsStatic)
        .Select(member => $"{member.Name}={member.GetValue(profile)}");
}
