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
        Effect(2001, Touches.ButtonClick),
        Effect(2002, Touches.SelectItem),
        Effect(2003, Clears.IronBall),
        Effect(2004, Prizes.Win),
        Effect(2005, Prizes.Timeout),
        Effect(2006, Prizes.Reward),
        Music(2007, CornerShop.bgm_1),
        Effect(2008, Clears.AUDIO_STAR_1),
        Effect(2009, Clears.AUDIO_STAR_2),
        Effect(2010, Clears.AUDIO_STAR_3),
        Effect(2011, Clears.AUDIO_STAR_4),
        Effect(2012, Clears.AUDIO_STAR_5),
        Effect(2013, Clears.AUDIO_STAR_6),
        Effect(2014, Clears.AUDIO_STAR_7),
        Effect(2015, Clears.AUDIO_STAR_8),
        Effect(2016, Prizes.Case, "OpenChest"),
        Effect(2017, Touches.CloseDoor),
        Effect(2018, Helpers.TimeSlotFail),
        Effect(2019, Helpers.TimeSlotSuccess),
        Effect(2020, Helpers.Freeze),
        Effect(2021, Helpers.Refresh),
        Effect(2022, Touches.Stick),
        Effect(2023, Touches.CompleteStar),
        Effect(2024, Helpers.Magnet),
        Music(2025, RushHour.bgm_2),
        Effect(2026, Prizes.CaiDai),
        Effect(2027, Clears.IronBall, "Jump"),
        Effect(2028, Prizes.RankStar),
        Effect(2029, Prizes.StarBox),
        Effect(2030, Prizes.Case),
        Effect(2031, Helpers.Battle),
    ];

    static Sound Effect(int id, Func<Tape> render, string? name = null) => new(id, name ?? render.Method.Name, SoundKind.Effect, render);

    static Sound Music(int id, Func<Tape> render) => new(id, render.Method.Name, SoundKind.Music, render);
}
