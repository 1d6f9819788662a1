/*
 * Simulates and draws the particles of one effect in arrays allocated once at its capacity. Add
 * fills a slot, Move ages the particles and closes the gaps left by dead ones, and Draw turns each
 * live particle into a source rectangle, a matrix and a colour for one atlas call. Slots below
 * Count are live in all arrays. Simulation has y upwards and angles counterclockwise; Place
 * converts both for the canvas.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>The live particles of one emitter, drawn in one batch.</summary>
internal sealed class ParticleBuffer
{
    /// <summary>Resolution of the look-up tables for size and colour over lifetime.</summary>
    private const int Steps = 32;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly ParticleEffect _effect;
    private readonly Particle[] _particles;
    private readonly SKRect[] _sources;
    private readonly SKRotationScaleMatrix[] _places;
    private readonly SKColor[] _colors;
    /// <summary>
    /// Entry i holds the value at i / 32 of a lifetime, with both ends included.
    /// </summary>
    private readonly float[] _sizes = new float[Steps + 1];
    private readonly SKColorF[] _tints = new SKColorF[Steps + 1];
    private readonly SKPaint _paint = new();
    /// <summary>
    /// How many slots the last Draw filled, so that the next one clears only those no longer used.
    /// </summary>
    private int _drawn;

    public ParticleBuffer(ParticleEffect effect)
    {
        _effect = effect;
        _particles = new Particle[effect.Capacity];
        _sources = new SKRect[_particles.Length];
        _places = new SKRotationScaleMatrix[_particles.Length];
        _colors = new SKColor[_particles.Length];
        _paint.BlendMode = effect.IsGlowing ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        for (var i = 0; i <= Steps; i++)
        {
            _sizes[i] = effect.SizeOverLife?.At(i / (float)Steps) ?? 1;
        }

        SetColors(effect.ColorOverLife);
    }

    public int Count { get; private set; }

    /// <summary>
    /// Without keys the table is white and only the tint given to Draw shows. Live particles also
    /// take the new colours, since the table is read at each Draw.
    /// </summary>
    public void SetColors(Keys? overLife)
    {
        for (var i = 0; i <= Steps; i++)
        {
            var life = i / (float)Steps;
            _tints[i] = overLife is null
                ? new SKColorF(1, 1, 1, 1)
                : new SKColorF(overLife.At(life), overLife.At(life, 1), overLife.At(life, 2), overLife.At(life, 3));
        }
    }

    /// <summary>Adds a particle; a full buffer reuses its oldest slot.</summary>
    public void Add(Vector2 at, Random chance, float flip)
    {
        // Degrees become radians: 0 launches to the right and 90 upwards.
        var direction = _effect.Direction.Any(chance) * MathF.PI / 180;
        // Flip is the probability of a mirrored turn and spin: 0 mirrors none, 1 mirrors all. The
        // launch direction stays as it is.
        var sense = chance.NextSingle() < flip ? -1 : 1;
        // The random offsets run from -0.5 to 0.5, so a width of 100 spreads particles up to 50 to
        // either side.
        var area = new Vector2(_effect.Area[0], _effect.Area[1]);
        _particles[Count < _particles.Length ? Count++ : 0] = new Particle
        {
            Position = at + (area * new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f)),
            Speed = new Vector2(MathF.Cos(direction), MathF.Sin(direction)) * _effect.Speed.Any(chance),
            Life = Math.Max(0.001f, _effect.Life.Any(chance)),
            Size = _effect.Size.Any(chance),
            Angle = _effect.Turn.Any(chance) * sense,
            Spin = _effect.Spin.Any(chance) * sense,
            Strip = chance.Next(_effect.Pictures.Strips.Length),
        };
    }

    /// <summary>
    /// Old drawing data stays in the arrays until the next Draw blanks it by means of the previous
    /// count.
    /// </summary>
    public void Clear() => Count = 0;

    /// <summary>
    /// Survivors are moved forward in their order. The write index never passes the read index, so
    /// no particle is overwritten before it has been read.
    /// </summary>
    public void Move(float seconds)
    {
        var gravity = new Vector2(_effect.Gravity[0], _effect.Gravity[1]) * seconds;
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            // This is a copy of the struct; changes last only because it is written back below.
            var particle = _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                continue;
            }

            // The limit at 0 keeps a long step from reversing the motion: drag 2 over 0.1 s leaves
            // 0.8 of the speed, over 1 s nothing. Position then uses the new speed.
            particle.Speed = (particle.Speed + gravity) * Math.Max(0, 1 - (_effect.Drag * seconds));
            particle.Position += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
            _particles[kept++] = particle;
        }

        Count = kept;
    }

    /// <summary>Draws in pixels of the reference screen around the origin.</summary>
    public void Draw(SKCanvas canvas, SKColorF tint)
    {
        for (var i = 0; i < Count; i++)
        {
            Place(i, _particles[i], tint);
        }

        // The arrays keep their length; unused slots draw nothing.
        for (var i = Count; i < _drawn; i++)
        {
            _places[i] = default;
            _sources[i] = default;
        }

        _drawn = Count;
        // White changes nothing when multiplied, and at angle 0 the matrix offset is the picture's
        // top left corner, so a plain image draw gives the same picture.
        if (Count == 1 && _particles[0].Angle == 0 && _colors[0] == SKColors.White)
        {
            DrawPlain(canvas, _sources[0], _places[0]);
        }
        else
        {
            canvas.DrawAtlas(_effect.Pictures.Image, _sources, _places, _colors, SKBlendMode.Modulate, Smooth, _paint);
        }
    }

    /// <summary>The processor draws one upright, untinted picture, such as a sequence's frame, several times faster than a batch.</summary>
    private void DrawPlain(SKCanvas canvas, SKRect source, SKRotationScaleMatrix place) => canvas.DrawImage(
        _effect.Pictures.Image, source, SKRect.Create(place.TX, place.TY, source.Width * place.SCos, source.Height * place.SCos),
        Smooth, _paint);

    private void Place(int i, in Particle particle, SKColorF tint)
    {
        var strip = _effect.Pictures.Strips[particle.Strip];
        // Stays below 1, because Move drops a particle once its age reaches its life; Add's
        // minimum life of 0.001 rules out division by zero.
        var life = particle.Age / particle.Life;
        // With a frame time the strip repeats: 4 frames of 0.1 s at age 0.55 give 5 % 4 = 1.
        // Otherwise it plays once per life: 0.6 of a life gives frame 2.
        var frame = _effect.FrameSeconds > 0 ? (int)(particle.Age / _effect.FrameSeconds) % strip.Length : (int)(life * strip.Length);
        var source = strip[Math.Min(frame, strip.Length - 1)];
        // Rounds down without blending between entries: age 0.5 of life 2 is 0.25, which reads
        // entry 8.
        var step = (int)(life * Steps);
        _sources[i] = source;
        // Angle and y are negated because canvas y grows downwards. Half the source size as anchor
        // puts the picture's centre on the position and turns it about that point.
        _places[i] = SKRotationScaleMatrix.CreateDegrees(
            particle.Size * _sizes[step] / _effect.Pictures.Scale,
            -particle.Angle,
            particle.Position.X,
            -particle.Position.Y,
            source.Width / 2,
            source.Height / 2);
        _colors[i] = (SKColor)Tinting.Multiply(_tints[step], tint);
    }

    private struct Particle
    {
        public Vector2 Position;
        public Vector2 Speed;
        public float Age;
        public float Life;
        public float Size;
        public float Angle;
        public float Spin;
        /// <summary>
        /// Chosen once in Add, so a particle keeps its strip for life.
        /// </summary>
        public int Strip;
    }
}
