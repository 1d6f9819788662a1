using Quillfen.Engine.Skeletons;

namespace Quillfen.Game.Spine;

/// <summary>An effect object on one model. Disposing it removes the object, or drops it if it is still loading.</summary>
internal sealed class ModelEffect : IDisposable
{
    private readonly Skeleton _skeleton;
    private SceneObject? _instance;
    private List<Graphic> _graphics = [];
    private bool _isDisposed;

    public ModelEffect(Skeleton skeleton, string address)
    {
        _skeleton = skeleton;
        Ready = Load(address);
        Ready.Forget();
    }

    public Task Ready { get; }

    /// <summary>Disposed, or an effect that has destroyed itself at its end.</summary>
    public bool IsGone => _isDisposed || _instance is { IsAlive: false };

    public void Play()
    {
        foreach (var emitter in _graphics.OfType<ParticleEmitter>())
        {
            emitter.Play();
        }
    }

    public void SortLikeModel()
    {
        foreach (var graphic in _graphics)
        {
            (graphic.Layer, graphic.Order) = (_skeleton.Layer, _skeleton.Order);
        }
    }

    public void Dispose()
    {
        _isDisposed = true;
        _instance?.Destroy();
    }

    private async Task Load(string address)
    {
        var template = await ResourceLoader.Load<Template>(address, _skeleton);
        if (_isDisposed)
        {
            return;
        }

        _instance = template.Create(_skeleton.Object);
        _graphics = _instance.FindAll<Graphic>(includeHidden: true);
        SortLikeModel();
        Play();
    }
}
