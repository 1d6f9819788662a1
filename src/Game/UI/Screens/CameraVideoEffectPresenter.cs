using Quillfen.Game.Quest;

namespace Quillfen.Game.UI.View;

/// <summary>Applies a scenario's full-screen post-processing effects.</summary>
public sealed class CameraVideoEffectPresenter : Component
{
    /// <summary>Unknown names change nothing.</summary>
    public void AddVideoEffect(string className) => GameHost.Current.PictureEffects.Add(className);

    /// <summary>
    /// An unknown name, such as "All", removes all effects; so do "VHSPause" and "VHSNoise", which leave artifacts.
    /// </summary>
    public void RemoveVideoEffect(string className)
    {
        var effects = GameHost.Current.PictureEffects;
        if (className is "VHSPause" or "VHSNoise" || !PictureEffects.Names.Contains(className))
        {
            effects.Clear();
        }
        else
        {
            effects.Remove(className);
        }
    }

    protected override void OnStarted() => Messenger.Receive<VellumVideoEffectMessage>().Subscribe(message =>
    {
        if (message.IsOn)
        {
            AddVideoEffect(message.ClassName);
        }
        else
        {
            RemoveVideoEffect(message.ClassName);
        }
    }).AddTo(this);

    protected override void OnDestroyed() => GameHost.Current.PictureEffects.Clear();
}
