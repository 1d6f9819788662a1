/*
 * Turns the JSON description of a skill's conditions into trigger objects, through one table of
 * kinds that pairs a constructor with the keys it requires. A list is built object by object:
 * array elements that are not JSON objects are skipped, and so are those whose index lies outside
 * the table, while an unknown name or a missing key throws and ends the whole list. For one
 * object, the class text is tried as an index first and as a name second; both ways end in the
 * same private method, which checks the keys before it constructs and fills the trigger.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// Creates triggers from JSON. The data names a kind by its class name or by its index in the table.
/// </summary>
public static class EffectTriggerFactory
{
    /// <summary>Every trigger kind with its required JSON keys.</summary>
    private static readonly Kind[] Kinds =
    [
        new(() => new MinComboTrigger(), "value"),
        new(() => new MinHPTrigger(), "value"),
        new(() => new MaxHPTrigger(), "value"),
        new(() => new OwnStatusTrigger(), "value"),
        new(() => new EnemyStatusTrigger(), "value"),
        new(() => new PinchExecTrigger()),
        new(() => new NotPinchExecTrigger()),
        new(() => new OwnBuffNumberExecTrigger(), "value", "statusId"),
        new(() => new OwnBuffNumberDontExecTrigger(), "value", "statusId"),
        new(() => new OwnDeBuffNumberExecTrigger(), "value", "statusId"),
        new(() => new OwnDeBuffNumberDontExecTrigger(), "value", "statusId"),
        new(() => new EnemyBuffNumberExecTrigger(), "value", "statusId"),
        new(() => new EnemyBuffNumberDontExecTrigger(), "value", "statusId"),
        new(() => new EnemyDeBuffNumberExecTrigger(), "value", "statusId"),
        new(() => new EnemyDeBuffNumberDontExecTrigger(), "value", "statusId"),
        new(() => new OwnSystemStatusNumberExecTrigger(), "value", "statusId"),
        new(() => new OwnSystemStatusNumberDontExecTrigger(), "value", "statusId"),
        new(() => new EnemySystemStatusNumberExecTrigger(), "value", "statusId"),
        new(() => new EnemySystemStatusNumberDontExecTrigger(), "value", "statusId"),
        new(() => new TurnTrigger(), "value"),
        new(() => new TurnDontExecTrigger(), "value"),
        new(() => new ViewTrigger(), "value"),
        new(() => new ViewDontExecTrigger(), "value"),
        new(() => new NowAttackingTrigger()),
        new(() => new TargetElementExecTrigger(), "element"),
        new(() => new OwnElementExecTrigger(), "element"),
        new(() => new TargetElementDontExecTrigger(), "element"),
        new(() => new OwnElementDontExecTrigger(), "element"),
        new(() => new AboveSpdValueTrigger(), "value"),
        new(() => new BelowSpdValueTrigger(), "value"),
        new(() => new KillExecTrigger()),
        new(() => new BeforeSkillTriggerWithoutInvoker()),
        new(() => new AfterSkillTriggerWithoutInvoker()),
        new(() => new InvokerAliveTrigger()),
        new(() => new ReceiverAliveTrigger()),
        new(() => new MaxComboTrigger(), "value"),
        new(() => new RemainInternalTurnTrigger(), "value"),
        new(() => new BeforeSkillTrigger()),
        new(() => new AfterSkillTrigger()),
        new(() => new RemainNowTurnTrigger(), "value"),
        new(() => new ReceiverPinchExecTrigger()),
        new(() => new ReceiverNotPinchExecTrigger()),
        new(() => new TargetIsOwnTrigger()),
        new(() => new TargetNotOwnTrigger()),
        new(() => new ExistPinchTeamCharacterTrigger()),
        new(() => new ExistNotPinchTeamCharacterTrigger()),
        new(() => new ExistPinchTeamCharacterTriggerWithoutInvoker()),
        new(() => new ExistNotPinchTeamCharacterTriggerWithoutInvoker()),
        new(() => new ReceiverBaseRankTrigger(), "value"),
        new(() => new InvokerOfficeTrigger(), "value"),
        new(() => new ReceiverOfficeTrigger(), "value"),
        new(() => new InvokerTemporaryAliveTrigger()),
        new(() => new ReceiverTemporaryAliveTrigger()),
        new(() => new OwnTeamCountTrigger(), "value"),
        new(() => new EnemyTeamCountTrigger(), "value"),
    ];

    /// <summary>
    /// Must stay below the table, because static fields are initialised in the order they are
    /// written. One throwaway instance of each kind is made here just to read its name. Two kinds
    /// with the same name would make ToDictionary throw, and the factory would then fail on first
    /// use.
    /// </summary>
    private static readonly Dictionary<string, Kind> KindsByName = Kinds.ToDictionary(kind => kind.Create().ClassName);

    /// <summary>Creates the triggers of an array in order, skipping elements that yield none.</summary>
    /// <exception cref="JsonException">A kind is unknown, or a key that it needs is missing.</exception>
    public static List<EffectTrigger> CreateEffectTriggers(JArray triggers) =>
        [.. triggers.OfType<JObject>().Select(CreateEffectTrigger).OfType<EffectTrigger>()];

    /// <summary>Null for an index beyond the table.</summary>
    /// <exception cref="JsonException">The kind is unknown, or a key that it needs is missing.</exception>
    public static EffectTrigger? CreateEffectTrigger(JObject json)
    {
        // A JSON number is converted to its text, so 5 and "5" both select index 5,
        // PinchExecTrigger.
        var name = (string?)json["class"] ?? "";
        // A number too large for an int fails to parse, so it goes on to the name lookup and is
        // reported as unknown.
        if (int.TryParse(name, out var number))
        {
            // Positions in the table are part of the data format: "24" gives
            // TargetElementExecTrigger, "54" the last row, EnemyTeamCountTrigger, and "55" or "-1"
            // gives null. Inserting or moving a row would silently change what existing indexes
            // mean, so a new kind belongs at the end.
            return number >= 0 && number < Kinds.Length ? Create(Kinds[number], json) : null;
        }

        return KindsByName.TryGetValue(name, out var kind)
            ? Create(kind, json)
            : throw new JsonSerializationException($"Unknown trigger '{name}'");
    }

    private static EffectTrigger Create(Kind kind, JObject json)
    {
        // Keys are tested in the order of the row and the first absent one is reported. A key that
        // is present with a JSON null counts as present.
        if (kind.Keys.FirstOrDefault(key => json[key] is null) is { } missing)
        {
            throw new JsonSerializationException($"The trigger {json} has no {missing}");
        }

        var trigger = kind.Create();
        // Kinds without a "value" key, and those given a null, get 0.
        trigger.Value = (int?)json["value"] ?? 0;
        // The null-forgiving cast relies on the row of such a trigger listing "statusId", which
        // the check above has then enforced. A new subclass needs that key in its row.
        if (trigger is StatusNumberTrigger statuses)
        {
            statuses.StatusId = (int)json["statusId"]!;
        }

        if (trigger is ElementTrigger element)
        {
            // The element is given as the number of the enum member, not as its name.
            element.Element = (Element)(int)json["element"]!;
        }

        return trigger;
    }

    /// <summary>
    /// Holds a delegate instead of an instance because triggers are mutable: every JSON object
    /// needs its own to carry its value.
    /// </summary>
    private sealed record Kind(Func<EffectTrigger> Create, params string[] Keys);
}
