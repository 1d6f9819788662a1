namespace Quillfen.Game.Adv;

/// <summary>
/// A story's sound effects and ambience, at the player's volume for effects. They have sources of their own, so they mix
/// with each other and with the interface, and no loop outlives its story.
/// </summary>
public sealed class AdvSound : Component
{
    private readonly Dictionary<SoundClip, SoundSource> _effects = [];

    public SoundSource? Ambience { get; private set; }

    private static float PlayerVolume => SoundVolume.GetVolume(SoundChannel.SE);

    public void PlaySe(SoundClip clip, float volume, bool isLoop)
    {
        var source = _effects.GetValueOrDefault(clip) ?? (_effects[clip] = Object.Add<SoundSource>());
        (source.Clip, source.Volume, source.IsLoop) = (clip, volume * PlayerVolume, isLoop);
        if (isLoop)
        {
            source.Play();
        }
        else
        {
            source.PlayOneShot(clip);
        }
    }

    public void PlayAmbience(SoundClip clip, float volume, bool isLoop, float fadeInSeconds, float fadeOutSeconds)
    {
        StopAmbience(fadeOutSeconds);
        var source = Ambience = Object.Add<SoundSource>();
        var goal = volume * PlayerVolume;
        (source.Clip, source.Volume, source.IsLoop) = (clip, fadeInSeconds > 0 ? 0 : goal, isLoop);
        source.Play();
        Fade(source, goal, fadeInSeconds);
    }

    public void StopAmbience(float fadeOutSeconds)
    {
        if (Ambience is { } source)
        {
            Fade(source, 0, fadeOutSeconds).Then(source.Destroy);
            Ambience = null;
        }
    }

    public void Stop()
    {
        Object.GetAll<SoundSource>().ToList().ForEach(source => source.Destroy());
        _effects.Clear();
        Ambience = null;
    }

    private static Tween Fade(SoundSource source, float volume, float seconds) =>
        Tween.To(source, () => source.Volume, value => source.Volume = value, volume, seconds).With(Ease.Linear).InRealTime();
}
