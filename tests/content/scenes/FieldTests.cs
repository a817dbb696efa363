using System.Reflection;

namespace Varnlake.Content.Tests;

public class FieldTests : KitTest
{
    BoxContent Enter()
    {
        var field = GameScene.Piece.Asset.Read().Select(root => root.Get<BoxContent>()).OfType<BoxContent>().Single();
        Engine.Step();
        return field;
    }

    [Fact]
    public void The_field_knows_all_its_parts()
    {
        var field = Enter();
        var parts = typeof(BoxContent).GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly);
        Assert.DoesNotContain(parts, part => part.GetValue(field) == null);
        Assert.NotNull(field.Magnet!.Find("Magnet")?.Find("Effect"));
    }

    /// <summary>The game moves the camera back for high levels, and makes the wall larger by a tenth.</summary>
    [Theory]
    [InlineData(0), InlineData(11)]
    public void The_room_fills_the_screen(float back)
    {
        var field = Enter();
        var (room, eye) = (field.backGround!, field.sceneCamera!);
        room.Find("Wall")!.LocalScale *= 1.1f;
        eye.Node.LocalPosition -= new Vector3(0, 0, back);
        var screen = Engine.Screen.Size;
        var (low, high) = (new Vector2(screen.X, screen.Y), Vector2.Zero);
        foreach (var pane in room.GetAllBelow<ModelView>(inactiveToo: true))
            foreach (var corner in pane.Mesh!.Vertices)
            {
                var seen = eye.ToScreen(pane.Node.ToWorld(corner.Position));
                (low, high) = (Vector2.Min(low, new(seen.X, seen.Y)), Vector2.Max(high, new(seen.X, seen.Y)));
            }
        Assert.True(low.X <= 0 && low.Y <= 0 && high.X >= screen.X && high.Y >= screen.Y, $"{low} to {high} of {screen}");
    }
}
