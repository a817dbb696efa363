using System.Runtime.InteropServices;

namespace Varnlake.Content.Tests;

public class MesherTests
{
    public static TheoryData<string> Shapes => ["ball", "cup", "knot", "two colors"];

    static Model Shape(string name) => name switch
    {
        "ball" => new Model().Add(Solid.Ball(1).At(0, 1), Finish.Vinyl("FF0000")),
        "cup" => new Model().Add(Solid.Cylinder(1, 2, .2).At(0, 1).Cut(Solid.Cylinder(.7, 2, .1).At(0, 1.6), .1),
            Finish.Vinyl("FF0000")),
        "knot" => new Model().Add(Solid.Hoop(1, .3).At(0, 1.3).Join(Solid.Box(2.2, .4, .4, .1).At(0, 1.3), .1),
            Finish.Vinyl("FF0000")),
        _ => new Model().Add(Solid.Ball(1).At(0, 1), Finish.Vinyl("FF0000"))
            .Paint(p => Math.Sin(p.Y * 6), Finish.Vinyl("0000FF")),
    };

    [Theory, MemberData(nameof(Shapes))]
    public void A_surface_is_closed_and_looks_outwards(string name)
    {
        var model = Shape(name);
        var mesh = Mesher.Build(name, model, Facing.Away);
        var edges = new Dictionary<(Vector3, Vector3), int>();
        var triangles = mesh.Triangles;
        Assert.InRange(triangles.Length / 3, 60, 3000);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var corners = new[] { triangles[i], triangles[i + 1], triangles[i + 2] };
            var places = corners.Select(c => mesh.Vertices[c].Position).ToArray();
            for (var k = 0; k < 3; k++)
            {
                var (a, b) = (places[k], places[(k + 1) % 3]);
                edges[(a, b)] = edges.GetValueOrDefault((a, b)) + 1;
            }
            // Clockwise for the player's eye means that this product points outwards, as the normals must.
            var outwards = Vector3.Cross(places[1] - places[0], places[2] - places[0]);
            var normal = corners.Select(c => mesh.Vertices[c])
                .Aggregate(Vector3.Zero, (sum, v) => sum + new Vector3(v.NormalX, v.NormalY, v.NormalZ));
            Assert.True(Vector3.Dot(outwards, normal) > 0, $"Triangle {i / 3} is turned over.");
            var middle = (places[0] + places[1] + places[2]) / 3 + Vector3.Normalize(outwards) * .01f;
            Assert.True(model.Distance(new Vector3(-middle.X, middle.Y, middle.Z) * 10) > 0, $"Triangle {i / 3} looks inwards.");
        }
        // Each edge is used once in each direction.
        Assert.All(edges, edge => Assert.Equal(1, edges.GetValueOrDefault((edge.Key.Item2, edge.Key.Item1)) * edge.Value));
    }

    /// <summary>What lies inside another part is cut away. The rim of the cut must stay inside, at the back as well, or one looks through.</summary>
    [Fact]
    public void No_gap_opens_where_parts_meet()
    {
        foreach (var model in (Model[])[Fruit.Strawberry(), Fruit.Bananas()])
        {
            var mesh = Mesher.Build("good", model, Facing.Away);
            var edges = new HashSet<(Vector3, Vector3)>();
            var triangles = mesh.Triangles;
            for (var i = 0; i < triangles.Length; i++) edges.Add((Place(triangles[i]), Place(triangles[i % 3 == 2 ? i - 2 : i + 1])));
            var rim = edges.Where(edge => !edges.Contains((edge.Item2, edge.Item1))).ToList();
            var open = rim.Count(edge => model.Distance((edge.Item1 + edge.Item2) / 2) > -.01f);
            Assert.True(rim.Count > 0 && open == 0, $"{open} of {rim.Count} edges can be seen.");

            Vector3 Place(int corner)
            {
                var at = mesh.Vertices[corner].Position * 10 / (float)model.Size;
                return Vector3.Transform(at with { X = -at.X }, Standing.Back(model)) + model.Pivot;
            }
        }
    }

    [Fact]
    public void The_front_looks_where_the_game_wants_it()
    {
        // A button on the front, a little to the right for the player.
        var model = new Model().Add(Solid.Ball(1).At(0, 1), Finish.Vinyl("FFFFFF"))
            .Add(Solid.Ball(.2).At(.4, 1, 1), Finish.Vinyl("FF0000"));
        var good = Button(Mesher.Build("good", model, Facing.Away));
        var prop = Button(Mesher.Build("prop", model, Facing.Player));
        // A good is turned round by the game: its right is the player's left until then.
        Assert.True(good.Z > .08f && good.X < 0, $"{good}");
        Assert.True(prop.Z < -.08f && prop.X > 0, $"{prop}");

        static Vector3 Button(Mesh mesh)
        {
            var red = mesh.Vertices.ToArray().Where(v => v.Green == 0).Select(v => v.Position).ToArray();
            return red.Aggregate(Vector3.Add) / red.Length;
        }
    }

    [Fact]
    public void The_same_model_gives_the_same_bytes()
    {
        var meshes = new Mesh[4];
        Parallel.For(0, meshes.Length, i => meshes[i] = Models.Find("drink_7").Build());
        foreach (var mesh in meshes)
        {
            Assert.True(meshes[0].Triangles.SequenceEqual(mesh.Triangles));
            Assert.True(MemoryMarshal.AsBytes(meshes[0].Vertices).SequenceEqual(MemoryMarshal.AsBytes(mesh.Vertices)));
        }
    }
}
