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

    private readonly SoundMixer _mixer;
    private readonly CancellationTokenSource _ended = new();
    private SoundDevice? _device;
    private SDL_AudioDeviceID[] _outputs = [];

    public SoundOutput(SoundMixer mixer)
    {
        _mixer = mixer;
        if (!Connect() || Open() is not { } device)
        {
            Log.Warning("There is no sound device, the game runs silently: {0}", SDL_GetError());
            BeginLater().Forget();
            return;
        }

        Play(device);
        StayConnected().Forget();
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

    /// <summary>A server may start later than the game. But many machines never have an output, so the attempts become ever rarer.</summary>
    private async Task BeginLater()
    {
        const double pause = 10;
        await WaitForOutput(pause);
        await Reopen(2 * pause, double.PositiveInfinity);
        await StayConnected();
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

    /// <summary>A server that has only just started may take seconds to open a device.</summary>
    private async Task Reopen(double pause = 1, double longestPause = LongestPause)
    {
        SoundDevice? device;
        while (!await Reconnect() || (device = await Task.Run(Open)) is null)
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

    /// <summary>SDL wants nobody else to use it meanwhile, so a frame waits, but not for a server that hangs.</summary>
    private static async Task<bool> Reconnect()
    {
        var connecting = Task.Run(static () =>
        {
            Disconnect();
            return Connect();
        });
        connecting.Wait(TimeSpan.FromSeconds(0.1));
        return await connecting;
    }

    private void Play(SoundDevice device)
    {
        // Another driver could take the card away from a server that is about to start again.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        _outputs = FindOutputs();
        _device = device;
        device.Play();
    }

    private static bool Connect() => Urgently(() => SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO));

    private static void Disconnect() => SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

    private SoundDevice? Open() => Urgently(() => SoundDevice.Open(_mixer));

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
