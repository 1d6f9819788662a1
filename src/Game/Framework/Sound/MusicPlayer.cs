namespace Quillfen.Game.Framework;

/// <summary>Plays music on two sources, so that a loop follows its intro without a gap, and fades both together.</summary>
sealed class MusicPlayer(SoundManager manager)
{
    /// <summary>Volume units per second.</summary>
    const float FadeSpeed = 0.9f;

    Tween? fade;
    SoundManagementRequest? afterFade;

    SoundSource Intro => manager.BGMSource;

    SoundSource Loop => manager.BGMLoopSource;

    bool Sounds => Intro.IsPlaying || Loop.IsPlaying;

    public void Follow(SoundManagementRequest request)
    {
        switch (request.SoundEvent)
        {
            case SoundEvent.PlayNow:
                Play(request);
                break;
            case SoundEvent.PlayFade:
                FadeOut(request);
                break;
            case SoundEvent.PlayNext:
                PlayNext(request).Forget();
                break;
            case SoundEvent.StopNow:
                Stop();
                break;
            case SoundEvent.StopFade:
                FadeOut(null);
                break;
            default:
                Log.Error("Unknown message. {0}", Environment.StackTrace);
                break;
        }
    }

    void Play(SoundManagementRequest request)
    {
        if (IsPlaying(request))
        {
            EndFade();
            return;
        }
        Stop();
        Intro.Clip = request.Clip;
        Intro.IsLoop = request.IsLoop;
        var begin = Intro.Play();
        if (request.SubRequest is not { Clip: { } clip } following) return;
        Loop.Clip = clip;
        Loop.IsLoop = following.IsLoop;
        Loop.PlayAt(begin + Intro.Clip!.Samples);
    }

    async Task PlayNext(SoundManagementRequest request)
    {
        if (Loop.IsPlaying && Loop.Clip == request.Clip) return;
        await Frames.Until(() => Loop.IsLoop || !Loop.IsPlaying, manager.Ended);
        if (manager.NowPlayBGMRequest == request) Play(request);
    }

    void Stop()
    {
        EndFade();
        foreach (var source in new[] { Intro, Loop })
        {
            source.Stop();
            source.Clip = null;
        }
    }

    /// <summary>Ends in silence or in the next music. A fade under way goes on and only leads elsewhere.</summary>
    void FadeOut(SoundManagementRequest? next)
    {
        if (next != null && IsPlaying(next))
        {
            EndFade();
            return;
        }
        afterFade = next;
        if (fade != null) return;
        var volume = Sounds ? Intro.Volume : 0;
        fade = Tween.Value(manager, volume, 0f, volume / FadeSpeed, SetVolume)
            .With(Ease.Linear).InRealTime().Then(FinishFade);
    }

    void FinishFade()
    {
        var next = afterFade;
        Stop();
        if (next != null) Play(next);
    }

    void EndFade()
    {
        fade?.Cancel();
        fade = null;
        afterFade = null;
        manager.SetVolume(SoundChannel.BGM);
    }

    void SetVolume(float volume) => Intro.Volume = Loop.Volume = volume;

    bool IsPlaying(SoundManagementRequest request) => Sounds && Intro.Clip == request.Clip;
}
