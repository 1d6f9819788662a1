using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Engine;

/// <summary>
/// How particles come, move and go. Lengths are pixels of the reference screen, also in the world; y grows upwards. How it is
/// written stands in content/particles/README.md.
/// </summary>
public sealed class ParticleEffect
{
    /// <summary>Seconds in which particles come.</summary>
    [JsonProperty("duration")]
    public float Duration { get; init; } = 1;

    [JsonProperty("loop")]
    public bool IsLoop { get; init; }

    /// <summary>Begins whenever its object is shown.</summary>
    [JsonProperty("playOnStart")]
    public bool PlayOnStart { get; init; }

    /// <summary>Takes its object away when the last particle has gone.</summary>
    [JsonProperty("destroyAtEnd")]
    public bool DestroyAtEnd { get; init; }

    /// <summary>Many at once: [seconds, number].</summary>
    [JsonProperty("bursts")]
    public List<float[]> Bursts { get; init; } = [];

    /// <summary>Particles in a second, one after the other.</summary>
    [JsonProperty("rate")]
    public float Rate { get; init; }

    /// <summary>Seconds that a particle lives.</summary>
    [JsonProperty("life")]
    public ParticleRange Life { get; init; } = new(1, 1);

    /// <summary>Width and height of where they come from, around the object.</summary>
    [JsonProperty("area")]
    public float[] Area { get; init; } = [0, 0];

    [JsonProperty("speed")]
    public ParticleRange Speed { get; init; }

    /// <summary>Where they fly, in degrees counterclockwise from the right.</summary>
    [JsonProperty("direction")]
    public ParticleRange Direction { get; init; } = new(0, 360);

    /// <summary>Their angle at first and how it changes in a second, in degrees.</summary>
    [JsonProperty("turn")]
    public ParticleRange Turn { get; init; }

    [JsonProperty("spin")]
    public ParticleRange Spin { get; init; }

    /// <summary>What is added to the speed in a second, sideways and upwards.</summary>
    [JsonProperty("gravity")]
    public float[] Gravity { get; init; } = [0, 0];

    /// <summary>The part of the speed that the air takes in a second.</summary>
    [JsonProperty("drag")]
    public float Drag { get; init; }

    /// <summary>Times the picture's size.</summary>
    [JsonProperty("size")]
    public ParticleRange Size { get; init; } = new(1, 1);

    /// <summary>Keys over a particle's life from 0 to 1: times its size.</summary>
    [JsonProperty("sizeOverLife")]
    public Keys? SizeOverLife { get; init; }

    /// <summary>Keys over a particle's life from 0 to 1: colours of the theme that tint its picture.</summary>
    [JsonProperty("colorOverLife")]
    public Keys? ColorOverLife { get; init; }

    /// <summary>Addresses of sprites, of which each particle takes one; "confetti_3_*" for all frames of one.</summary>
    [JsonProperty("pictures")]
    public List<string> PictureNames { get; init; } = [];

    /// <summary>Seconds for each frame of a picture; 0 spreads the frames over the particle's life.</summary>
    [JsonProperty("frame")]
    public float FrameSeconds { get; init; }

    /// <summary>Light is added to what lies behind.</summary>
    [JsonProperty("glow")]
    public bool IsGlowing { get; init; }

    [JsonIgnore]
    public ParticlePictures Pictures { get; set; } = ParticlePictures.None;

    /// <summary>The most that can live at a time.</summary>
    internal int Capacity
    {
        get
        {
            var rounds = IsLoop && Duration > 0 ? MathF.Ceiling(Life.Most / Duration) + 1 : 2;
            var bursts = Bursts.Sum(burst => burst[1]) * rounds;
            return (int)Math.Clamp(bursts + (Rate * Life.Most * 1.5f) + 4, 1, 1000);
        }
    }

    internal static ParticleEffect Read(AssetFile file)
    {
        var effect = file.Json<ParticleEffect>();
        effect.Pictures = ParticlePictures.Read(file, effect.PictureNames);
        return effect;
    }

    /// <summary>A sequence of frames that plays once where it stands is a single particle at rest.</summary>
    internal static ParticleEffect ReadSequence(AssetFile file)
    {
        var sequence = file.Json<ParticlePictures.Sequence>();
        var seconds = sequence.Milliseconds / 1000f;
        return new ParticleEffect
        {
            Duration = seconds,
            Bursts = [[0, 1]],
            Life = new ParticleRange(seconds, seconds),
            Pictures = ParticlePictures.Read(file, sequence),
        };
    }
}

/// <summary>Each particle gets a value between two: written as one number or as [least, most].</summary>
[JsonConverter(typeof(RangeReader))]
public readonly record struct ParticleRange(float Least, float Most)
{
    public float Any(Random chance) => Least + ((Most - Least) * chance.NextSingle());

    private sealed class RangeReader : JsonConverter<ParticleRange>
    {
        public override bool CanWrite => false;

        public override ParticleRange ReadJson(
            JsonReader reader, Type type, ParticleRange existing, bool hasExisting, JsonSerializer json) => JToken.ReadFrom(reader) switch
            {
                JArray { Count: 2 } pair => new ParticleRange((float)pair[0], (float)pair[1]),
                JValue value => new ParticleRange((float)value, (float)value),
                var other => throw new JsonException($"{other.Path}: a number or [least, most] is needed"),
            };

        public override void WriteJson(JsonWriter writer, ParticleRange value, JsonSerializer json) =>
            throw new NotSupportedException();
    }
}
