using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine.Skeletons;

/// <summary>
/// A jointed model that plays animations by name. Its feet stand at the object's pivot and it looks left; a negative
/// horizontal scale of the place mirrors it. Heroes are 155 pixels high, in the interface as in the world.
/// </summary>
[Element("skeleton")]
public sealed class Skeleton : Graphic
{
    /// <summary>Pixels of the reference screen for one unit of a model.</summary>
    private const float PixelsPerUnit = 0.1f;

    /// <summary>The rectangle of the placeholder for a model that fails to load, as high as a hero.</summary>
    private static readonly SKRect StandIn = new(-400, -1550, 400, 0);

    private readonly SkeletonMaterial _material = new();
    private readonly List<(SceneObject Thing, int Bone)> _attached = [];
    private readonly Dictionary<string, SlotState> _slots = [];
    private readonly SkeletonTrack _track;
    private Puppet? _puppet;
    private bool _isMissing;
    private float _scale = PixelsPerUnit;

    public Skeleton()
    {
        _track = new SkeletonTrack(this);
        IsTouchable = false;
    }

    /// <summary>Raised when an animation ends, and after each cycle of a loop.</summary>
    public event Action<string>? Finished;

    /// <summary>Raised at an animation's hit time.</summary>
    public event Action<string>? Hit;

    public SkeletonModel? Model
    {
        get;
        set
        {
            field = value;
            _puppet = value?.NewPuppet();
            _material.ForgetTint();
            Skin = SkeletonModel.NormalSkin;
            ResetSlots();
            _track.Clear();
            PlayFirst();
        }
    }

    /// <summary>The address of the model, for templates.</summary>
    public AssetReference? Source { get; set; }

    /// <summary>The animation that is played in a loop as soon as there is a model.</summary>
    public string Animation { get; set; } = "Idle";

    /// <summary>The name of the animation that plays or has played last.</summary>
    public string Current => _track.Name;

    /// <summary>Seconds since the current animation began. Setting it shows that moment, without signals.</summary>
    public float Time
    {
        get => _track.Time;
        set
        {
            _track.Time = value;
            Changed();
        }
    }

    /// <summary>Playback speed; 0 pauses.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>"normal", or another look that the model has, as "damage".</summary>
    public string Skin
    {
        get;
        set
        {
            field = value;
            _puppet?.Look = value == SkeletonModel.NormalSkin ? "" : value;
            Changed();
        }
    } = SkeletonModel.NormalSkin;

    /// <summary>0 shows the model whole, 1 has dissolved it.</summary>
    public float Dissolve { get => _material.Dissolve; set => Set(value, _material.Dissolve, v => _material.Dissolve = v); }

    /// <summary>Outline colour; transparent for none.</summary>
    public SKColorF Outline { get => _material.Outline; set => Set(value, _material.Outline, v => _material.Outline = v); }

    public bool Has(string animation) => Model?.Sheet.Motions.ContainsKey(animation) == true;

    /// <summary>Seconds of an animation, 0 when the model does not have it.</summary>
    public float LengthOf(string animation) => Has(animation) ? Model!.Sheet.Motions[animation].Seconds : 0;

    /// <summary>Plays an animation at once and forgets what was queued. One that does not loop stays at its end.</summary>
    public void Play(string animation, bool loop = false)
    {
        if (IsKnown(animation))
        {
            _track.Play(animation, loop);
        }
    }

    /// <summary>
    /// Plays an animation faster or slower, so that its hit falls after the given seconds. The rest of it has its own pace,
    /// and then the model returns to <see cref="Animation"/>.
    /// </summary>
    public void Strike(string animation, float seconds)
    {
        if (IsKnown(animation))
        {
            _track.Play(animation, loop: false);
            _track.HitAfter(seconds);
            Queue(Animation, loop: true);
        }
    }

    /// <summary>Queues an animation after the current one, or after the current cycle of a loop.</summary>
    public void Queue(string animation, bool loop = false)
    {
        if (IsKnown(animation))
        {
            _track.Queue(animation, loop);
        }
    }

    public SlotState SlotOf(string piece) => _slots.GetValueOrDefault(piece);

    public void SetSlot(string piece, SlotState state)
    {
        if (_puppet is null || _puppet.Bone(piece) < 0)
        {
            Log.Error("The model '{0}' has no piece '{1}'", Model?.Name, piece);
            return;
        }

        _slots[piece] = state;
        _puppet.Hide(piece, state == SlotState.CustomRemove);
        Changed();
    }

    /// <summary>Resets every piece to what the skin and the animation show.</summary>
    public void ResetSlots()
    {
        foreach (var piece in _slots.Keys)
        {
            _puppet?.Hide(piece, false);
        }

        _slots.Clear();
        Changed();
    }

    /// <summary>Attaches an object to one of the model's pieces, so that it follows it.</summary>
    public void Attach(SceneObject thing, string piece)
    {
        var bone = _puppet?.Bone(piece) ?? -1;
        thing.SetParent(Object);
        thing.Place.AnchorMin = thing.Place.AnchorMax = Place.Pivot;
        if (bone >= 0)
        {
            _attached.Add((thing, bone));
        }
    }

    protected override void OnCreated()
    {
        GameHost.Current.Motions.Add(_track);
        PlayFirst();
        if (Source is { IsValid: true } source && Model is null)
        {
            Load(source.Address).Forget();
        }
    }

    protected override void OnEnabled() => _scale = PixelsPerUnit * PixelSize;

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        canvas.Translate(Place.Pivot.X * extent.X, (1 - Place.Pivot.Y) * extent.Y);
        canvas.Scale(_scale);
        if (_puppet is not null && Current.Length > 0)
        {
            _track.Pose(_puppet);
            _material.Draw(canvas, _puppet, Tint);
        }
        else if (_isMissing)
        {
            canvas.DrawImage(Sprite.Missing.Image, StandIn, new SKSamplingOptions(SKFilterMode.Nearest), null);
        }
    }

    /// <summary>Called once a frame after the animation has moved on.</summary>
    internal void Moved()
    {
        if (!IsActive)
        {
            return;
        }

        Changed();
        if (_attached.Count > 0 && _puppet is not null)
        {
            _track.Pose(_puppet);
            _attached.RemoveAll(static attached => !attached.Thing.IsAlive);
            foreach (var (thing, bone) in _attached)
            {
                var (at, turn) = _puppet.Joint(bone);
                thing.Place.Position = new Vector2(at.X, -at.Y) * _scale;
                thing.Place.Rotation = -turn;
            }
        }
    }

    internal void SignalEnd(string animation) => Finished?.Invoke(animation);

    internal void SignalHit(string animation) => Hit?.Invoke(animation);

    private async Task Load(string address)
    {
        try
        {
            Model = await this.LoadAsset<SkeletonModel>(address);
        }
        catch (AssetMissingException failure)
        {
            MissingPictures.Tell(failure);
            _isMissing = true;
            Changed();
        }
    }

    private void PlayFirst()
    {
        if (IsCreated && Current.Length == 0 && Has(Animation))
        {
            Play(Animation, loop: true);
        }
    }

    private bool IsKnown(string animation)
    {
        if (Has(animation))
        {
            return true;
        }

        Log.Error("The model '{0}' has no animation '{1}'", Model?.Name, animation);
        return false;
    }

    private void Set<T>(T value, T before, Action<T> set)
    {
        if (!EqualityComparer<T>.Default.Equals(value, before))
        {
            set(value);
            Changed();
        }
    }
}
