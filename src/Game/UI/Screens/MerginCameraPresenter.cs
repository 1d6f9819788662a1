namespace Quillfen.Game.UI;

/// <summary>The persistent singleton camera that draws behind all others.</summary>
public sealed class MerginCameraPresenter : SingletonBehaviour<MerginCameraPresenter>
{
    protected override void OnCreated()
    {
        // Any scene may contain one; duplicates are destroyed silently.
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
