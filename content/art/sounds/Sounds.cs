namespace Varnlake.Content;

enum SoundKind { Effect, Music }

/// <summary>A sound of the game: the id that the sound table and the code know, its name and how it is made.</summary>
sealed record Sound(int Id, string Name, SoundKind Kind, Func<Tape> Render)
{
    /// <summary>Where the file lies among the content.</summary>
    public string File => Kind == SoundKind.Music ? $"Audio/Music/{Name}.ogg" : $"Audio/Fx/{Name}.ogg";

    /// <summary>The bytes of that file. Takes a second for music: make several at a time.</summary>
    public byte[] Encode() => OggOpusWriter.Write(Render(), BitsPerSecond);

    /// <summary>So much that nothing is heard of the coding; there are only three minutes of sound in all.</summary>
    public const int BitsPerSecond = 128_000;
}

/// <summary>Every sound and both pieces of music.</summary>
static class Sounds
{
    public static IReadOnlyList<Sound> All { get; } =
    [
        Effect(2001, TouchSounds.ButtonClick),
        Effect(2002, TouchSounds.SelectItem),
        Effect(2003, ClearSounds.IronBall),
        Effect(2004, PrizeSounds.Win),
        Effect(2005, PrizeSounds.Timeout),
        Effect(2006, PrizeSounds.Reward),
        Music(2007, CornerShop.bgm_1),
        Effect(2008, ClearSounds.AUDIO_STAR_1),
        Effect(2009, ClearSounds.AUDIO_STAR_2),
        Effect(2010, ClearSounds.AUDIO_STAR_3),
        Effect(2011, ClearSounds.AUDIO_STAR_4),
        Effect(2012, ClearSounds.AUDIO_STAR_5),
        Effect(2013, ClearSounds.AUDIO_STAR_6),
        Effect(2014, ClearSounds.AUDIO_STAR_7),
        Effect(2015, ClearSounds.AUDIO_STAR_8),
        Effect(2016, PrizeSounds.Case, "OpenChest"),
        Effect(2017, TouchSounds.CloseDoor),
        Effect(2018, BoosterSounds.TimeSlotFail),
        Effect(2019, BoosterSounds.TimeSlotSuccess),
        Effect(2020, BoosterSounds.Freeze),
        Effect(2021, BoosterSounds.Refresh),
        Effect(2022, TouchSounds.Stick),
        Effect(2023, TouchSounds.CompleteStar),
        Effect(2024, BoosterSounds.Magnet),
        Music(2025, RushHour.bgm_2),
        Effect(2026, PrizeSounds.CaiDai),
        Effect(2027, ClearSounds.IronBall, "Jump"),
        Effect(2028, PrizeSounds.RankStar),
        Effect(2029, PrizeSounds.StarBox),
        Effect(2030, PrizeSounds.Case),
        Effect(2031, BoosterSounds.Battle),
    ];

    static Sound Effect(int id, Func<Tape> render, string? name = null) =>
        new(id, name ?? render.Method.Name, SoundKind.Effect, render);

    static Sound Music(int id, Func<Tape> render) => new(id, render.Method.Name, SoundKind.Music, render);
}
