namespace Awning.Tests;

public class CameraTests : Headless
{
    [Fact]
    public void A_raised_view_moves_nothing_at_the_origin_and_points_stay_where_they_are_shown()
    {
        var node = new Node("eye") { LocalPosition = new Vector3(0, 0, -44) };
        var camera = node.Add(new Camera { Angle = 8 });
        var (field, behind) = (new Vector3(1, 2, 0), new Vector3(1, 2, 0.5f));
        var (before, deep) = (camera.ToScreen(field), camera.ToScreen(behind));
        camera.Rise = 0.16f;

        Assert.Equal(before, camera.ToScreen(field));
        Assert.True(camera.ToScreen(behind).Y > deep.Y + 5);
        Assert.True(Vector3.Distance(behind, camera.ToWorld(camera.ToScreen(behind))) < 0.001f);
        var ray = camera.RayAt(new Vector2(before.X, before.Y));
        Assert.True(ray.Meets(Planes.Through(Vector3.Zero, Vector3.UnitZ), out var distance));
        Assert.True(Vector3.Distance(field, ray.At(distance)) < 0.001f);
        Assert.Equal(44, distance, 0.01f);
    }
}
