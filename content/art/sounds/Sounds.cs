namespace Varnlake.Content;

enum SoundKind { Effect, Music }

/// <summary>A sound of the game: the name that its code has for it, and how it is made.</summary>
sealed record Sound(string Name, SoundKind Kind, Func<Tape> Render)
{
    /// <summary>No two times alike, because it is heard so often: a little higher or lower, louder or softer.</summary>
    public bool Varies { get; init; }

    /// <summary>Where the file lies among the content.</summary>
    public string File => Kind == SoundKind.Music ? $"Audio/Music/{Name}.ogg" : $"Audio/Fx/{Name}.ogg";

    /// <summary>The bytes of that file. Takes a second for music: make several at a time.</summary>
    public byte[] Encode() => OggOpusWriter.Write(Render(), BitsPerSecond);

    /// <summary>So much that nothing is heard of the coding; there are only five minutes of sound in all.</summary>
    public const int BitsPerSecond = 128_000;
}

/// <summary>Every sound and both pieces of music.</summary>
static class Sounds
{
    public static IReadOnlyList<Sound> All { get; } =
    [
        Effect(TouchSounds.ButtonClick) with { Varies = true },
        Effect(TouchSounds.SelectItem) with { Varies = true },
        Effect(ClearSounds.IronBall) with { Varies = true },
        Effect(PrizeSounds.Win),
        Effect(PrizeSounds.Timeout),
        Effect(PrizeSounds.Reward),
        Music(CornerShop.bgm_1),
        Effect(ClearSounds.AUDIO_STAR_1),
        Effect(ClearSounds.AUDIO_STAR_2),
        Effect(ClearSounds.AUDIO_STAR_3),
        Effect(ClearSounds.AUDIO_STAR_4),
        Effect(ClearSounds.AUDIO_STAR_5),
        Effect(ClearSounds.AUDIO_STAR_6),
        Effect(ClearSounds.AUDIO_STAR_7),
        Effect(ClearSounds.AUDIO_STAR_8),
        Effect(PrizeSounds.Case, "OpenChest"),
        Effect(TouchSounds.CloseDoor),
        Effect(BoosterSounds.TimeSlotFail),
        Effect(BoosterSounds.TimeSlotSuccess),
        Effect(BoosterSounds.Freeze),
        Effect(BoosterSounds.Refresh),
        Effect(TouchSounds.Stick),
        Effect(TouchSounds.CompleteStar),
        Effect(BoosterSounds.Magnet),
        Music(RushHour.bgm_2),
        Effect(PrizeSounds.CaiDai),
        Effect(ClearSounds.IronBall, "Jump") with { Varies = true },
        Effect(PrizeSounds.RankStar),
        Effect(PrizeSounds.StarBox),
        Effect(PrizeSounds.Case),
        Effect(BoosterSounds.Battle),
        Effect(TouchSounds.Tick),
        Effect(TouchSounds.Tock),
        Effect(TouchSounds.Bell),
    ];

    static Sound Effect(Func<Tape> render, string? name = null) =>
        new(name ?? render.Method.Name, SoundKind.Effect, render);

    static Sound Music(Func<Tape> render) => new(render.Method.Name, SoundKind.Music, render);
}
