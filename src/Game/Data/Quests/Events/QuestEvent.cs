/*
 * Turns the server's JSON for a quest step into an event object: eventType is read as a number,
 * which picks the class that DataJson then fills.
 */
using System.Globalization;

namespace Quillfen.Game.Data;

public static class QuestEvent
{
    /// <summary>Creates the event from the server's JSON; null for an empty object or an unknown type.</summary>
    public static IQuestEvent? CreateEvent(JObject? json) => FindClass(json?["eventType"]) is { } type
        ? (IQuestEvent?)DataJson.Convert(json!, type)
        : null;

    /// <summary>
    /// A new EventType needs an arm here, or CreateEvent returns null for it.
    /// </summary>
    public static Type? FindClass(JToken? eventType) => ReadType(eventType) switch
    {
        EventType.TeamEdit => typeof(TeamEditQuestEvent),
        EventType.Adv => typeof(AdvQuestEvent),
        EventType.Battle => typeof(BattleQuestEvent),
        EventType.General => typeof(GeneralQuestEvent),
        EventType.ContinuousBattle => typeof(ContinuousBattleQuestEvent),
        _ => null,
    };

    /// <summary>
    /// Both 3 and "3" give Battle; missing or non-numeric values give None. An undefined number is
    /// cast unchecked and ends in FindClass's default arm.
    /// </summary>
    private static EventType ReadType(JToken? eventType) =>
        int.TryParse(eventType?.ToString(), CultureInfo.InvariantCulture, out var number)
            ? (EventType)number
            : EventType.None;
}
