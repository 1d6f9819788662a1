using SDL;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>
/// Keeps the mixer connected to the machine's sound output. SDL follows by itself when the player chooses another output, but never
/// connects again to a sound server that has restarted; then the device is closed here and opened anew. While there is none, the
/// game's frames move the audio clock and nothing is heard.
/// </summary>
public sealed class SoundOutput : IDisposable
{
    /// <summary>Seconds between two attempts to connect. Each costs a frame or two, so they become rarer, up to this.</summary>
    private const double LongestPause = 30;

    /// <summary>Seconds that the first frame waits for the sound server, so that the first sound is heard from its beginning.</summary>
    private const double LongestStart = 2;

    private readonly SoundMixer _mixer;
    private readonly CancellationTokenSource _ended = new();
    private SoundDevice? _device;
    private string? _failure;
    private SDL_AudioDeviceID[] _outputs = [];

    public SoundOutput(SoundMixer mixer)
    {
        _mixer = mixer;
        Begin().Forget();
    }

    public void Dispose()
    {
        _ended.Cancel();
        if (_device is null)
        {
            return;
        }

        _device.FadeOut();
        _device.Stop();
        if (Task.Run(_device.Close).Wait(TimeSpan.FromSeconds(1)))
        {
            Disconnect();
        }
    }

    private async Task Begin()
    {
        var opening = Open(LongestStart);
        if (!opening.IsCompleted)
        {
            Log.Warning("The sound server doesn't answer, and the game runs silently until it does");
        }

        if (await opening is { } device)
        {
            Play(device);
        }
        else
        {
            Log.Warning("There is no sound device, the game runs silently: {0}", _failure);
            await BeginLater();
        }

        await StayConnected();
    }

    /// <summary>A server may start later than the game. But many machines never have an output, so the attempts become ever rarer.</summary>
    private async Task BeginLater()
    {
        const double pause = 10;
        await WaitForOutput(pause);
        await Reopen(2 * pause, double.PositiveInfinity);
    }

    private async Task StayConnected()
    {
        while (true)
        {
            await Frames.Delay(1, _ended.Token);
            if (_device!.IsStuck || HangsOnRemovedOutput())
            {
                Log.Warning("The sound output is gone or suspended, and is opened anew");
                await Close();
                await Reopen();
            }
        }
    }

    /// <summary>SDL keeps the name of a removed output only as long as something plays on it.</summary>
    private bool HangsOnRemovedOutput()
    {
        var before = _outputs;
        _outputs = FindOutputs();
        return before.Except(_outputs).Any(static output => SDL_GetAudioDeviceName(output) is not null);
    }

    private static SDL_AudioDeviceID[] FindOutputs()
    {
        using var found = SDL_GetAudioPlaybackDevices();
        return [.. Enumerable.Range(0, found?.Count ?? 0).Select(i => found![i])];
    }

    /// <summary>A suspended output lets go of its device only when it goes on, so no frame waits for that.</summary>
    private async Task Close()
    {
        var device = _device!;
        _device = null;
        device.Stop();
        await Task.Run(device.Close);
    }

    private async Task Reopen(double pause = 1, double longestPause = LongestPause)
    {
        SoundDevice? device;
        while ((device = await Open(longestWait: 0.1)) is null)
        {
            await WaitForOutput(pause);
            pause = Math.Min(2 * pause, longestPause);
        }

        Play(device);
    }

    /// <summary>Waits until one is plugged in, but no longer than so many seconds.</summary>
    private async Task WaitForOutput(double seconds)
    {
        var before = FindOutputs();
        for (var passed = 0; passed < seconds && !FindOutputs().Except(before).Any(); passed++)
        {
            await Frames.Delay(1, _ended.Token);
        }
    }

    /// <summary>
    /// Connects anew, and opens the device. SDL wants nobody else to use it meanwhile, so a frame waits, but no longer than so many
    /// seconds: a server may hang, or have only just started.
    /// </summary>
    private async Task<SoundDevice?> Open(double longestWait)
    {
        SDL_PumpEvents(); // What SDL still has to do about an output that is gone would crash once it is disconnected.
        var opening = Task.Run(() =>
        {
            Disconnect();
            var device = Urgently(() => Connect() ? SoundDevice.Open(_mixer) : null);
            _failure = SDL_GetError(); // Each thread has its own.
            return device;
        });
        opening.Wait(TimeSpan.FromSeconds(longestWait));
        return await opening.WaitAsync(_ended.Token);
    }

    private void Play(SoundDevice device)
    {
        // Another driver could take the card away from a server that is about to start again.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        _outputs = FindOutputs();
        _device = device;
        device.Play();
    }

    private static bool Connect() => SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

    private static void Disconnect() => SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

    /// <summary>On Linux the threads that SDL starts inherit this thread's priority.</summary>
    private static T Urgently<T>(Func<T> start)
    {
        SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_HIGH);
        try
        {
            return start();
        }
        finally
        {
            SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_NORMAL);
        }
    }
}
