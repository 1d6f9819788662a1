/*
 * Hands the JSON object of a step to QuestEvent.CreateEvent, which picks the event to build, and
 * leaves writing to Json.NET's default.
 */
namespace Quillfen.LocalServer.Storage;

/// <summary>Reads a quest's step as the class that its type names.</summary>
public sealed class StepConverter : JsonConverter<IQuestEvent>
{
    /// <summary>
    /// While this is false, Json.NET never calls WriteJson, which only throws.
    /// </summary>
    public override bool CanWrite => false;

    /// <summary>
    /// Null is tested first because JObject.Load throws on a null token.
    /// </summary>
    public override IQuestEvent? ReadJson(
        JsonReader reader, Type objectType, IQuestEvent? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.Null ? null
            : QuestEvent.CreateEvent(JObject.Load(reader)) ?? throw new JsonSerializationException("There is no such type of step.");

    public override void WriteJson(JsonWriter writer, IQuestEvent? value, JsonSerializer serializer) => throw new NotSupportedException();
}
