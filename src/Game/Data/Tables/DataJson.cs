namespace Quillfen.Game.Data;

/// <summary>Reads and writes game data as JSON, with the same settings on every thread.</summary>
public static class DataJson
{
    // Dates stay strings: the code that uses one decides on its time zone.
    private static readonly JsonSerializerSettings Settings = new()
    {
        DateParseHandling = DateParseHandling.None,
        // A member without a value keeps its default, and lists and texts are never null by accident.
        NullValueHandling = NullValueHandling.Ignore,
    };

    // A serializer per use, since one is not thread-safe; the contract cache is shared anyway.
    private static JsonSerializer Serializer => JsonSerializer.Create(Settings);

    // The server expects every member, so nulls are written too.
    private static readonly JsonSerializer Writer = JsonSerializer.Create();

    /// <exception cref="JsonException">The text is not of the expected form.</exception>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    public static object Read(string text, Type type)
    {
        using var reader = OpenReader(text);
        var value = Serializer.Deserialize(reader, type);
        while (reader.Read())
        {
            if (reader.TokenType != JsonToken.Comment)
            {
                throw new JsonSerializationException("Additional text found after the JSON value.");
            }
        }

        return value ?? throw new JsonSerializationException("Expected a " + type.Name + " but found nothing.");
    }

    public static JObject ReadObject(string text)
    {
        using var reader = OpenReader(text);
        return JObject.Load(reader);
    }

    public static JToken ReadToken(string text)
    {
        using var reader = OpenReader(text);
        return JToken.Load(reader);
    }

    public static T? Convert<T>(JToken token) => token.ToObject<T>(Serializer);

    public static object? Convert(JToken token, Type type) => token.ToObject(type, Serializer);

    /// <summary>Populates an existing object from JSON.</summary>
    public static void Fill(object target, JObject json)
    {
        using var reader = json.CreateReader();
        Serializer.Populate(reader, target);
    }

    public static string Write(object value)
    {
        var text = new StringWriter();
        Writer.Serialize(text, value);
        return text.ToString();
    }

    public static JToken ToToken(object value) => JToken.FromObject(value, Writer);

    private static JsonTextReader OpenReader(string text) =>
        new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
}
