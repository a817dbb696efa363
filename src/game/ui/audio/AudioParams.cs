namespace Varnlake;

/// <summary>The sounds of the game by name; the value is the id in the table of sounds.</summary>
public static class AudioParams
{
    public const int ButtonClick = 2001, SelectItem = 2002, IronBall = 2003, ItemRemove = 2003;
    public const int Win = 2004, Timeout = 2005, Reward = 2006;
    public const int bgm_1 = 2007, bgm_2 = 2025;

    public const int AUDIO_STAR_1 = 2008, AUDIO_STAR_2 = 2009, AUDIO_STAR_3 = 2010, AUDIO_STAR_4 = 2011;
    public const int AUDIO_STAR_5 = 2012, AUDIO_STAR_6 = 2013, AUDIO_STAR_7 = 2014, AUDIO_STAR_8 = 2015;

    public const int OpenChest = 2016, CloseDoor = 2017, TimeSlotFail = 2018, TimeSlotSuccess = 2019;
    public const int Freeze = 2020, Refresh = 2021, Stick = 2022, Chain = 2021, CompleteStar = 2023, Magnet = 2024;
    public const int CaiDai = 2026, Jump = 2027, RankStar = 2028, StarBox = 2029, Case = 2030, Battle = 2031;
    public const int Tick = 2032, Tock = 2033, Bell = 2034;

    /// <summary>One after the other while stars are counted.</summary>
    public static readonly int[] AUDIO_STAR_GROUP =
        [AUDIO_STAR_1, AUDIO_STAR_2, AUDIO_STAR_3, AUDIO_STAR_4, AUDIO_STAR_5, AUDIO_STAR_6, AUDIO_STAR_7, AUDIO_STAR_8];
}
