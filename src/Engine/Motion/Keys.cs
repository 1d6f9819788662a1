/*
 * Reads keyframes from JSON into parallel arrays and answers what the value is at a given time.
 * KeysReader passes the token to Read, which checks the shape and order and turns booleans,
 * colours and numbers alike into float arrays of one width. At and IsOn both rely on NextAfter to
 * find the surrounding keyframes, which works only because Read rejects descending times.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Keyframes, written as a list of [seconds, value]. A value is one or two numbers, a boolean or a colour, and may be
/// followed by an easing: [[0, 640, 0], [0.3, 0, 0, "outBack"]].
/// </summary>
[JsonConverter(typeof(KeysReader))]
public sealed class Keys
{
    /// <summary>
    /// The three arrays share their index.
    /// </summary>
    private readonly float[] _times;
    private readonly float[][] _values;
    /// <summary>
    /// The easing of the stretch that leads to the keyframe, so the first entry has no effect.
    /// </summary>
    private readonly Ease[] _ways;

    private Keys(float[] times, float[][] values, Ease[] ways) => (_times, _values, _ways) = (times, values, ways);

    /// <summary>How many numbers a value has.</summary>
    public int Width => _values[0].Length;

    /// <summary>The time of the last keyframe.</summary>
    public float End => _times[^1];

    /// <summary>The interpolated value, clamped to the first and last keyframe.</summary>
    public float At(float time, int number = 0)
    {
        var next = NextAfter(time);
        // Before the first keyframe next is 0, and from the last one on it is the length; neither
        // has two neighbours to blend.
        if (next == 0 || next == _times.Length)
        {
            return _values[Math.Max(0, next - 1)][number];
        }

        // The divisor is above 0, since the previous time is at most time and the next is greater.
        // With [[0, 0.8], [0.2, 1, "outBack"]] at 0.1, way is about 1.088 and the result about
        // 1.018.
        var way = _ways[next].At((time - _times[next - 1]) / (_times[next] - _times[next - 1]));
        var from = _values[next - 1][number];
        return from + ((_values[next][number] - from) * way);
    }

    /// <summary>The value of the latest keyframe reached, for properties that are not interpolated.</summary>
    public bool IsOn(float time) => _values[Math.Max(0, NextAfter(time) - 1)][0] != 0;

    private static Keys Read(string path, JToken token)
    {
        var moments = token.Children<JArray>().ToArray();
        if (moments.Length == 0 || moments.Any(moment => moment.Count < 2))
        {
            throw new JsonException($"{path}: a list of [seconds, value] is needed");
        }

        var values = moments.Select(Value).ToArray();
        var times = moments.Select(moment => (float)moment[0]).ToArray();
        // Equal times are allowed and make a jump: at that moment the later keyframe counts.
        if (values.Any(value => value.Length != values[0].Length) || times.Zip(times.Skip(1)).Any(pair => pair.First > pair.Second))
        {
            throw new JsonException($"{path}: the moments must follow each other and have values of one kind");
        }

        return new Keys(times, values, [.. moments.Select(Way)]);
    }

    private static float[] Value(JArray moment) => moment[1].Type switch
    {
        JTokenType.Boolean => [(bool)moment[1] ? 1 : 0],
        JTokenType.String => Colour((string)moment[1]!),
        _ => [.. moment.Skip(1).Where(part => part.Type is JTokenType.Integer or JTokenType.Float).Select(part => (float)part)],
    };

    private static float[] Colour(string text)
    {
        // The colour is looked up while reading and kept as numbers.
        SKColorF colour = Theme.Current.Color(text);
        return [colour.Red, colour.Green, colour.Blue, colour.Alpha];
    }

    /// <summary>
    /// With only two entries, a string at the end is the colour itself and not an easing.
    /// </summary>
    private static Ease Way(JArray moment) =>
        moment.Count > 2 && moment[^1] is { Type: JTokenType.String } way
            ? Enum.Parse<Ease>((string)way!, ignoreCase: true)
            : Ease.Linear;

    private int NextAfter(float time)
    {
        var next = 0;
        while (next < _times.Length && _times[next] <= time)
        {
            next++;
        }

        return next;
    }

    private sealed class KeysReader : JsonConverter<Keys>
    {
        public override bool CanWrite => false;

        public override Keys ReadJson(JsonReader reader, Type type, Keys? existing, bool hasExisting, JsonSerializer json) =>
            Read(reader.Path, JToken.ReadFrom(reader));

        public override void WriteJson(JsonWriter writer, Keys? value, JsonSerializer json) => throw new NotSupportedException();
    }
}
