namespace Awning;

/// <summary>Where a picture is solid and where clear, roughly: enough to tell what of it is touched, in a small part of its memory.</summary>
sealed class Silhouette
{
    /// <summary>One pixel stands for a square of so many along each side.</summary>
    const int Cell = 4;

    readonly byte[] alphas;
    readonly int width, height;

    public Silhouette(int width, int height, ReadOnlySpan<uint> pixels)
    {
        (this.width, this.height) = ((width + Cell - 1) / Cell, (height + Cell - 1) / Cell);
        alphas = new byte[this.width * this.height];
        for (var y = 0; y < this.height; y++)
            for (var x = 0; x < this.width; x++)
            {
                var (column, row) = (Math.Min(x * Cell + Cell / 2, width - 1), Math.Min(y * Cell + Cell / 2, height - 1));
                alphas[y * this.width + x] = (byte)(pixels[row * width + column] >> 24);
            }
    }

    /// <summary>0 to 1, at a pixel of the picture.</summary>
    public float At(int x, int y) => alphas[Math.Clamp(y / Cell, 0, height - 1) * width + Math.Clamp(x / Cell, 0, width - 1)] / 255f;
}
