using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Engine;

/// <summary>
/// The settings of a particle effect. Lengths are reference pixels, also in the world; y grows upwards. The format is
/// described in content/particles/README.md.
/// </summary>
public sealed class ParticleEffect
{
    /// <summary>Seconds of emission.</summary>
    [JsonProperty("duration")]
    public float Duration { get; init; } = 1;

    [JsonProperty("loop")]
    public bool IsLoop { get; init; }

    /// <summary>Begins whenever its object is shown.</summary>
    [JsonProperty("playOnStart")]
    public bool PlayOnStart { get; init; }

    /// <summary>Destroys its object when the last particle has died.</summary>
    [JsonProperty("destroyAtEnd")]
    public bool DestroyAtEnd { get; init; }

    /// <summary>Bursts as [seconds, count].</summary>
    [JsonProperty("bursts")]
    public List<float[]> Bursts { get; init; } = [];

    /// <summary>Particles emitted per second.</summary>
    [JsonProperty("rate")]
    public float Rate { get; init; }

    /// <summary>Seconds that a particle lives.</summary>
    [JsonProperty("life")]
    public ParticleRange Life { get; init; } = new(1, 1);

    /// <summary>Width and height of the emission area, centred on the object.</summary>
    [JsonProperty("area")]
    public float[] Area { get; init; } = [0, 0];

    [JsonProperty("speed")]
    public ParticleRange Speed { get; init; }

    /// <summary>Launch direction, in degrees counterclockwise from the right.</summary>
    [JsonProperty("direction")]
    public ParticleRange Direction { get; init; } = new(0, 360);

    /// <summary>Initial rotation in degrees, and spin in degrees per second.</summary>
    [JsonProperty("turn")]
    public ParticleRange Turn { get; init; }

    [JsonProperty("spin")]
    public ParticleRange Spin { get; init; }

    /// <summary>Acceleration, sideways and upwards.</summary>
    [JsonProperty("gravity")]
    public float[] Gravity { get; init; } = [0, 0];

    /// <summary>The fraction of speed lost per second.</summary>
    [JsonProperty("drag")]
    public float Drag { get; init; }

    /// <summary>A multiplier of the sprite's size.</summary>
    [JsonProperty("size")]
    public ParticleRange Size { get; init; } = new(1, 1);

    /// <summary>Size multiplier, keyed over a particle's lifetime from 0 to 1.</summary>
    [JsonProperty("sizeOverLife")]
    public Keys? SizeOverLife { get; init; }

    /// <summary>Tint in theme colours, keyed over a particle's lifetime from 0 to 1.</summary>
    [JsonProperty("colorOverLife")]
    public Keys? ColorOverLife { get; init; }

    /// <summary>Addresses of sprites, of which each particle takes one; "confetti_3_*" for all frames of one.</summary>
    [JsonProperty("pictures")]
    public List<string> PictureNames { get; init; } = [];

    /// <summary>Seconds for each frame of a picture; 0 spreads the frames over the particle's life.</summary>
    [JsonProperty("frame")]
    public float FrameSeconds { get; init; }

    /// <summary>Additive blending.</summary>
    [JsonProperty("glow")]
    public bool IsGlowing { get; init; }

    [JsonIgnore]
    public ParticlePictures Pictures { get; set; } = ParticlePictures.None;

    /// <summary>The maximum number of live particles.</summary>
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

    /// <summary>A one-shot frame animation is a single stationary particle.</summary>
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

/// <summary>A range from which each particle gets a random value: written as one number or as [min, max].</summary>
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
