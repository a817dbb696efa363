/*
 * Checks the meshes of all goods: that no two look alike, that each fits its cells, and that none
 * has holes. GoodsFixture builds every mesh and its Likeness once, and xUnit hands that one
 * fixture to each test of the class, so the tests must only read from it. Lengthy work runs in
 * parallel, and each test gathers its findings before it asserts.
 */
using System.Collections.Concurrent;

namespace Varnlake.Content.Tests;

/// <summary>All goods at once: they take seconds to mesh, so they are meshed together and once.</summary>
public class GoodsFixture
{
    public IReadOnlyList<(ModelEntry Entry, Mesh Mesh, Likeness Likeness)> Goods { get; }

    public GoodsFixture()
    {
        var entries = Models.All.Where(m => m.Group == ModelGroup.Good).ToArray();
        var goods = new (ModelEntry, Mesh, Likeness)[entries.Length];
        // Each turn writes only its own place in the array, so no lock is needed and the goods
        // keep the order of Models.All.
        Parallel.For(0, entries.Length, i =>
        {
            // Whole joins a good with the shells whose names start with its own name and an
            // underscore; a good without any is just itself.
            var mesh = Whole(entries[i]);
            goods[i] = (entries[i], mesh, new Likeness(mesh));
        });
        Goods = goods;
    }

    // An egg is seen in its shell.
    static Mesh Whole(ModelEntry entry) => Arrangement.Join(entry.Name, Models.All
        .Where(m => m == entry || m.Group == ModelGroup.Shell && m.Name.StartsWith(entry.Name + "_"))
        .Select(m => (m.Build(), Matrix4x4.Identity)));
}

public class GoodsTests(GoodsFixture fixture) : IClassFixture<GoodsFixture>
{
    [Fact]
    public void No_two_goods_look_alike()
    {
        var alike = new List<string>();
        // TakeWhile stops at the good itself, so each pair is compared once and none with itself:
        // the third good meets only the first two.
        foreach (var (a, _, one) in fixture.Goods)
            foreach (var (b, _, other) in fixture.Goods.TakeWhile(g => g.Entry != a))
            {
                float shape = one.ShapeShared(other), colors = one.ColorsShared(other);
                // Disguised goods show one flat color: their shapes alone must do. Eggs are never disguised.
                var plain = a.Name.StartsWith("Egg") || b.Name.StartsWith("Egg") ? 0 : shape;
                // A shape shared by .80 passes with colors shared by .70, which makes .56, but not
                // with .80, which makes .64. Beyond .90 the shape alone is enough, except for
                // eggs.
                if (plain > .90f || shape * colors > .60f)
                    alike.Add($"{a.Name} and {b.Name}: shape {shape:F2}, colors {colors:F2}, at most .60 together");
            }
        Assert.True(alike.Count == 0, string.Join("\n", alike));
    }

    [Fact]
    public void All_goods_fit_their_cells()
    {
        var wrong = new List<string>();
        foreach (var (entry, mesh, _) in fixture.Goods)
        {
            var size = mesh.Max - mesh.Min;
            var widest = entry.Cells switch { 1 => .325f, 2 => .68f, _ => 1.02f };
            // A good must fill at least 60% of its greatest width: for one cell that is .195 to
            // .325.
            if (size.X < widest * .6f || size.X > widest || size.Y is < .25f or > .56f || size.Z > .30f)
                wrong.Add($"{entry.Name} measures {size}");
            // Its foot is at height 0 and its middle at x = 0. The sum of both ends is twice the
            // middle, so that may be off by .005.
            if (MathF.Abs(mesh.Min.Y) > .005f || MathF.Abs(mesh.Min.X + mesh.Max.X) > .01f)
                wrong.Add($"{entry.Name} stands at {mesh.Min} to {mesh.Max}");
            // Eggs count with their whole shell and its pieces, which are never drawn together.
            var (triangles, most) = (mesh.Triangles.Length / 3, entry.Name.StartsWith("Egg") ? 11500 : 4300 + 1000 * entry.Cells);
            // Apart from eggs, one cell allows 5300 triangles, two allow 6300.
            if (triangles > most) wrong.Add($"{entry.Name} has {triangles} triangles");
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }

    [Fact]
    public void Nobody_sees_inside()
    {
        // Filled from several threads at once, which a plain list does not bear.
        var open = new ConcurrentBag<string>();
        Parallel.ForEach(fixture.Goods.Where(g => !g.Entry.Name.StartsWith("Egg")), good =>
        {
            var lined = Lined(good.Mesh);
            foreach (var yaw in new[] { -25, 0, 25 })
            {
                var pixels = ModelPicture.Draw(lined, 200, new Viewpoint { Yaw = yaw }).Pixels;
                // Four bytes for a pixel, with alpha last. Pure lining gives 255 + 255 = 510
                // against 4 * 0 + 250 and counts; white gives 510 against 1270 and does not.
                var holes = Enumerable.Range(0, pixels.Length / 4)
                    .Count(i => pixels[i * 4 + 3] > 0 && pixels[i * 4] + pixels[i * 4 + 2] > 4 * pixels[i * 4 + 1] + 250);
                if (holes > 3) open.Add($"{good.Entry.Name} shows its lining in {holes} pixels, turned by {yaw}");
            }
        });
        Assert.True(open.IsEmpty, string.Join("\n", open));
    }

    // The back of every triangle in a purple that no good wears: it shows through any hole.
    static Mesh Lined(Mesh mesh)
    {
        var lining = mesh.Vertices.ToArray().Select(v => v with
        {
            Red = 255,
            Green = 0,
            Blue = 255,
            Gloss = 0,
            Occlusion = 255,
            Shadow = 255,
            Metal = 0,
            NormalX = (sbyte)-v.NormalX,
            NormalY = (sbyte)-v.NormalY,
            NormalZ = (sbyte)-v.NormalZ,
        });
        var triangles = mesh.Triangles.ToArray();
        // Swapping two corners turns a triangle round, and the offset points it to the lining:
        // with 100 vertices, 0 1 2 becomes 100 102 101. The lining must therefore follow right
        // after the mesh's own vertices.
        var turned = triangles.Chunk(3).SelectMany(t => new[] { t[0], t[2], t[1] })
            .Select(corner => corner + mesh.Vertices.Length);
        return new Mesh(mesh.Name, [.. mesh.Vertices, .. lining], [.. triangles, .. turned]);
    }
}
