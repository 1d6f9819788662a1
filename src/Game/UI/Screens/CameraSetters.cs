namespace Quillfen.Game.UI;

/// <summary>Keeps a thing of the world in proportion on other screens.</summary>
public sealed class AspectSetter : Component
{
    public void SetAspect() => Place.Scale /= ModifyDisplayAspect.GetModifyAspectValue();
}

/// <summary>Lets the camera on the same object see as much on other screens.</summary>
public sealed class CameraSizeSetter : Component
{
    protected override void OnCreated()
    {
        if (Object.Get<Camera>() is { } camera)
        {
            camera.Size *= ModifyDisplayAspect.GetModifyAspectValue();
        }
    }
}

/// <summary>The camera behind all others, of which one lives for the whole run.</summary>
public sealed class MerginCameraPresenter : SingletonBehaviour<MerginCameraPresenter>
{
    protected override void OnCreated()
    {
        // Every scene may bring one; all but the first go without a word.
        if (HasInstance && Instance != this)
        {
            Object.Destroy();
        }
        else
        {
            base.OnCreated();
        }
    }
}
