using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>What happens at a timeline's end: it stops, holds its last frame, or loops.</summary>
public enum TimelineWrap { None, Hold, Loop }

/// <summary>
/// A cutscene as data: tracks that animate named objects and play sounds, and signals that call components. The format
/// is described in content/timelines/README.md.
/// </summary>
public sealed class Timeline
{
    private float? _length;

    /// <summary>The address of the template with the timeline's objects; left out, it has only what is bound to it.</summary>
    [JsonProperty("template")]
    public string Template { get; init; } = "";

    /// <summary>Seconds; left out, it ends with the last thing that happens.</summary>
    [JsonProperty("length")]
    public float Length
    {
        get => _length ??= Tracks.Values.Select(track => track.End).Concat(Signals.Select(signal => signal.At)).DefaultIfEmpty().Max();
        init => _length = value;
    }

    [JsonProperty("wrap")]
    public TimelineWrap Wrap { get; init; }

    /// <summary>Starts playing as soon as it is created.</summary>
    [JsonProperty("playOnStart")]
    public bool PlayOnStart { get; init; }

    /// <summary>Destroys its objects when it stops: for fire-and-forget effects.</summary>
    [JsonProperty("destroyAtEnd")]
    public bool DestroyAtEnd { get; init; }

    [JsonProperty("tracks")]
    public Dictionary<string, TimelineTrack> Tracks { get; init; } = [];

    /// <summary>Methods of the timeline's components, with arguments: [1.2, "Shake"], [0, "Zoom", 1.5].</summary>
    [JsonProperty("signals")]
    public List<TimelineMoment> Signals { get; init; } = [];

    /// <summary>The timelines of further players among its objects, by the objects' ids.</summary>
    [JsonProperty("inner")]
    public Dictionary<string, Timeline> Inner { get; init; } = [];

    /// <summary>The sounds of all tracks by address. One that fails to load is silent.</summary>
    [JsonIgnore]
    public Dictionary<string, SoundClip> Sounds { get; } = [];

    internal static Timeline Read(AssetFile file)
    {
        var timeline = TimelineSource.Resolve(file).ToObject<Timeline>()!;
        timeline.ReadSounds(file);
        return timeline;
    }

    private void ReadSounds(AssetFile file)
    {
        foreach (var address in Tracks.Values.SelectMany(track => track.Sounds).Select(sound => sound.Name).Distinct())
        {
            if (file.Beside(address, "sound") is { } sound)
            {
                Sounds[address] = sound.Sound();
            }
            else
            {
                Log.Error("{0}: there is no sound '{1}'", file.Name, address);
            }
        }

        foreach (var inner in Inner.Values)
        {
            inner.ReadSounds(file);
        }
    }
}
