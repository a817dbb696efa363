/*
 * Turns a distance function, negative inside and zero or more outside, into points and triangles.
 * Build keeps a fixed order: the constructor lays out the grid and rents values, Measure fills
 * each sample, then Weave places one point per crossed cell before it joins the points into
 * patches. A net serves a single Build, since values goes back to the pool at its end.
 */
using System.Buffers;

namespace Varnlake.Content.Modelling;

/// <summary>
/// Surface nets: finds the surface of a solid with one point in every cell of a grid that the surface crosses, pulled onto the
/// surface, and four-sided patches between neighbors.
/// </summary>
sealed class SurfaceNet
{
    const int Block = 6;

    readonly Solid solid;
    readonly float cell;
    readonly Vector3 corner;
    readonly int width, height, depth;
    /// <summary>
    /// Rented, so it may be longer than the grid and hold old numbers; Measure has to write each
    /// sample before Weave reads them.
    /// </summary>
    readonly float[] values;

    SurfaceNet(Solid solid, float cell)
    {
        this.solid = solid;
        this.cell = cell;
        corner = solid.Bounds.Min - new Vector3(cell);
        // Sample 0 lies one cell before the bounds, and the extra 3 puts the last more than one
        // cell past them, so the surface keeps off the border. A size of ten cells gives 14
        // samples, from -1 to 12 cells off the minimum.
        var size = solid.Bounds.Size / cell + new Vector3(3);
        (width, height, depth) = ((int)size.X + 1, (int)size.Y + 1, (int)size.Z + 1);
        values = ArrayPool<float>.Shared.Rent(width * height * depth);
    }

    public static Skin Build(Solid solid, float cell, int part)
    {
        var net = new SurfaceNet(solid, cell);
        net.Measure();
        var skin = net.Weave(part);
        ArrayPool<float>.Shared.Return(net.values);
        return skin;
    }

    /// <summary>
    /// Neighbors along x, y and z are 1, width and width * height apart; Weave steps by these
    /// numbers directly.
    /// </summary>
    int Index(int x, int y, int z) => (z * height + y) * width + x;

    // Whole blocks that the surface cannot reach take the distance of their middle; only its sign counts there.
    void Measure()
    {
        // With a cell of 1 the reach is about 7.05, while the farthest sample of a block is 2.5 *
        // √3 = 4.33 from its middle. The spare room covers distances that come out too large; with
        // too little, parts of the surface would be skipped.
        var reach = cell * Block * .87f * 1.35f;
        for (var z = 0; z < depth; z += Block)
            for (var y = 0; y < height; y += Block)
                for (var x = 0; x < width; x += Block)
                {
                    var middle = solid.Distance(corner + (new Vector3(x, y, z) + new Vector3((Block - 1) / 2f)) * cell);
                    Fill(x, y, z, MathF.Abs(middle) > reach ? middle : null);
                }
    }

    void Fill(int x0, int y0, int z0, float? value)
    {
        for (var z = z0; z < Math.Min(depth, z0 + Block); z++)
            for (var y = y0; y < Math.Min(height, y0 + Block); y++)
                for (var x = x0; x < Math.Min(width, x0 + Block); x++)
                    values[Index(x, y, z)] = value ?? solid.Distance(corner + new Vector3(x, y, z) * cell);
    }

    Skin Weave(int part)
    {
        var skin = new Skin();
        // The index of each cell's point in the skin. Cells without a point keep what the rented
        // array held, but Patch reads only the four cells round a crossed edge, and each of those
        // has one.
        var points = ArrayPool<int>.Shared.Rent(width * height * depth);
        for (var z = 0; z + 1 < depth; z++)
            for (var y = 0; y + 1 < height; y++)
                for (var x = 0; x + 1 < width; x++)
                {
                    if (Crossing(x, y, z) is not { } crossing) continue;
                    points[Index(x, y, z)] = skin.Points.Count;
                    skin.Points.Add(Settle(corner + crossing * cell));
                }
        // Starts at 1 because patches reach back to the cells at the left, under and behind.
        for (var z = 1; z + 1 < depth; z++)
            for (var y = 1; y + 1 < height; y++)
                for (var x = 1; x + 1 < width; x++)
                {
                    int here = Index(x, y, z), left = here - 1, under = here - width, behind = here - width * height;
                    var inside = values[here] < 0;
                    // The four cells go in as a ring round the edge. Seen from the edge's far end,
                    // the ring runs against the clock for x and z but with it for y, hence !inside
                    // there.
                    if (inside != values[here + 1] < 0) Patch(under + behind - here, behind, here, under, inside);
                    if (inside != values[here + width] < 0) Patch(left + behind - here, behind, here, left, !inside);
                    if (inside != values[here + width * height] < 0) Patch(left + under - here, under, here, left, inside);
                }
        ArrayPool<int>.Shared.Return(points);
        return skin;

        void Patch(int a, int b, int c, int d, bool turned)
        {
            (a, b, c, d) = (points[a], points[b], points[c], points[d]);
            // Swapping two opposite corners reverses the ring, and so the side that the patch
            // faces.
            if (!turned) (b, d) = (d, b);
            // The shorter diagonal bends the patch less.
            var p = skin.Points;
            if (Vector3.DistanceSquared(p[a], p[c]) <= Vector3.DistanceSquared(p[b], p[d]))
            {
                skin.Facets.Add(new(a, b, c, part, 0));
                skin.Facets.Add(new(a, c, d, part, 0));
            }
            else
            {
                skin.Facets.Add(new(a, b, d, part, 0));
                skin.Facets.Add(new(b, c, d, part, 0));
            }
        }
    }

    // The mean of the places where the surface crosses the twelve edges of a cell.
    Vector3? Crossing(int x, int y, int z)
    {
        Span<float> corners = stackalloc float[8];
        var inside = 0;
        for (var i = 0; i < 8; i++)
        {
            corners[i] = values[Index(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))];
            if (corners[i] < 0) inside++;
        }
        if (inside is 0 or 8) return null;
        var sum = Vector3.Zero;
        var count = 0;
        for (var a = 0; a < 8; a++)
            for (var axis = 1; axis < 8; axis <<= 1)
            {
                var b = a | axis;
                // When a already has the bit, b equals a; skipping that takes each edge once, from
                // its lower end.
                if (b == a || corners[a] < 0 == corners[b] < 0) continue;
                // Corners of -1 and 3 give -1 / -4 = .25, a quarter of the way. The signs differ,
                // so the divisor cannot be zero.
                sum += Vector3.Lerp(Corner(a), Corner(b), corners[a] / (corners[a] - corners[b]));
                count++;
            }
        return new Vector3(x, y, z) + sum / count;

        static Vector3 Corner(int i) => new(i & 1, i >> 1 & 1, i >> 2);
    }

    Vector3 Settle(Vector3 start)
    {
        var settled = solid.Settle(start, .012f, cell * .5f, 3);
        // A point carried more than a cell away would pull its patches across their neighbors, so
        // it stays at the mean.
        return Vector3.Distance(settled, start) > cell ? start : settled;
    }
}
