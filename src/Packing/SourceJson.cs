using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Quillfen.Packing;

/// <summary>
/// The one way in which JSON under content/ is read: it remembers the place of every value, and what a record doesn't know or can't take
/// is a problem each.
/// </summary>
internal static class SourceJson
{
    private static readonly JsonLoadSettings Loading = new()
    {
        CommentHandling = CommentHandling.Ignore,
        LineInfoHandling = LineInfoHandling.Load,
        DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error,
    };

    private static readonly JsonSerializerSettings Strict = new()
    {
        ContractResolver = new SourceContracts(),
        DateParseHandling = DateParseHandling.None,
        MissingMemberHandling = MissingMemberHandling.Error,
        NullValueHandling = NullValueHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        Converters = SourceContracts.Readers,
    };

    /// <summary>A file as values that know their place; null when it is missing or no JSON.</summary>
    public static JToken? Load(string file, Problems problems)
    {
        var start = new SourcePlace(file, 1);
        if (!File.Exists(file))
        {
            problems.AddSlip(start, "this file is missing");
            return null;
        }

        using var reader = new JsonTextReader(File.OpenText(file)) { DateParseHandling = DateParseHandling.None };
        try
        {
            var root = JToken.Load(reader, Loading);
            while (reader.Read())
            {
                if (reader.TokenType != JsonToken.Comment)
                {
                    throw new JsonReaderException("The file goes on behind its last bracket", "",
                        reader.LineNumber, reader.LinePosition, null);
                }
            }

            foreach (var part in root.SelfAndDescendants())
            {
                part.AddAnnotation(start with { Line = Math.Max(((IJsonLineInfo)part).LineNumber, 1) });
            }

            return root;
        }
        catch (JsonReaderException error)
        {
            problems.AddSlip(start with { Line = Math.Max(error.LineNumber, 1) }, Shorten(error));
            return null;
        }
    }

    public static T? As<T>(JToken json, Problems problems) => As(typeof(T), json, problems) is T value ? value : default;

    /// <summary>A part of a file as a record. What is wrong in it is left out.</summary>
    public static object? As(Type type, JToken json, Problems problems)
    {
        using var reader = new JTokenReader(json);
        var serializer = JsonSerializer.Create(Strict);
        serializer.Error += (_, args) =>
        {
            args.ErrorContext.Handled = true;
            // Families of records are told apart by their class before they are read.
            if (args.ErrorContext.Member is not "class")
            {
                SourcePlace at = reader.CurrentToken ?? json;
                problems.AddSlip(at with { Line = LineOf(args.ErrorContext.Error) ?? at.Line }, Tell(args.ErrorContext));
            }
        };
        return serializer.Deserialize(reader, type);
    }

    private static string Tell(ErrorContext context)
    {
        if (context is { OriginalObject: { } record, Member: string member }
            && Strict.ContractResolver!.ResolveContract(record.GetType()) is JsonObjectContract { Properties: var known }
            && known.GetClosestMatchProperty(member) is null)
        {
            var names = known.Where(one => one is { Ignored: false, Writable: true }).Select(one => one.PropertyName);
            return $"there is no \"{member}\" here, only {string.Join(", ", names)}";
        }

        return Shorten(context.Error);
    }

    /// <summary>Without the path and the position, which the place tells better.</summary>
    private static string Shorten(Exception error) => error.Message.Split([" Path '", " Create a TypeConverter"], 0)[0].TrimEnd('.')
        .Replace("After parsing a value an unexpected character was encountered", "a comma is missing before this");

    // What a family of records reads lies in a copy of the file's part, which knows its line only.
    private static int? LineOf(Exception error) => error switch
    {
        JsonReaderException { LineNumber: > 0 and var line } => line,
        JsonSerializationException { LineNumber: > 0 and var line } => line,
        _ => null,
    };
}

internal static class Tokens
{
    public static IEnumerable<JToken> SelfAndDescendants(this JToken token) =>
        token is JContainer parts ? parts.DescendantsAndSelf() : [token];

    /// <summary>Notes the place in the sources from which a value was made.</summary>
    public static T From<T>(this T value, SourcePlace at) where T : JToken
    {
        value.AddAnnotation(at);
        return value;
    }
}
