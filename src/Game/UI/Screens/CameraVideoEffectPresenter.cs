using Quillfen.Game.Quest;

namespace Quillfen.Game.UI.View;

/// <summary>Puts the effects of stories over the whole picture.</summary>
public sealed class CameraVideoEffectPresenter : Component
{
    /// <summary>Unknown names change nothing.</summary>
    public void AddVideoEffect(string className) => GameHost.Current.PictureEffects.Add(className);

    /// <summary>
    /// A name that is no effect of its own, such as "All", removes them all; so do two that leave traces.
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
