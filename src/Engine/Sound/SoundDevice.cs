using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>
/// The audio output. A thread mixes half a second ahead into native memory, from which the device takes it without running
/// managed code, so a garbage collection tears no gap. What changes meanwhile is mixed anew in place, and is heard as early as if
/// nothing lay ahead. A machine without a sound card gets a silent device with the same timing.
/// </summary>
public sealed unsafe class SoundDevice : IDisposable
{
    private const int BlockSamples = SoundMixer.BlockSamples;
    private const int BlockBytes = BlockSamples * 2 * sizeof(float);

    /// <summary>The ring also holds what the device is taking at the moment.</summary>
    private const int RingBlocks = SoundMixer.KeptBlocks;
    private const int BlocksAhead = 100;

    /// <summary>A device takes no more at a time. They are mixed anew before it may take the next.</summary>
    private const int BlocksTaken = 16;

    /// <summary>The frame thread mixes so many anew, for the time in which the sound thread may be held up, and leaves it the rest.</summary>
    private const int UrgentBlocks = 32;

    /// <summary>What the device has taken is heard within so many samples.</summary>
    private const int SamplesTaken = 3 * BlocksTaken * BlockSamples;

    private readonly SoundMixer _mixer;
    private readonly ManualResetEventSlim _closing = new();
    private SDL_AudioStream* _stream;
    private float* _ring;
    private Thread? _thread;
    private long _begin;
    private long _end;
    private long _clock;

    private SoundDevice(SoundMixer mixer) => _mixer = mixer;

    /// <summary>The mixer's sample that the device takes next, as of the latest mixing.</summary>
    internal long Clock => Volatile.Read(ref _clock);

    /// <summary>Null if there is no device at all; the game's frames then advance the audio clock.</summary>
    public static SoundDevice? Open(SoundMixer mixer)
    {
        var device = new SoundDevice(mixer);
        if (device.TryOpen())
        {
            return device;
        }

        Log.Warning("There is no sound device, the game runs silently: {0}", SDL_GetError());
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        return device.TryOpen() ? device : null;
    }

    public void Dispose()
    {
        if (_stream is null)
        {
            return;
        }

        FadeOut();
        _closing.Set();
        _thread!.Join();
        lock (_mixer.Gate)
        {
            _mixer.Return(FindNextBlock());
            _mixer.Device = null;
        }

        Close();
    }

    /// <summary>Lets a change be heard at once.</summary>
    internal void MixAnew()
    {
        lock (_mixer.Gate)
        {
            SDL_LockAudioStream(_stream);
            var next = FindNextBlock();
            _mixer.Return(next);
            MixUntil(next + (BlocksTaken * BlockSamples));
            SDL_UnlockAudioStream(_stream);
            MixUntil(next + (UrgentBlocks * BlockSamples));
        }
    }

    /// <summary>
    /// On a busy machine the system's own threads come late, too: a longer buffer than usual bridges that, for which a tap is
    /// heard some 40 ms later. On Linux they and the sound thread inherit this thread's priority.
    /// </summary>
    private bool TryOpen()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "4096"u8);
        SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_HIGH);
        try
        {
            return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && TryPlay();
        }
        finally
        {
            SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_NORMAL);
        }
    }

    private bool TryPlay()
    {
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundMixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, null, 0);
        if (_stream is null)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }

        _ring = (float*)NativeMemory.AllocZeroed(RingBlocks * BlockBytes);
        _begin = _end = _clock = _mixer.MixedClock;
        _mixer.Device = this;
        _thread = new Thread(MixAhead) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        _thread.Start();
        return SDL_ResumeAudioStreamDevice(_stream);
    }

    private void FadeOut()
    {
        _mixer.StopAll();
        MixAnew();
        var silence = Clock + SamplesTaken;
        SpinWait.SpinUntil(() => Clock >= silence, TimeSpan.FromSeconds(0.3));
    }

    private void Close()
    {
        SDL_DestroyAudioStream(_stream);
        NativeMemory.Free(_ring);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void MixAhead()
    {
        do
        {
            while (MixNextBlock())
            {
            }
        }
        while (!_closing.Wait(TimeSpan.FromMilliseconds(15)));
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
