/*
 * Turns an effect's chain of links into nested JSON and back. Write goes from the outermost link
 * inwards and repeats the shared definition, invoker and turns at every level. Read takes those
 * shared values from the outermost object alone; only class, parameters and memory come from each
 * level. It gathers the links, builds one definition from them, has that create the chain, and
 * then restores turns and memory.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// The JSON form of statuses in the suspend file: every link is written in full, the next one inward under
/// "effect". Do not rename the keys: files of older versions must still load.
/// </summary>
public static class SavedEffect
{
    // The innermost link of files that also hold the effect's record.
    private const string RecordClass = "SkillEffectBase";

    public static JObject Write(SkillEffectBase effect)
    {
        var definition = effect.Definition;
        var record = definition.Record;
        // Calls itself for the inner link; the innermost object has a null "effect". Read does not
        // look at the keys from "filename" on.
        return new JObject
        {
            ["className"] = effect.ClassName,
            ["effect"] = effect.Inner is null ? null : Write(effect.Inner),
            ["invokerId"] = effect.InvokerId,
            ["prob"] = definition.Prob,
            ["iconFileName"] = definition.IconFileName,
            ["property"] = DataJson.ToToken(effect.Link.Property),
            ["inheritanceProperty"] =
                effect.Link.InheritanceProperty is { } second ? DataJson.ToToken(second) : JValue.CreateNull(),
            ["target"] = (int)definition.Target,
            ["sequenceGroupId"] = definition.SequenceGroupId,
            ["probGroupId"] = definition.ProbGroupId,
            ["randomGroupId"] = definition.RandomGroupId,
            ["nowTurnValue"] = effect.NowTurnValue,
            ["memory"] = effect.Memory,
            ["trigger"] = new JArray(definition.Triggers.Select(DataJson.ToToken)),
            ["statusId"] = record.StatusId,
            ["isImmediate"] = record.IsTemporary,
            ["canDuplicate"] = record.CanDuplicate,
            ["canDuplicateForce"] = record.CanDuplicateForce,
            ["isCountDownEffect"] = record.IsCountDownEffect,
            ["canDispel"] = record.CanDispel,
            ["persistence"] = record.Persistence,
            ["isDisplayPersistenceStatus"] = record.IsDisplayPersistenceStatus,
            ["isOverrideStatusDescription"] = record.IsOverrideStatusDescription,
            ["isOverrideStatusName"] = record.IsOverrideStatusName,
            ["OverrideStatusDescription"] = record.OverrideStatusDescription,
            ["OverrideStatusName"] = record.OverrideStatusName,
            ["reaminDeath"] = record.RemainDeath,
            ["parameter"] = record.Parameter,
            ["turn"] = record.Turn,
            ["description"] = record.Description,
            ["filename"] = null,
            ["effects"] = null,
            ["filterIds"] = new JArray(),
            ["Count"] = 0,
            ["GetStatusType"] = (int)effect.GetStatusType(),
            ["GetStatusId"] = record.StatusId,
            ["GetBaseTurn"] = record.Turn,
            ["Trigger"] = null,
        };
    }

    /// <summary>The effect without a receiver; null for a form that holds nothing but a record.</summary>
    /// <exception cref="JsonException">A class is unknown or a key is missing.</exception>
    public static SkillEffectBase? Read(JObject saved)
    {
        var links = ReadLinks(saved);
        // The object is empty or its outermost class is RecordClass. EffectConverter turns this
        // null into an exception.
        if (links.Count == 0)
        {
            return null;
        }

        var effect = ReadDefinition(saved, links).CreateEffect(ReadNumber(saved, "invokerId"));
        // A new chain has no turns yet, so the saved count goes in after creation.
        effect.RestoreTurns(ReadNumber(saved, "nowTurnValue"));
        ReadMemory(saved, effect);
        return effect;
    }

    /// <summary>
    /// Walks chain and JSON inwards together. They match level by level because ReadLinks made each
    /// link from one object, so an inner link has its "effect" object. A missing memory becomes
    /// null.
    /// </summary>
    private static void ReadMemory(JObject saved, SkillEffectBase link)
    {
        link.Memory = (int?)saved["memory"];
        if (link.Inner is { } inner)
        {
            ReadMemory((JObject)saved["effect"]!, inner);
        }
    }

    private static List<EffectLink> ReadLinks(JObject saved)
    {
        var links = new List<EffectLink>();
        // Ends at an "effect" that is null, empty or not an object.
        for (var link = saved; link is { Count: > 0 }; link = link["effect"] as JObject)
        {
            var name = (string?)link["className"];
            if (name == RecordClass)
            {
                break;
            }

            // An unknown class fails the whole effect, as leaving out its link would change what
            // the status does.
            var found = EffectClasses.Find(name ?? "")
                ?? throw new JsonSerializationException("Unknown effect " + name);
            // The two records are saved apart; the overload with one argument would read both from
            // the same object.
            links.Add(found.CreateLink(link["property"], link["inheritanceProperty"]));
        }

        // CreateEffect wraps each link around the one before, so the innermost must come first: A
        // around B is gathered as A, B and becomes B, A.
        links.Reverse();
        return links;
    }

    /// <summary>
    /// The target may be a number or a name: a saved 3 becomes the text "3", which Enum.Parse
    /// accepts too. Without a trigger array there are no triggers.
    /// </summary>
    private static EffectDefinition ReadDefinition(JObject saved, List<EffectLink> links) => new()
    {
        Record = ReadRecord(saved),
        Links = links,
        Target = Enum.Parse<Target>((string?)saved["target"] ?? "", ignoreCase: true),
        SequenceGroupId = ReadNumber(saved, "sequenceGroupId"),
        ProbGroupId = ReadNumber(saved, "probGroupId"),
        RandomGroupId = ReadNumber(saved, "randomGroupId"),
        Prob = ReadNumber(saved, "prob"),
        IconFileName = (string?)saved["iconFileName"],
        Triggers = saved["trigger"] is JArray triggers ? EffectTriggerFactory.CreateEffectTriggers(triggers) : [],
    };

    /// <summary>
    /// A flag absent under its first key is looked up under the older one: "canDispel" as
    /// "CanDispel", but "isImmediate" as "isTemporary". If both are absent it throws, whereas
    /// "parameter" defaults to false and the texts to null.
    /// </summary>
    private static SkillEffectJsonBase ReadRecord(JObject saved) => new()
    {
        StatusId = ReadNumber(saved, "statusId"),
        IsTemporary = ReadFlag(saved, "isImmediate", "isTemporary"),
        Turn = ReadNumber(saved, "turn"),
        RemainDeath = ReadFlag(saved, "reaminDeath", "RemainDeath"),
        CanDuplicate = ReadFlag(saved, "canDuplicate"),
        CanDuplicateForce = ReadFlag(saved, "canDuplicateForce"),
        IsCountDownEffect = ReadFlag(saved, "isCountDownEffect"),
        CanDispel = ReadFlag(saved, "canDispel"),
        Persistence = ReadFlag(saved, "persistence"),
        IsDisplayPersistenceStatus = ReadFlag(saved, "isDisplayPersistenceStatus"),
        IsOverrideStatusDescription = ReadFlag(saved, "isOverrideStatusDescription"),
        IsOverrideStatusName = ReadFlag(saved, "isOverrideStatusName"),
        OverrideStatusDescription = (string?)saved["OverrideStatusDescription"],
        OverrideStatusName = (string?)saved["OverrideStatusName"],
        Description = (string?)(saved["description"] ?? saved["Description"]),
        Parameter = (bool?)saved["parameter"] ?? false,
    };

    /// <summary>
    /// A missing or null number throws instead of counting as 0; a saved 0 passes.
    /// </summary>
    private static int ReadNumber(JObject saved, string key) => (int?)saved[key] ?? throw Missing(key);

    // Older files capitalise the flags' keys.
    private static bool ReadFlag(JObject saved, string key, string? olderKey = null) =>
        (bool?)(saved[key] ?? saved[olderKey ?? char.ToUpperInvariant(key[0]) + key[1..]]) ?? throw Missing(key);

    private static JsonSerializationException Missing(string key) => new("A saved effect has no " + key);
}
