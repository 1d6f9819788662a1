using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using Quillfen.Utility;

namespace Quillfen.Packing;

/// <summary>How the members of records are called in the sources, and what their values must be beyond what their types say.</summary>
internal sealed partial class SourceContracts : DefaultContractResolver
{
    private static readonly string[] Terms = ["startAt", "endAt", "term"];

    public SourceContracts() => NamingStrategy = new CamelCaseNamingStrategy();

    [GeneratedRegex(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$")]
    private static partial Regex WithOffset { get; }

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization serialization)
    {
        var property = base.CreateProperty(member, serialization);
        if (property.PropertyType == typeof(string) && Terms.Contains(property.PropertyName))
        {
            property.Converter = new TermReader();
        }
        else if (property.PropertyType == typeof(DateTimeOffset))
        {
            property.Converter = new MomentReader();
        }
        else if (property.PropertyType == typeof(float[]) && FindUsual(member) is { Length: > 0 and var count })
        {
            property.Converter = new NumbersReader(count);
        }

        return property;
    }

    /// <summary>What a list of numbers is when nobody writes it, which tells how many it has.</summary>
    private static float[]? FindUsual(MemberInfo member) => member is PropertyInfo { DeclaringType: { IsAbstract: false } type } list
        && type.GetConstructor(Type.EmptyTypes) is { } create ? (float[]?)list.GetValue(create.Invoke([])) : null;

    private static JsonSerializationException Refuse(JsonReader reader, string message) =>
        new(message, reader.Path, ((IJsonLineInfo)reader).LineNumber, ((IJsonLineInfo)reader).LinePosition, null);

    /// <summary>The game takes a text that it can't read for no limit.</summary>
    private sealed class TermReader : SourceReader<string>
    {
        protected override string Read(JsonReader reader) =>
            $"{reader.Value}" is var text && (text == "" || WallClock.ParseJSTDateString(text) is not null) ? text
                : throw Refuse(reader, $"\"{text}\" is no time like 2024-08-01 12:00:00");
    }

    /// <summary>Without an offset it would be another moment on each device.</summary>
    private sealed class MomentReader : SourceReader<DateTimeOffset>
    {
        protected override DateTimeOffset Read(JsonReader reader) =>
            $"{reader.Value}" is var text && WithOffset.IsMatch(text)
            && DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, out var moment) ? moment
                : throw Refuse(reader, $"\"{text}\" is no moment like 2024-08-01T12:00:00+09:00");
    }

    private sealed class NumbersReader(int count) : SourceReader<float[]>
    {
        protected override float[] Read(JsonReader reader)
        {
            var at = (IJsonLineInfo)reader;
            var (line, position) = (at.LineNumber, at.LinePosition);
            var numbers = JToken.ReadFrom(reader).Children().Select(number => (float)number).ToArray();
            return numbers.Length == count ? numbers
                : throw new JsonSerializationException($"{count} numbers are expected here", reader.Path, line, position, null);
        }
    }

    private abstract class SourceReader<T> : JsonConverter<T>
    {
        public override bool CanWrite => false;

        public override T ReadJson(JsonReader reader, Type type, T? existing, bool hasExisting, JsonSerializer json) => Read(reader);

        public override void WriteJson(JsonWriter writer, T? value, JsonSerializer json) => throw new NotSupportedException();

        protected abstract T Read(JsonReader reader);
    }

    /// <summary>A number that the game has no name for would be taken for one that it knows.</summary>
    internal sealed class NumberedNames : JsonConverter
    {
        public override bool CanWrite => false;

        public override bool CanConvert(Type type) => type.IsEnum && !type.IsDefined(typeof(FlagsAttribute), false);

        public override object ReadJson(JsonReader reader, Type type, object? value, JsonSerializer serializer) =>
            Enum.TryParse(type, $"{reader.Value}", ignoreCase: true, out var known) && Enum.IsDefined(type, known) ? known
                : throw Refuse(reader, $"{reader.Value} is no {type.Name}, only {string.Join(", ", Members(type))}");

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();

        private static IEnumerable<string> Members(Type type) => Enum.GetValues(type).Cast<Enum>().Select(one => $"{one:D} {one}");
    }

    /// <summary>Hands out the values of the source itself, so that their place stays known.</summary>
    internal sealed class TokenKeeper : JsonConverter
    {
        public override bool CanWrite => false;

        public override bool CanConvert(Type type) => typeof(JToken).IsAssignableFrom(type);

        public override object? ReadJson(JsonReader reader, Type type, object? value, JsonSerializer serializer)
        {
            var token = ((JTokenReader)reader).CurrentToken;
            if (!type.IsInstanceOfType(token))
            {
                throw Refuse(reader, $"{(type == typeof(JArray) ? "a list" : "an object")} is expected here");
            }

            reader.Skip();
            return token;
        }

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}
