using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using Quillfen.Utility;

namespace Quillfen.Packing;

/// <summary>How the members of records are called in the sources, and what their values must be beyond what their types say.</summary>
internal sealed class SourceContracts : DefaultContractResolver
{
    private static readonly string[] Terms = ["startAt", "endAt", "term"];

    public SourceContracts() => NamingStrategy = new CamelCaseNamingStrategy();

    /// <summary>For every value of a type, whichever member has it.</summary>
    public static JsonConverter[] Readers { get; } =
    [
        new Reader(ReadToken, typeof(JToken).IsAssignableFrom),
        new Reader(ReadName, type => (Nullable.GetUnderlyingType(type) ?? type).IsEnum),
        new NumbersReader(),
    ];

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization serialization)
    {
        var property = base.CreateProperty(member, serialization);
        if (property.PropertyType == typeof(string) && Terms.Contains(property.PropertyName))
        {
            property.Converter = new Reader(ReadTerm);
        }
        else if (property.PropertyType == typeof(DateTimeOffset))
        {
            property.Converter = new Reader(ReadMoment);
        }

        return property;
    }

    /// <summary>The game takes a text that it can't read for no limit.</summary>
    private static string ReadTerm(JsonReader reader, Type type)
    {
        var text = $"{reader.Value}";
        var time = WallClock.ParseJSTDateString(text);
        if (text != "" && time is null)
        {
            throw Refuse(reader, $"\"{text}\" is no time like 2024-08-01 12:00:00");
        }

        return ((JTokenReader)reader).CurrentToken!.Parent is JProperty { Name: "endAt", Parent: JObject row }
            && WallClock.ParseJSTDateString($"{row["startAt"]}") >= time ? throw Refuse(reader, "this ends before it begins") : text;
    }

    /// <summary>Without an offset it would be another moment on each device.</summary>
    private static object ReadMoment(JsonReader reader, Type type) =>
        DateTimeOffset.TryParseExact($"{reader.Value}", "yyyy-MM-ddTHH:mm:sszzz", CultureInfo.InvariantCulture, 0, out var moment) ? moment
            : throw Refuse(reader, $"\"{reader.Value}\" is no moment like 2024-08-01T12:00:00+09:00");

    /// <summary>
    /// A name of the game, or its number: one that the game has no name for would be taken for one that it knows. Flags stand side by side,
    /// with a space between.
    /// </summary>
    private static object ReadName(JsonReader reader, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var isSet = type.IsDefined(typeof(FlagsAttribute), false);
        return Enum.TryParse(type, isSet ? $"{reader.Value}".Replace(' ', ',') : $"{reader.Value}", ignoreCase: true, out var known)
            && (isSet || Enum.IsDefined(type, known)) ? known
            : throw Refuse(reader, $"{reader.Value} is no {type.Name}, only "
                + string.Join(", ", Enum.GetValues(type).Cast<Enum>().Select(one => $"{one:D} {one}")));
    }

    /// <summary>Hands out the values of the source itself, so that their place stays known.</summary>
    private static JToken ReadToken(JsonReader reader, Type type)
    {
        var token = ((JTokenReader)reader).CurrentToken!;
        if (!type.IsInstanceOfType(token))
        {
            throw Refuse(reader, $"{(type == typeof(JArray) ? "a list" : "an object")} is expected here");
        }

        reader.Skip();
        return token;
    }

    private static JsonSerializationException Refuse(JsonReader reader, string message) =>
        new(message, reader.Path, ((IJsonLineInfo)reader).LineNumber, ((IJsonLineInfo)reader).LinePosition, null);

    /// <summary>A list of numbers must be as long as its default, unless that is empty.</summary>
    private sealed class NumbersReader : JsonConverter<float[]>
    {
        public override bool CanWrite => false;

        public override float[] ReadJson(JsonReader reader, Type type, float[]? usual, bool hasUsual, JsonSerializer json)
        {
            var wrong = Refuse(reader, $"{usual?.Length} numbers are expected here");
            var numbers = JToken.ReadFrom(reader).Children().Select(number => (float)number).ToArray();
            return usual is null or [] || numbers.Length == usual.Length ? numbers : throw wrong;
        }

        public override void WriteJson(JsonWriter writer, float[]? value, JsonSerializer json) => throw new NotSupportedException();
    }

    private sealed class Reader(Func<JsonReader, Type, object> read, Func<Type, bool>? takes = null) : JsonConverter
    {
        public override bool CanWrite => false;

        public override bool CanConvert(Type type) => takes?.Invoke(type) == true;

        public override object ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer json) => read(reader, type);

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer json) => throw new NotSupportedException();
    }
}
