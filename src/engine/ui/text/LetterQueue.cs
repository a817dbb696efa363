using System.Collections.Concurrent;

namespace Awning;

/// <summary>
/// New letters have their places on a page at once, and are drawn together before the frame is: a window that opens brings a hundred
/// of them, which is too much for one core.
/// </summary>
sealed class LetterQueue : IDisposable
{
    /// <summary>So many are drawn as quickly as another thread wakes up.</summary>
    const int Few = 4;

    readonly List<(LetterSketch Letter, Texture Page, Slot Place)> waiting = [];
    readonly ConcurrentBag<GlyphRasterizer> painters = [];

    public void Add(in LetterSketch letter, Texture page, Slot place)
    {
        page.NoteChange(place.Y, place.Height);
        waiting.Add((letter, page, place));
    }

    public void Run()
    {
        if (waiting.Count == 0) return;
        var threads = new ParallelOptions { MaxDegreeOfParallelism = 1 + waiting.Count / Few };
        Parallel.For(0, waiting.Count, threads, Take, (i, _, painter) => Draw(i, painter), painters.Add);
        waiting.Clear();
    }

    GlyphRasterizer Take() => painters.TryTake(out var idle) ? idle : new GlyphRasterizer();

    GlyphRasterizer Draw(int index, GlyphRasterizer painter)
    {
        var (letter, page, place) = waiting[index];
        page.Fill(place.X, place.Y, place.Width, place.Height, painter.Draw(letter));
        letter.Outline.Dispose();
        return painter;
    }

    public void Dispose()
    {
        foreach (var painter in painters) painter.Dispose();
    }
}
