/*
 * Reads a track and its timed entries from JSON through two converters. TrackReader sorts a
 * track's properties into keyframes, plays, sounds and way, and hands each list entry to
 * MomentReader. Way entries are read as moments too and then turned into stations. Malformed
 * entries and unknown names throw a JsonException with the path, so mistakes show when the file is
 * loaded.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Engine;

/// <summary>
/// The data of one track: keyframes for its properties, the animations, clips, particles and sounds that it plays, and
/// a path from object to object.
/// </summary>
[JsonConverter(typeof(TrackReader))]
public sealed class TimelineTrack
{
    public Dictionary<KeyedProperty, Keys> Keys { get; } = [];

    public List<TimelineMoment> Plays { get; private set; } = [];

    public List<TimelineMoment> Sounds { get; private set; } = [];

    /// <summary>
    /// Kept in the order of the file; TimelinePath relies on that being ascending time.
    /// </summary>
    public List<TimelineStation> Way { get; private set; } = [];

    /// <summary>The time of the last thing that happens.</summary>
    internal float End => Keys.Values.Select(keys => keys.End)
        .Concat(Plays.Concat(Sounds).Select(moment => moment.At)).Concat(Way.Select(station => station.At))
        .DefaultIfEmpty().Max();

    private sealed class TrackReader : JsonConverter<TimelineTrack>
    {
        /// <summary>
        /// Json.NET then doesn't call WriteJson but falls back to its default writing.
        /// </summary>
        public override bool CanWrite => false;

        public override TimelineTrack ReadJson(
            JsonReader reader, Type type, TimelineTrack? existing, bool hasExisting, JsonSerializer json)
        {
            var track = new TimelineTrack();
            // The whole object is loaded first, so the properties may come in any order.
            foreach (var (name, value) in JObject.Load(reader))
            {
                switch (name)
                {
                    case "play":
                        track.Plays = value!.ToObject<List<TimelineMoment>>(json)!;
                        break;
                    case "sound":
                        track.Sounds = value!.ToObject<List<TimelineMoment>>(json)!;
                        break;
                    case "way":
                        track.Way = value!.ToObject<List<TimelineMoment>>(json)!.ConvertAll(moment => StationOf(reader.Path, moment));
                        break;
                    default:
                        // Names are matched without regard to case, so two spellings of one
                        // property share a key and the later one wins.
                        track.Keys[PropertyOf(reader.Path, name)] = value!.ToObject<Keys>(json)!;
                        break;
                }
            }

            return track;
        }

        public override void WriteJson(JsonWriter writer, TimelineTrack? value, JsonSerializer json) =>
            throw new NotSupportedException();

        private static TimelineStation StationOf(string path, TimelineMoment moment)
        {
            var ease = Ease.InOutQuad;
            // Only the first further value is looked at. If it is missing or no string, the ease
            // stays InOutQuad: [2, "gate"] becomes a station at 2 s with goal "gate" and that
            // ease. A string that names no ease throws.
            return moment.Values is not [string name, ..] || Enum.TryParse(name, ignoreCase: true, out ease)
                ? new TimelineStation(moment.At, moment.Name, ease)
                : throw new JsonException($"{path}: there is no ease '{name}'");
        }

        private static KeyedProperty PropertyOf(string path, string name) =>
            Enum.TryParse<KeyedProperty>(name, ignoreCase: true, out var property)
                ? property
                : throw new JsonException($"{path}: a track knows no '{name}'");
    }
}

/// <summary>Where a path leads, when it is there, and how it comes there from the station before.</summary>
public sealed record TimelineStation(float At, string Goal, Ease Ease);

/// <summary>A named event at a time, written as a list: [seconds, "name", further values].</summary>
[JsonConverter(typeof(MomentReader))]
public sealed record TimelineMoment(float At, string Name, object?[] Values)
{
    private sealed class MomentReader : JsonConverter<TimelineMoment>
    {
        public override bool CanWrite => false;

        public override TimelineMoment ReadJson(
            JsonReader reader, Type type, TimelineMoment? existing, bool hasExisting, JsonSerializer json)
        {
            // Taken before Load moves the reader on, so that the error points to this entry.
            var path = reader.Path;
            // A nested list or object is no JValue and becomes null.
            var parts = JArray.Load(reader).Select(part => (part as JValue)?.Value).ToArray();
            // Json.NET gives whole numbers as long and others as double, hence both. The name may
            // be left out, but a second part that is there must be a string: [1.5] has the name
            // "", [1.5, "hit", 3] has "hit" and the values [3], and [] throws.
            return parts is [long or double, ..] && (parts.Length == 1 || parts[1] is string)
                ? new TimelineMoment(Convert.ToSingle(parts[0]), parts.ElementAtOrDefault(1) as string ?? "", [.. parts.Skip(2)])
                : throw new JsonException($"{path}: [seconds, \"name\"] is needed");
        }

        public override void WriteJson(JsonWriter writer, TimelineMoment? value, JsonSerializer json) =>
            throw new NotSupportedException();
    }
}
