using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>Plays on the system's default device and follows when the player picks another one.</summary>
/// <remarks>
/// Whenever no device takes sound, at the start or because it was unplugged, time goes on for all that plays.
/// As soon as the system lists other devices than before, one is opened again.
/// </remarks>
/// <param name="service">Sound service to use instead of the system's first choice; "dummy" needs no hardware.</param>
public sealed unsafe class SdlAudioDevice(string? service = null) : IAudioDevice
{
    const double Patience = 1, RetryAfter = 2;
    const int BufferFrames = 512; // 11 ms: a press is heard as it is seen

    readonly NullAudioDevice silent = new();
    readonly float[] buffer = GC.AllocateArray<float>(BufferFrames * 2, pinned: true);
    Mixer? mixer;
    GCHandle self;
    SDL_AudioStream* stream;
    volatile int taken;
    int seen, steps;
    double idle;
    int listed; // what there was when a device was last opened

    public bool IsAudible => stream != null;

    public void Open(Mixer mixer)
    {
        this.mixer = mixer;
        silent.Open(mixer);
        self = GCHandle.Alloc(this);
    }

    void Start()
    {
        if (service != null) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, service);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !OpenStream()) Log.Warning($"No sound: {SDL_GetError()}");
    }

    bool OpenStream()
    {
        listed = ListDevices();
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream == null || !SDL_ResumeAudioStreamDevice(stream)) return false;
        Log.Info($"Sound through {SDL_GetCurrentAudioDriver()}");
        return true;
    }

    /// <summary>Called on the device's own thread whenever it runs low.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(IntPtr target, SDL_AudioStream* stream, int wanted, int total)
    {
        var device = (SdlAudioDevice)GCHandle.FromIntPtr(target).Target!;
        device.taken++;
        for (var frames = wanted / (2 * sizeof(float)); frames > 0; frames -= BufferFrames)
        {
            var part = device.buffer.AsSpan(0, Math.Min(frames, BufferFrames) * 2);
            device.mixer!.Read(part);
            fixed (float* data = part) SDL_PutAudioStreamData(stream, (IntPtr)data, part.Length * sizeof(float));
        }
    }

    public void Step(double seconds)
    {
        // It takes a tenth of a second, which the first picture doesn't have to wait for.
        if (++steps == 2) Start();
        if (taken != seen)
        {
            seen = taken;
            idle = 0;
            return;
        }
        idle += seconds;
        if (stream != null && idle < Patience) return;
        silent.Step(seconds);
        if (idle < RetryAfter) return;
        idle = 0;
        var stuck = stream != null;
        CloseStream();
        if (stuck || ListDevices() != listed) OpenStream();
    }

    /// <summary>A number that changes with the list; every device that is plugged in gets a new id.</summary>
    static int ListDevices()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        var list = new HashCode();
        for (var i = 0; i < devices?.Count; i++) list.Add(devices[i]);
        return list.ToHashCode();
    }

    void CloseStream()
    {
        // Waits for a running call of Fill; none comes after it.
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
    }

    public void Dispose()
    {
        if (mixer == null) return;
        CloseStream();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
        silent.Dispose();
        mixer = null;
    }
}
