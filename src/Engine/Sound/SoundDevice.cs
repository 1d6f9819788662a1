using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>
/// An open audio device. A thread mixes half a second ahead into native memory, from which the device takes it without running
/// managed code, so a garbage collection tears no gap. What changes meanwhile is mixed anew in place, and is heard as early as if
/// nothing lay ahead.
/// </summary>
internal sealed unsafe class SoundDevice
{
    /// <summary>
    /// A device takes no more samples at a time; they are mixed anew before it may take the next. On a busy machine the system's own
    /// threads come late, too: more than usual bridge that, for which a tap is heard some 40 ms later.
    /// </summary>
    public const int TakenAtOnce = 4096;

    private const int BlockSamples = SoundMixer.BlockSamples;
    private const int BlockBytes = BlockSamples * 2 * sizeof(float);

    /// <summary>The ring also holds what the device is taking at the moment.</summary>
    private const int RingBlocks = SoundMixer.KeptBlocks;
    private const int BlocksAhead = 100;

    /// <summary>What a device has taken is heard within so many samples.</summary>
    private const int HeardWithin = 3 * TakenAtOnce;

    /// <summary>The frame thread mixes so many anew, for the time in which the sound thread may be held up, and leaves it the rest.</summary>
    private const int UrgentBlocks = 32;

    /// <summary>Seconds. A device that takes nothing for longer isn't late but suspended.</summary>
    private const double LongestGap = 0.5;

    /// <summary>Seconds. A server without a sound card may need two of them to begin.</summary>
    private const double LongestWait = 3;

    private readonly SoundMixer _mixer;
    private readonly SDL_AudioStream* _stream;
    private readonly float* _ring = (float*)NativeMemory.AllocZeroed(RingBlocks * BlockBytes);
    private readonly ManualResetEventSlim _leaving = new();
    private readonly Thread _thread;
    private long _begin;
    private long _end;
    private long _clock;
    private long _takenUntil;
    private long _takenAt;

    private SoundDevice(SoundMixer mixer, SDL_AudioStream* stream)
    {
        _mixer = mixer;
        _stream = stream;
        _thread = new Thread(MixAhead) { Name = "Sound", IsBackground = true };
    }

    /// <summary>The mixer's sample that the device takes next, as of the latest mixing.</summary>
    public long Clock => Volatile.Read(ref _clock);

    /// <summary>Some sound servers leave a device open that takes nothing any more when they end.</summary>
    public bool IsStuck => SecondsIdle > LongestWait;

    private double SecondsIdle => Stopwatch.GetElapsedTime(Volatile.Read(ref _takenAt)).TotalSeconds;

    /// <summary>Null if there is none. Any thread may open it.</summary>
    public static SoundDevice? Open(SoundMixer mixer)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{TakenAtOnce}");
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundMixer.Rate };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, null, 0);
        if (stream is null)
        {
            return null;
        }

        SDL_ResumeAudioStreamDevice(stream); // This may wait for an output that hangs, so the frame thread doesn't do it later.
        return new SoundDevice(mixer, stream);
    }

    /// <summary>From now on the device moves the mixer's clock, and not the frames.</summary>
    public void Play()
    {
        _begin = _end = _clock = _takenUntil = _mixer.MixedClock;
        _takenAt = Stopwatch.GetTimestamp();
        _mixer.Device = this;
        _thread.Start();
    }

    public void FadeOut()
    {
        _mixer.StopAll();
        MixAnew();
        var silence = Clock + HeardWithin;
        SpinWait.SpinUntil(() => Clock >= silence, TimeSpan.FromSeconds(0.3));
    }

    /// <summary>Gives the clock back to the frames.</summary>
    public void Stop()
    {
        _leaving.Set();
        _thread.Join();
        lock (_mixer.Gate)
        {
            _mixer.Return(FindNextBlock());
            _mixer.Device = null;
        }
    }

    /// <summary>Waits for as long as the output is suspended. Any thread may close it.</summary>
    public void Close()
    {
        SDL_DestroyAudioStream(_stream);
        NativeMemory.Free(_ring);
    }

    /// <summary>Lets a change be heard at once.</summary>
    public void MixAnew()
    {
        lock (_mixer.Gate)
        {
            SDL_LockAudioStream(_stream);
            var next = FindNextBlock();
            _mixer.Return(next);
            MixUntil(next + TakenAtOnce);
            SDL_UnlockAudioStream(_stream);
            MixUntil(next + (UrgentBlocks * BlockSamples));
        }
    }

    private void MixAhead()
    {
        SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_HIGH);
        do
        {
            PassUntaken();
            while (MixNextBlock())
            {
            }
        }
        while (!_leaving.Wait(TimeSpan.FromMilliseconds(15)));
    }

    /// <summary>While the output is suspended, sounds go by unheard in about their time. They would all burst out after it.</summary>
    private void PassUntaken()
    {
        lock (_mixer.Gate)
        {
            var next = FindNextBlock();
            if (_clock != _takenUntil)
            {
                _takenUntil = _clock;
                Volatile.Write(ref _takenAt, Stopwatch.GetTimestamp());
            }
            else if (SecondsIdle > LongestGap)
            {
                SDL_ClearAudioStream(_stream);
                _takenUntil = _end = Math.Min(_end, next + (3 * BlockSamples));
            }
        }
    }

    /// <summary>The gate opens after each block, so that the frame thread never waits for long.</summary>
    private bool MixNextBlock()
    {
        lock (_mixer.Gate)
        {
            FindNextBlock();
            if (_mixer.MixedClock < _end)
            {
                MixUntil(_mixer.MixedClock + BlockSamples);
                return true;
            }

            if (_end - _clock >= BlocksAhead * BlockSamples)
            {
                return false;
            }

            var block = BlockAt(_end);
            _end += BlockSamples;
            MixUntil(_end);
            return SDL_PutAudioStreamDataNoCopy(_stream, (nint)block, BlockBytes, null, 0);
        }
    }

    /// <summary>Sets the clock, and returns the beginning of the first block that the device has not begun to take.</summary>
    private long FindNextBlock()
    {
        Volatile.Write(ref _clock, _end - (SDL_GetAudioStreamQueued(_stream) / (2 * sizeof(float))));
        var taken = (_clock - _begin + BlockSamples - 1) / BlockSamples;
        return _begin + (taken * BlockSamples);
    }

    /// <summary>Mixes what lies ahead, but no new blocks.</summary>
    private void MixUntil(long end)
    {
        while (_mixer.MixedClock < Math.Min(end, _end))
        {
            _mixer.Mix(new Span<float>(BlockAt(_mixer.MixedClock), BlockSamples * 2));
        }
    }

    private float* BlockAt(long clock) => _ring + ((clock - _begin) / BlockSamples % RingBlocks * BlockSamples * 2);
}
