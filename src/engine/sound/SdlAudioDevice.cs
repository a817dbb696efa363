using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Awning;

/// <summary>Plays on the system's default device and follows when the player picks another one.</summary>
/// <remarks>
/// Whenever no device takes sound, at the start or because it was unplugged, time goes on for all that plays.
/// As soon as the system lists other devices than before, one is opened again.
/// On Linux a sound service stands between: it may take its time, never answer, or be started anew. So it is spoken to on a worker
/// thread there.
/// </remarks>
/// <param name="service">Sound service to use instead of the system's first choice; "dummy" needs no hardware.</param>
public sealed unsafe class SdlAudioDevice(string? service = null) : IAudioDevice
{
    const double Patience = 1, LookAfter = 2;
    const int BufferFrames = 512; // 11 ms: a press is heard as it is seen

    /// <summary>Milliseconds that the end of the program waits for the service.</summary>
    const int Farewell = 500;

    static readonly bool HasService = OperatingSystem.IsLinux();

    /// <summary>As <see cref="ListDevices"/> counts an empty list.</summary>
    static readonly int Nothing = new HashCode().ToHashCode();

    readonly NullAudioDevice silent = new();
    readonly float[] buffer = GC.AllocateArray<float>(BufferFrames * 2, pinned: true);
    Task work = Task.CompletedTask;
    Mixer? mixer;
    GCHandle self;
    SDL_AudioStream* stream;
    volatile int taken;
    volatile bool plays; // the device reads the mixer; otherwise time does
    int seen, steps;
    double idle, sinceLook;
    int listed; // what there was when a device was last opened
    bool hasPlayed;

    public bool IsAudible => stream != null;

    public void Open(Mixer mixer)
    {
        this.mixer = mixer;
        silent.Open(mixer);
        self = GCHandle.Alloc(this);
    }

    static Task Do(Action act)
    {
        if (HasService) return Task.Run(act);
        act();
        return Task.CompletedTask;
    }

    void Start()
    {
        if (service != null) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, service);
        if ((!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !OpenStream()) && !hasPlayed) Log.Warning($"No sound: {SDL_GetError()}");
    }

    bool OpenStream()
    {
        listed = ListDevices();
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream == null || !SDL_ResumeAudioStreamDevice(stream)) return false;
        hasPlayed = true;
        service = SDL_GetCurrentAudioDriver();
        Log.Info($"Sound through {service}");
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
            if (device.plays) device.mixer!.Read(part);
            else part.Clear();
            fixed (float* data = part) SDL_PutAudioStreamData(stream, (IntPtr)data, part.Length * sizeof(float));
        }
    }

    public void Step(double seconds)
    {
        // It takes a tenth of a second, which the first picture doesn't have to wait for.
        if (++steps == 2) work = Do(Start);
        var hasTaken = taken != seen;
        (seen, sinceLook, idle) = (taken, sinceLook + seconds, hasTaken ? 0 : idle + seconds);
        plays = hasTaken || plays && idle < Patience;
        if (!plays) silent.Step(seconds);
        if (!work.IsCompleted || sinceLook < LookAfter || !plays && idle < LookAfter) return;
        sinceLook = 0;
        var isStuck = !plays;
        work = Do(() => Look(isStuck));
    }

    /// <param name="isStuck">No device takes sound.</param>
    void Look(bool isStuck)
    {
        if (HasService && hasPlayed && ListDevices() == Nothing)
        {
            // The library goes on playing for a service that is gone, and hears nothing of the next one.
            CloseStream();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            Start();
        }
        else if (isStuck)
        {
            var isOpen = stream != null;
            CloseStream();
            if (isOpen || ListDevices() != listed) OpenStream();
        }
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
        // A service that doesn't answer is left behind, with what it may still ask for.
        if (!work.Wait(Farewell) || !Do(Close).Wait(Farewell)) return;
        self.Free();
        silent.Dispose();
        mixer = null;

        void Close()
        {
            CloseStream();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
    }
}
