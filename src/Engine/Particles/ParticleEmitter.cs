using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Shows a particle effect around its object's pivot. While the object is hidden its particles stand still.</summary>
[Element("particles")]
public sealed class ParticleEmitter : Graphic, IMotion
{
    private ParticleBuffer? _particles;
    private float _time;
    private float _due;
    private float _scale = 1;
    private bool _isMoving;

    public ParticleEmitter() => IsTouchable = false;

    MotionKind IMotion.Kind => MotionKind.Particles;

    public ParticleEffect? Effect
    {
        get;
        set
        {
            field = value;
            _particles = value is null ? null : new ParticleBuffer(value);
            _particles?.SetColors(ColorOverLife ?? value!.ColorOverLife);
            Changed();
        }
    }

    /// <summary>The address of the effect, for templates.</summary>
    public AssetReference? Source { get; set; }

    /// <summary>Replaces the effect's colours over a particle's life, also for those that live already.</summary>
    public Keys? ColorOverLife
    {
        get;
        set
        {
            field = value;
            _particles?.SetColors(value ?? Effect!.ColorOverLife);
            Changed();
        }
    }

    /// <summary>The share of particles that turn the other way round, for mirrored effects.</summary>
    public float FlipRotation { get; set; }

    /// <summary>Whether it is still emitting.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Living particles.</summary>
    public int Count => _particles?.Count ?? 0;

    /// <summary>Restarts emission; live particles are kept.</summary>
    public void Play()
    {
        // A window gets its canvas only after its objects were enabled.
        _scale = PixelSize;
        (_time, _due) = (0, 0);
        IsPlaying = true;
        Run();
    }

    /// <summary>Stops emission; live particles run to their end.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear()
    {
        _particles?.Clear();
        Changed();
    }

    /// <summary>
    /// Emits one particle at a world position or, in the UI, at a position relative to the screen's centre.
    /// </summary>
    public void EmitAt(Vector2 world)
    {
        _particles?.Add(Place.ToLocal(world) / _scale, GameHost.Current.Looks, FlipRotation);
        Run();
    }

    bool IMotion.Move(FrameTime time)
    {
        if (!IsAlive || _particles is null)
        {
            return _isMoving = false;
        }

        if (!IsActive)
        {
            return true;
        }

        _particles.Move(time.ScaledDelta);
        if (IsPlaying)
        {
            Emit(Effect!, time.ScaledDelta);
        }

        Changed();
        _isMoving = IsPlaying || Count > 0;
        if (!_isMoving && Effect!.DestroyAtEnd)
        {
            Object.Destroy();
        }

        return _isMoving;
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (Count > 0)
        {
            canvas.Translate(Place.Pivot.X * extent.X, (1 - Place.Pivot.Y) * extent.Y);
            canvas.Scale(_scale);
            _particles!.Draw(canvas, Tint);
        }
    }

    protected override void OnCreated()
    {
        if (Source is { IsValid: true } source && Effect is null)
        {
            Load(source.Address).Forget();
        }
    }

    protected override void OnEnabled()
    {
        _scale = PixelSize;
        PlayFirst();
    }

    private async Task Load(string address)
    {
        Effect = await this.LoadAsset<ParticleEffect>(address);
        PlayFirst();
    }

    private void PlayFirst()
    {
        if (Effect?.PlayOnStart == true && IsActive)
        {
            Play();
        }
    }

    private void Run()
    {
        if (!_isMoving)
        {
            _isMoving = true;
            GameHost.Current.Motions.Add(this);
        }
    }

    private void Emit(ParticleEffect effect, float seconds)
    {
        var before = _time;
        _time += seconds;
        _due += effect.Rate * (effect.IsLoop ? seconds : Math.Clamp(effect.Duration - before, 0, seconds));
        Burst(effect, before, _time);
        if (_time >= effect.Duration)
        {
            IsPlaying = effect.IsLoop;
            if (effect.IsLoop && effect.Duration > 0)
            {
                _time %= effect.Duration;
                Burst(effect, 0, _time);
            }
        }

        for (; _due >= 1; _due--)
        {
            _particles!.Add(Vector2.Zero, GameHost.Current.Looks, FlipRotation);
        }
    }

    private void Burst(ParticleEffect effect, float from, float to)
    {
        foreach (var burst in effect.Bursts)
        {
            if (burst[0] >= from && burst[0] < to)
            {
                _due += burst[1];
            }
        }
    }
}
