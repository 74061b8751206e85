using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Brings the game's sound to the loudspeaker. Without one the game runs silent.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    const int MostSamples = 4096;

    SDL_AudioStream* stream;

    public SoundDevice()
    {
        // Short pieces: a letter must sound when it is touched, not after it.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Mixer.Channels, freq = Mixer.Rate };
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !HasCard)
        {
            Logger.Log("[Sound] this computer has no loudspeaker");
            return;
        }
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (stream is null || !SDL_ResumeAudioStreamDevice(stream))
            Logger.Warning($"[Sound] {SDL_GetError()}");
    }

    /// <summary>ALSA fills the terminal with complaints when it is asked to play without a card.</summary>
    static bool HasCard => SDL_GetCurrentAudioDriver() != "alsa" || Directory.Exists("/proc/asound/card0");

    public void Dispose()
    {
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        stream = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint user, SDL_AudioStream* stream, int wanted, int total)
    {
        Span<float> samples = stackalloc float[MostSamples];
        for (int left = wanted / sizeof(float); left > 0; left -= MostSamples)
        {
            var part = samples[..Math.Min(MostSamples, left + left % Mixer.Channels)];
            Mixer.Read(part);
            fixed (float* first = part)
                SDL_PutAudioStreamData(stream, (nint)first, part.Length * sizeof(float));
        }
    }
}
