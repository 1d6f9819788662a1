using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>
/// The audio output, which pulls samples from the mixer on its own thread. A machine without a sound card gets a silent
/// device with the same timing.
/// </summary>
public sealed unsafe class SoundDevice : IDisposable
{
    private readonly SoundMixer _mixer;
    private readonly float[] _samples = new float[4096];
    private GCHandle _self;
    private SDL_AudioStream* _stream;

    private SoundDevice(SoundMixer mixer) => _mixer = mixer;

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

        SDL_DestroyAudioStream(_stream);
        _stream = null;
        _self.Free();
        _mixer.HasDevice = false;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private bool TryOpen()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            return false;
        }

        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundMixer.Rate };
        _self = GCHandle.Alloc(this);
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, GCHandle.ToIntPtr(_self));
        if (_stream is null)
        {
            _self.Free();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }

        _mixer.HasDevice = true;
        return SDL_ResumeAudioStreamDevice(_stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int bytes, int total) =>
        ((SoundDevice)GCHandle.FromIntPtr(self).Target!).Fill(stream, bytes);

    private void Fill(SDL_AudioStream* stream, int bytes)
    {
        for (var wanted = bytes / sizeof(float) / 2 * 2; wanted > 0; wanted -= _samples.Length)
        {
            var block = _samples.AsSpan(0, Math.Min(wanted, _samples.Length));
            _mixer.Mix(block);
            fixed (float* first = block)
            {
                SDL_PutAudioStreamData(stream, (nint)first, block.Length * sizeof(float));
            }
        }
    }
}
