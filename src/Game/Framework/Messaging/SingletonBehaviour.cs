namespace Quillfen.Game.Framework;

/// <summary>A singleton component. The first instance stays; any duplicate destroys itself.</summary>
public abstract class SingletonBehaviour<T> : Component
    where T : SingletonBehaviour<T>, new()
{
    private static T? _current;

    /// <summary>The current instance; created on a new object when there is none.</summary>
    public static T Instance => Find() ?? new SceneObject(typeof(T).FullName!).Add<T>();

    public static bool HasInstance => Find() != null;

    /// <summary>Whether the instance's object survives changes of the main scene.</summary>
    protected virtual bool IsDontDestroyOnLoad => true;

    protected override void OnCreated()
    {
        if (Find() is { } first && first != this)
        {
            Log.Error("A second {0} is removed; the first is on '{1}'", typeof(T).FullName, first.Object.Name);
            Destroy();
            return;
        }

        _current = (T)this;
        if (IsDontDestroyOnLoad)
        {
            Object.KeepAlive();
        }
    }

    private static T? Find() => _current is { IsAlive: true } ? _current : _current = GameHost.Current.Scenes.FindFirst<T>();
}
