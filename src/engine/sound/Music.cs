namespace Awning;

/// <summary>
/// A long sound, of which a worker thread decodes the next seconds while it plays. Its beginning always stays, so that it starts, and
/// starts again, without a pause.
/// </summary>
sealed class Music : Sound, IThreadPoolWorkItem
{
    /// <summary>Frames that are decoded at once: 1.4 seconds.</summary>
    internal const int Page = 1 << 16;

    /// <summary>Pages that stay, those that are ready before they are played, and room for them beside the one that plays.</summary>
    const int Beginning = 2, Ahead = 2, Room = 4;

    static readonly short[] Silence = new short[Page * 2];

    readonly string name;
    readonly OggOpusReader reader;
    readonly short[][] beginning;
    readonly short[][] pages = [[], [], [], []];

    /// <summary>Which page lies in each place.</summary>
    readonly int[] numbers = [-1, -1, -1, -1];
    readonly int count;
    volatile int playing = -1;
    int isWorking;
    volatile bool isBroken;

    public Music(string name, OggOpusReader reader) : this(name, reader, new short[Beginning][])
    {
        for (var i = 0; i < Beginning; i++) reader.Read(beginning[i] = new short[Page * Channels]);
    }

    Music(string name, OggOpusReader reader, short[][] beginning) : base(reader.Channels, reader.Frames)
    {
        (this.name, this.reader, this.beginning) = (name, reader, beginning);
        count = (Frames + Page - 1) / Page;
    }

    public override long Size => reader.Size + (long)Beginning * Page * Channels * sizeof(short);

    /// <summary>Each voice is somewhere else in it.</summary>
    public override Sound ForVoice() => new Music(name, reader.Again(), beginning);

    /// <summary>Nothing of what is played next is missing.</summary>
    internal bool IsReady => Missing() < 0;

    public override ReadOnlySpan<short> From(int frame)
    {
        var (page, at) = Math.DivRem(frame, Page);
        if (playing != page)
        {
            playing = page;
            Work();
        }
        var length = Math.Min(Page, Frames - page * Page);
        return Find(page).AsSpan(at * Channels, (length - at) * Channels);
    }

    short[] Find(int page) =>
        page < Beginning ? beginning[page]
        : Volatile.Read(ref numbers[page % Room]) == page ? pages[page % Room]
        : Silence;

    void Work()
    {
        if (Missing() >= 0 && Interlocked.Exchange(ref isWorking, 1) == 0) ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    /// <summary>The next page to be decoded, or -1.</summary>
    int Missing()
    {
        var from = playing;
        for (var page = from; page <= Math.Min(from + Ahead, count - 1) && !isBroken; page++)
            if (page >= Beginning && Volatile.Read(ref numbers[page % Room]) != page) return page;
        return -1;
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            while (Missing() is >= 0 and var page) Decode(page);
        }
        catch (InvalidDataException error)
        {
            isBroken = true;
            Log.Warning($"'{name}' ends early: {error.Message}");
        }
        Volatile.Write(ref isWorking, 0);
        // It may have gone on since the last look.
        Work();
    }

    void Decode(int page)
    {
        var place = page % Room;
        Volatile.Write(ref numbers[place], -1);
        if (pages[place].Length == 0) pages[place] = new short[Page * Channels];
        reader.GoTo(page * Page);
        reader.Read(pages[place]);
        Volatile.Write(ref numbers[place], page);
    }
}
