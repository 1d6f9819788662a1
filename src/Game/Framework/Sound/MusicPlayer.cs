/*
 * Turns each music request, whose clips are loaded beforehand, into an immediate start, a wait, a
 * fade or a stop. An intro or a single clip plays on the first source, and the loop after an intro
 * is scheduled on the second. Fades are tweens that set both volumes, and the music due after a
 * fade-out waits in a field until the fade finishes.
 */
namespace Quillfen.Game.Framework;

/// <summary>Plays music on two sources, so that a loop follows its intro without a gap, and fades both together.</summary>
internal sealed class MusicPlayer(SoundManager manager)
{
    /// <summary>Volume units per second.</summary>
    private const float FadeSpeed = 0.9f;

    private Tween? _fade;
    private Tween? _rise;
    private SoundManagementRequest? _afterFade;

    private SoundSource Intro => manager.BGMSource;

    private SoundSource Loop => manager.BGMLoopSource;

    private bool Sounds => Intro.IsPlaying || Loop.IsPlaying;

    public void Follow(SoundManagementRequest request)
    {
        switch (request.SoundEvent)
        {
            case SoundEvent.PlayNow:
                Play(request);
                break;
            case SoundEvent.PlayFade:
                FadeOut(request, request.FadeOutSeconds);
                break;
            case SoundEvent.PlayNext:
                PlayNext(request).Forget();
                break;
            case SoundEvent.StopNow:
                Stop();
                break;
            case SoundEvent.StopFade:
                FadeOut(null, request.FadeOutSeconds);
                break;
            default:
                Log.Error("Unknown message. {0}", Environment.StackTrace);
                break;
        }
    }

    private void Play(SoundManagementRequest request)
    {
        if (IsPlaying(request))
        {
            Keep(request);
            return;
        }

        Stop();
        // Must follow Stop, which cancels any rising fade and resets the volume to the stored one.
        FadeIn(request);
        Intro.Clip = request.Clip;
        Intro.IsLoop = request.IsLoop;
        var begin = Intro.Play();
        if (request.SubRequest is not { Clip: { } clip } following)
        {
            return;
        }

        Loop.Clip = clip;
        Loop.IsLoop = following.IsLoop;
        // Scheduled on the sample where the intro ends: an intro of 96000 samples begun at 5000
        // puts the loop at 101000.
        Loop.PlayAt(begin + Intro.Clip!.Samples);
    }

    private async Task PlayNext(SoundManagementRequest request)
    {
        if (Loop.IsPlaying && Loop.Clip == request.Clip)
        {
            return;
        }

        // Looping music would never end, so it is not waited for and gets replaced at once.
        await Frames.Until(() => Loop.IsLoop || !Loop.IsPlaying, manager.Ended);
        // A newer music request may have arrived during the wait; then this one is dropped.
        if (manager.NowPlayBGMRequest == request)
        {
            Play(request);
        }
    }

    private void Stop()
    {
        EndFade();
        foreach (var source in new[] { Intro, Loop })
        {
            source.Stop();
            source.Clip = null;
        }
    }

    /// <summary>Fades to silence or to the next music. A fade in progress continues, and only its target changes.</summary>
    private void FadeOut(SoundManagementRequest? next, float? seconds)
    {
        if (next != null && IsPlaying(next))
        {
            Keep(next);
            return;
        }

        // Set before the check below, so a request during a fade only swaps what follows it; null
        // makes the fade end in silence.
        _afterFade = next;
        if (_fade != null)
        {
            return;
        }

        _rise?.Cancel();
        // With nothing audible the volume counts as 0 and the fade lasts 0 seconds. Otherwise,
        // without a requested length, a volume of 0.45 takes 0.45 / 0.9 = 0.5 seconds.
        var volume = Sounds ? Intro.Volume : 0;
        _fade = Tween.Value(manager, volume, 0f, volume > 0 ? seconds ?? (volume / FadeSpeed) : 0, SetVolume)
            .With(Ease.Linear).InRealTime().Then(FinishFade);
    }

    private void FinishFade()
    {
        // Read first, because Stop clears the field through EndFade.
        var next = _afterFade;
        Stop();
        if (next != null)
        {
            Play(next);
        }
    }

    private void FadeIn(SoundManagementRequest request)
    {
        SetVolume(request.FadeInSeconds > 0 ? 0 : VolumeOf(request));
        if (request.FadeInSeconds > 0)
        {
            _rise = Tween.Value(manager, 0f, VolumeOf(request), request.FadeInSeconds, SetVolume).With(Ease.Linear).InRealTime();
        }
    }

    /// <summary>The requested music is playing already and goes on, at the request's volume.</summary>
    private void Keep(SoundManagementRequest request)
    {
        EndFade();
        SetVolume(VolumeOf(request));
    }

    private static float VolumeOf(SoundManagementRequest request) => SoundVolume.GetVolume(SoundChannel.BGM) * request.Volume;

    private void EndFade()
    {
        _rise?.Cancel();
        _fade?.Cancel();
        _fade = null;
        _afterFade = null;
        // Undoes a half-finished fade, but without the request's own factor, so callers that go on
        // playing set the volume again afterwards.
        manager.SetVolume(SoundChannel.BGM);
    }

    private void SetVolume(float volume) => Intro.Volume = Loop.Volume = volume;

    /// <summary>
    /// The first source keeps its clip while the loop plays, so a request for the same intro still
    /// matches then.
    /// </summary>
    private bool IsPlaying(SoundManagementRequest request) => Sounds && Intro.Clip == request.Clip;
}
