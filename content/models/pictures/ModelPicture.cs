/*
 * Rasterizes a mesh in software on a canvas four times as wide and high as the picture, then
 * averages it down. Canvas.Draw projects the vertices and fills triangles against a depth buffer;
 * Shrink then reads the same colors and depths, so it has to come second. Colors stay linear until
 * Shrink encodes them.
 */
using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>Draws a mesh without a graphics card, with smooth edges on a clear ground: for icons and contact sheets.</summary>
public static class ModelPicture
{
    const int Samples = 4;

    public static Snapshot Draw(Mesh mesh, int width, int height, Viewpoint view)
    {
        var canvas = new Canvas(width * Samples, height * Samples);
        canvas.Draw(mesh, view);
        return canvas.Shrink(width, height);
    }

    public static Snapshot Draw(Mesh mesh, int size, Viewpoint view) => Draw(mesh, size, size, view);

    /// <summary>A corner as it lies on the canvas.</summary>
    struct Corner
    {
        /// <summary>
        /// Project first sets Place in picture axes, then turns x and y into canvas pixels. z keeps
        /// its model units, as it is only compared: larger is nearer.
        /// </summary>
        public Vector3 Place, Normal, Color;
        /// <summary>
        /// Gloss, warmth times 1.25, occlusion and shadow, packed so that Fill can blend all four
        /// at once.
        /// </summary>
        public Vector4 Light;
        public float Metal;
    }

    sealed class Canvas(int width, int height)
    {
        readonly Vector3[] colors = new Vector3[width * height];
        readonly float[] depths = new float[width * height];
        Vector3 eye;

        public void Draw(Mesh mesh, Viewpoint view)
        {
            var corners = Project(mesh, view);
            // The direction to the eye, in the same upright space as the normals. A pitch of 9
            // gives about (0, .16, .99), a little from above.
            eye = Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, view.Upright));
            // The lowest value also marks samples that nothing has covered; Shrink tests for it.
            Array.Fill(depths, float.MinValue);
            var triangles = mesh.Triangles;
            for (var i = 0; i < triangles.Length; i += 3)
                Fill(corners[triangles[i]], corners[triangles[i + 1]], corners[triangles[i + 2]]);
        }

        Corner[] Project(Mesh mesh, Viewpoint view)
        {
            var matrix = view.Matrix;
            // Upright undoes the pitch at the end of Matrix, so normals keep the mirroring and
            // yaw, but looking further down does not move the light over the model.
            var upright = matrix * view.Upright;
            var corners = new Corner[mesh.Vertices.Length];
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            for (var i = 0; i < corners.Length; i++)
            {
                ref readonly var v = ref mesh.Vertices[i];
                var place = Vector3.Transform(v.Position, matrix);
                min = Vector3.Min(min, place);
                max = Vector3.Max(max, place);
                // Bytes hold square roots of linear color, hence the squaring below: 128 becomes
                // about .25.
                var root = new Vector3(v.Red, v.Green, v.Blue) / 255;
                corners[i] = new Corner
                {
                    Place = place,
                    Normal = Vector3.TransformNormal(new Vector3(v.NormalX, v.NormalY, v.NormalZ) / 127, upright),
                    Color = root * root,
                    Light = new Vector4(v.Gloss, v.Warmth * 1.25f, v.Occlusion, v.Shadow) / 255,
                    Metal = v.Metal / 255f,
                };
            }
            var free = 1 - 2 * (float)view.Margin;
            // Without a height, the tighter direction decides. On a canvas of 800 by 800 with a
            // margin of .04, a model 2 wide and 4 high gets min(368, 184) = 184 pixels a unit.
            var scale = view.Height > 0
                ? height / (float)view.Height
                : MathF.Min(width * free / (max.X - min.X), height * free / (max.Y - min.Y));
            var center = view.Height > 0 ? view.Center : new Vector2(min.X + max.X, min.Y + max.Y) / 2;
            foreach (ref var corner in corners.AsSpan())
            {
                corner.Place.X = width / 2f + (corner.Place.X - center.X) * scale;
                // Rows count down from the top while y points up, hence the minus.
                corner.Place.Y = height / 2f - (corner.Place.Y - center.Y) * scale;
            }
            return corners;
        }

        void Fill(in Corner a, in Corner b, in Corner c)
        {
            Vector3 p = a.Place, q = b.Place, r = c.Place;
            // Twice the signed area. The mirroring in the view's matrix and the flip of y cancel
            // out, so triangles whose corners run against the clock from outside come out positive
            // when they face the eye. The rest are dropped, and with them the zero that would
            // break the divisions below.
            var area = (q.X - p.X) * (r.Y - p.Y) - (r.X - p.X) * (q.Y - p.Y);
            if (area <= 0) return;
            int left = Math.Max(0, (int)MathF.Min(p.X, MathF.Min(q.X, r.X))),
                right = Math.Min(width - 1, (int)MathF.Max(p.X, MathF.Max(q.X, r.X)) + 1);
            int top = Math.Max(0, (int)MathF.Min(p.Y, MathF.Min(q.Y, r.Y))),
                bottom = Math.Min(height - 1, (int)MathF.Max(p.Y, MathF.Max(q.Y, r.Y)) + 1);
            for (var y = top; y <= bottom; y++)
                for (var x = left; x <= right; x++)
                {
                    float px = x + .5f, py = y + .5f;
                    // The weight of each corner is the area of the triangle opposite it over the
                    // whole, so the three add up to 1.
                    var u = ((q.X - px) * (r.Y - py) - (r.X - px) * (q.Y - py)) / area;
                    var v = ((r.X - px) * (p.Y - py) - (p.X - px) * (r.Y - py)) / area;
                    var w = 1 - u - v;
                    // The small slack keeps rounding from opening pinholes along an edge that two
                    // triangles share.
                    if (u < -1e-5f || v < -1e-5f || w < -1e-5f) continue;
                    var depth = u * p.Z + v * q.Z + w * r.Z;
                    ref var known = ref depths[y * width + x];
                    if (depth <= known) continue;
                    known = depth;
                    var light = a.Light * u + b.Light * v + c.Light * w;
                    var surface = new Surface(a.Color * u + b.Color * v + c.Color * w, light.X, light.Y,
                        a.Metal * u + b.Metal * v + c.Metal * w, light.Z, light.W);
                    // Blending shortens normals, so the result is brought back to length 1 before
                    // shading.
                    colors[y * width + x] = Shading.Shade(Vector3.Normalize(a.Normal * u + b.Normal * v + c.Normal * w), eye,
                        surface);
                }
        }

        public Snapshot Shrink(int toWidth, int toHeight)
        {
            var picture = new Snapshot(toWidth, toHeight);
            for (var y = 0; y < toHeight; y++)
                for (var x = 0; x < toWidth; x++)
                {
                    var sum = Vector3.Zero;
                    var hits = 0;
                    for (var j = y * Samples; j < (y + 1) * Samples; j++)
                        for (var i = x * Samples; i < (x + 1) * Samples; i++)
                            if (depths[j * width + i] > float.MinValue)
                            {
                                sum += colors[j * width + i];
                                hits++;
                            }
                    // Pixels of a new snapshot are zero, so skipping leaves this one clear.
                    if (hits == 0) continue;
                    var alpha = hits / (float)(Samples * Samples);
                    var pixel = picture.Pixels.AsSpan((y * toWidth + x) * 4, 4);
                    // The color is the mean of the covered samples only, and coverage enters once,
                    // through alpha, as Snapshot's premultiplied pixels require. White on 4 of 16
                    // samples gives alpha .25 and 64 in all four bytes.
                    for (var k = 0; k < 3; k++) pixel[k] = (byte)(Encoded(sum[k] / hits) * alpha * 255 + .5f);
                    pixel[3] = (byte)(alpha * 255 + .5f);
                }
            return picture;
        }

        /// <summary>
        /// The sRGB curve, straight near black and a power above: linear .5 becomes about .735.
        /// </summary>
        static float Encoded(float linear)
        {
            var c = Clamp(linear);
            return c <= .0031308f ? c * 12.92f : 1.055f * MathF.Pow(c, 1 / 2.4f) - .055f;
        }
    }
}
