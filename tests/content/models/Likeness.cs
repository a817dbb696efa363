namespace Varnlake.Content.Tests;

/// <summary>Similarity of goods: what a player takes in at a glance, at the size of play, which is shape and colors.</summary>
public sealed class Likeness
{
    const int Size = 100;

    // The colors that people have words for, in the shades of the toy market: white, gray, black, browns, and round the rainbow.
    static readonly Vector3[] Words = Array.ConvertAll(
    [
        0xF4EEE4, 0x9AA6BA, 0x352A45, 0x8A4F2A, 0xE0A860, 0xE03038, 0xF58A20, 0xFFD030, 0xA8DC48,
        0x30A050, 0x20A8A0, 0x3080E8, 0x2840A0, 0x8840D8, 0xC0A0F0, 0xF880B0,
    ], Hex);

    readonly bool[] shape = new bool[Size * Size];
    readonly float[] shares = new float[Words.Length];

    public Likeness(Mesh mesh)
    {
        // The picture is as high as a cell, so that small things look small.
        var high = MathF.Max(.62f, mesh.Max.X - mesh.Min.X + .02f);
        var picture = ModelPicture.Draw(mesh, Size, new Viewpoint { Height = high, Center = new Vector2(0, high * .47f) });
        var covered = 0f;
        for (var i = 0; i < shape.Length; i++)
        {
            var pixel = picture.Pixels.AsSpan(i * 4, 4);
            shape[i] = pixel[3] > 127;
            if (!shape[i]) continue;
            shares[Word(Seen(new Vector3(pixel[0], pixel[1], pixel[2]) / pixel[3]))]++;
            covered++;
        }
        for (var i = 0; i < shares.Length; i++) shares[i] /= covered;
    }

    /// <summary>How much of both shapes lies on one another, 0 to 1, tried both ways round.</summary>
    public float ShapeShared(Likeness other)
    {
        int both = 0, mirrored = 0, any = 0;
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                bool mine = shape[y * Size + x], its = other.shape[y * Size + x];
                if (mine) any++;
                if (its) any++;
                if (mine && its) both++;
                if (mine && other.shape[y * Size + Size - 1 - x]) mirrored++;
            }
        var shared = Math.Max(both, mirrored);
        return shared / (float)(any - shared);
    }

    /// <summary>How much of their surfaces has the same colors, 0 to 1.</summary>
    public float ColorsShared(Likeness other) => shares.Zip(other.shares, Math.Min).Sum();

    static int Word(Vector3 seen)
    {
        var nearest = 0;
        for (var i = 1; i < Words.Length; i++)
            if (Vector3.DistanceSquared(Words[i], seen) < Vector3.DistanceSquared(Words[nearest], seen)) nearest = i;
        return nearest;
    }

    static Vector3 Hex(int color) => Seen(new Vector3(color >> 16, color >> 8 & 255, color & 255) / 255);

    // Lightness, green to red, blue to yellow: distances there are what eyes see. Lightness counts half, for shade changes it.
    static Vector3 Seen(Vector3 rgb)
    {
        var linear = new Vector3(MathF.Pow(rgb.X, 2.2f), MathF.Pow(rgb.Y, 2.2f), MathF.Pow(rgb.Z, 2.2f));
        var l = MathF.Cbrt(Vector3.Dot(linear, new(.4122f, .5363f, .0514f)));
        var m = MathF.Cbrt(Vector3.Dot(linear, new(.2119f, .6807f, .1074f)));
        var s = MathF.Cbrt(Vector3.Dot(linear, new(.0883f, .2817f, .6300f)));
        return new(
            .1052f * l + .3968f * m - .0020f * s,
            1.9780f * l - 2.4286f * m + .4506f * s,
            .0259f * l + .7828f * m - .8087f * s);
    }
}
