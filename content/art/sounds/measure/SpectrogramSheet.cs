using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Draws sounds, so that a fault that nobody listened for is seen: shape above, frequencies below.</summary>
static class SpectrogramSheet
{
    const int Margin = 44, ShapeHeight = 56, Height = 260, Gap = 14, Caption = 38, Narrowest = 190, Widest = 1900;
    const double Lowest = 40, Highest = 18000, Floor = -85;

    /// <summary>All effects on one sheet, each piece of music on its own. Gives the files.</summary>
    public static IEnumerable<string> WriteAll(string folder)
    {
        var made = Sounds.All.AsParallel().AsOrdered().Select(sound => (sound.Kind, Drawn: (sound.Name, sound.Render())))
            .ToLookup(sound => sound.Kind, sound => sound.Drawn);
        yield return Write(Path.Combine(folder, "sounds.png"), [.. made[SoundKind.Effect]], perSecond: 400);
        foreach (var music in made[SoundKind.Music])
            yield return Write(Path.Combine(folder, $"{music.Name}.png"), [music], perSecond: 24);
    }

    /// <param name="perSecond">Pixels a second.</param>
    static string Write(string path, IReadOnlyList<(string Name, Tape Tape)> sounds, double perSecond)
    {
        var places = new List<SKPoint>();
        float x = 0, y = 0, right = 0;
        foreach (var (_, tape) in sounds)
        {
            var wide = Math.Max(Narrowest, (float)(tape.Length * perSecond / Tape.Rate) + Margin + Gap);
            if (x > 0 && x + wide > Widest) (x, y) = (0, y + Caption + ShapeHeight + Height + Gap);
            places.Add(new SKPoint(x, y));
            x += wide;
            right = Math.Max(right, x);
        }
        using var surface = SKSurface.Create(new SKImageInfo((int)right, (int)y + Caption + ShapeHeight + Height + Gap));
        surface.Canvas.Clear(new SKColor(0xFF14102A));
        for (var i = 0; i < sounds.Count; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(places[i].X, places[i].Y);
            Draw(surface.Canvas, sounds[i].Name, sounds[i].Tape, perSecond);
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        data.SaveTo(file);
        return path;
    }

    static void Draw(SKCanvas canvas, string name, Tape tape, double perSecond)
    {
        using var font = new SKFont(SKTypeface.Default, 13);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawText(name, Margin, 15, SKTextAlign.Left, font, ink);
        var (length, peak) = ((double)tape.Length / Tape.Rate, LoudnessMeter.Decibels(tape.Peak()));
        var loudness = tape.Stereo ? LoudnessMeter.Loudness(tape) : LoudnessMeter.Impact(tape);
        var figures = FormattableString.Invariant($"{length:0.00} s, {peak:0.0} dB, {loudness:0.0} LUFS");
        canvas.DrawText(figures, Margin, 31, SKTextAlign.Left, font, ink);
        canvas.Translate(0, Caption);
        DrawShape(canvas, tape, perSecond);
        canvas.Translate(0, ShapeHeight);
        DrawFrequencies(canvas, tape, perSecond);

        using var line = new SKPaint { Color = new SKColor(0x50FFFFFF) };
        for (var octave = 2; octave <= 9; octave++)
        {
            var y = Row(Pitch.Hz($"C{octave}"));
            canvas.DrawText($"C{octave}", 12, y + 4, SKTextAlign.Left, font, ink);
            canvas.DrawLine(Margin - 8, y, Margin, y, line);
        }
    }

    static float Row(double hz) => (float)(Height * (1 - Math.Log(hz / Lowest) / Math.Log(Highest / Lowest)));

    static double Frequency(int row) => Lowest * Math.Pow(Highest / Lowest, 1 - (double)row / Height);

    static void DrawShape(SKCanvas canvas, Tape tape, double perSecond)
    {
        using var ink = new SKPaint { Color = new SKColor(0xFFFFCB35) };
        var step = Tape.Rate / perSecond;
        for (var x = 0; x * step < tape.Length; x++)
        {
            float low = 0, high = 0;
            foreach (var sample in tape.Left.AsSpan()[(int)(x * step)..Math.Min(tape.Length, (int)((x + 1) * step))])
                (low, high) = (Math.Min(low, sample), Math.Max(high, sample));
            const float Half = ShapeHeight / 2f - 2;
            canvas.DrawRect(Margin + x, Half - high * Half, 1, (high - low) * Half + 1, ink);
        }
    }

    static void DrawFrequencies(SKCanvas canvas, Tape tape, double perSecond)
    {
        var width = (int)(tape.Length * perSecond / Tape.Rate);
        using var picture = new SKBitmap(width, Height);
        Parallel.For(0, width, x =>
        {
            // Long pieces tell low tones apart, short ones show when a high one begins.
            var center = (int)((x + 0.5) * Tape.Rate / perSecond);
            var coarse = Fourier.Power(tape.Left, center - 512, 1024);
            var fine = Fourier.Power(tape.Left, center - 2048, 4096);
            for (var y = 0; y < Height; y++)
            {
                double from = Frequency(y + 1), to = Frequency(y);
                var spectrum = to < 1500 ? fine : coarse;
                var bins = spectrum.Length * 2.0 / Tape.Rate;
                var first = (int)(from * bins + 0.5);
                var power = spectrum[first];
                for (var i = first + 1; i <= to * bins; i++) power = Math.Max(power, spectrum[i]);
                picture.SetPixel(x, y, Tint((10 * Math.Log10(power + 1e-12) - Floor) / -Floor));
            }
        });
        canvas.DrawBitmap(picture, Margin, 0, SKSamplingOptions.Default);
    }

    /// <summary>From night blue through red to white.</summary>
    static SKColor Tint(double level)
    {
        level = Math.Clamp(level, 0, 1);
        static byte Part(double value) => (byte)(255 * Math.Clamp(value, 0, 1));
        var blue = level < 0.5 ? 0.16 + level * 0.9 : 1.1 - level * 1.1 + Math.Max(0, level - 0.8) * 4;
        return new SKColor(Part(level * 2.2 - 0.5), Part(level * 2.4 - 1.3), Part(blue));
    }
}
