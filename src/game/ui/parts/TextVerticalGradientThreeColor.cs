/*
 * Cuts each letter's quad into five stacked quads, so that vertex colors can draw more than two
 * stops. Modify reads the mesh as a flat run of vertices, has AddLetter collect the bands and puts
 * them in place of the old run. Neighboring bands share the edge between them, which leaves no
 * seam.
 */
namespace GameFrame;

/// <summary>The same gradient in every letter, in five bands from top to bottom.</summary>
public sealed class TextVerticalGradientThreeColor : MeshEffect, IMeshModifier
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    public Color colorTop = Red;
    public Color colorCenterTop = Red;
    public Color colorCenter = Blue;
    public Color colorBottomTop = Red;
    public Color colorBottom = Green;

    /// <summary>The text's own color shades the top and the bottom edge.</summary>
    public bool MultiplyTextColor;

    readonly List<UiVertex> quads = [], bands = [];

    public void Modify(UiMesh mesh)
    {
        quads.Clear();
        bands.Clear();
        mesh.CopyStream(quads);
        // Six vertices make two triangles, in the order that AddBand writes, so 2 and 5 only
        // repeat corners.
        for (var i = 0; i + 6 <= quads.Count; i += 6) AddLetter(quads[i], quads[i + 1], quads[i + 3], quads[i + 4]);
        mesh.SetStream(bands);
    }

    void AddLetter(in UiVertex upperLeft, in UiVertex upperRight, in UiVertex lowerRight, in UiVertex lowerLeft)
    {
        // Heights count from the bottom of the letter and must fall, as each edge closes the band
        // above: the bands take 15, 35, 20, 20 and 10 percent.
        ReadOnlySpan<(float Height, Color Color)> edges =
            [(0.85f, colorTop), (0.5f, colorCenterTop), (0.3f, colorCenter), (0.1f, colorBottomTop)];
        var (left, right) = (Corner(upperLeft, colorTop), Corner(upperRight, colorTop));
        foreach (var (height, color) in edges)
        {
            var (nextLeft, nextRight) = (Edge(upperLeft, lowerLeft, height, color), Edge(upperRight, lowerRight, height, color));
            AddBand(left, right, nextRight, nextLeft);
            (left, right) = (nextLeft, nextRight);
        }
        AddBand(left, right, Corner(lowerRight, colorBottom), Corner(lowerLeft, colorBottom));
    }

    void AddBand(in UiVertex upperLeft, in UiVertex upperRight, in UiVertex lowerRight, in UiVertex lowerLeft) =>
        bands.AddRange([upperLeft, upperRight, lowerRight, lowerRight, lowerLeft, upperLeft]);

    UiVertex Corner(UiVertex corner, Color color)
    {
        var given = color.Packed;
        corner.Color = MultiplyTextColor ? Color32.Multiply(corner.Color, given) : given;
        return corner;
    }

    /// <summary>
    /// From 10 up to 30, height 0.85 lands on 27; the texture coordinate moves by the same share
    /// and keeps the glyph undistorted.
    /// </summary>
    static UiVertex Edge(in UiVertex upper, in UiVertex lower, float height, Color color) => new()
    {
        Position = new Vector3(upper.Position.X, lower.Position.Y + (upper.Position.Y - lower.Position.Y) * height, 0),
        Uv0 = lower.Uv0 + (upper.Uv0 - lower.Uv0) * height,
        Color = color.Packed,
    };
}
