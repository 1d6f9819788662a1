namespace Quillfen.Game.Data;

/// <summary>
/// Reads polymorphic records whose class is named by a member of the JSON object ("class" by default).
/// A JSON null or an unknown class name gives null. Attach this converter to the base class and
/// <see cref="DefaultJsonConverter"/> to every subclass.
/// </summary>
public abstract class FamilyConverter<TBase>(IReadOnlyDictionary<string, Type> classes, string discriminator = "class")
    : JsonConverter
    where TBase : class
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(TBase).IsAssignableFrom(objectType);

    public override object? ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
        {
            return null;
        }

        var json = JObject.Load(reader);
        if (FindClass(json) is { } type)
        {
            // Without a word it would come back here until the stack is full.
            return type != objectType ? json.ToObject(type, serializer)
                : throw new InvalidOperationException($"{type.Name} needs [JsonConverter(typeof({nameof(DefaultJsonConverter)}))]");
        }

        if (serializer.MissingMemberHandling == MissingMemberHandling.Error)
        {
            var at = (IJsonLineInfo)json;
            throw new JsonSerializationException(
                $"there is no {discriminator} {json[discriminator]}", json.Path, at.LineNumber, at.LinePosition, null);
        }

        Log.Warning("Unknown {0}. {1} = {2}", typeof(TBase).Name, discriminator, json[discriminator]);
        return null;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException();

    protected virtual Type? FindClass(JObject json) =>
        classes.GetValueOrDefault((string?)json[discriminator] ?? "");
}
