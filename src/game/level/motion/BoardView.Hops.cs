namespace Varnlake;

// Racks that hop out of the field to one side, and back when they are needed.
public sealed partial class BoardView
{
    const float Squeeze = .2f;

    /// <summary>Over the edge of the screen, and down behind it.</summary>
    Vector3[] WayOut(BoxItem rack, int side)
    {
        var racks = rack.Node.Parent!;
        var edge = racks.ToLocal((side < 0 ? field.Left : field.Right)!.Position).X;
        var home = HomeOf(rack);
        var ground = racks.ToLocal(field.Bot!.Position).Y;
        return [home, new Vector3(edge, home.Y + 2 * BoxItem.Height, -1), new Vector3(edge + side * 4 * rack.Width, ground, 0)];
    }

    static int SideOf(BoxItem rack) => rack.mapPos.X < 0 ? -1 : rack.mapPos.X > 0 ? 1 : Engine.Current.Random.Range(0, 2) * 2 - 1;

    void HopOut(BoxItem rack, int side)
    {
        var (motion, wasClosed) = (rack.Motion, rack.isHide);
        motion.Squash.Push(2);
        Later(2 * Squeeze, () =>
        {
            // It may have been opened again.
            if (rack.isHide != wasClosed) return;
            Sound(AudioParams.Jump);
            Travel(motion, WayOut(rack, side), 2, -side * 40);
        });
    }

    void HopBack(BoxItem rack, Action landed)
    {
        var (motion, side) = (rack.Motion, rack.Motion.Home.X < 0 ? -1 : 1);
        var way = WayOut(rack, side);
        // It may still have been on its way out.
        Travel(motion, [motion.Home, way[1], way[0]], 1, 0);
        Later(1, () =>
        {
            motion.Squash.Push(1.6f);
            Sound(AudioParams.Jump);
        });
        Later(1 + 2 * Squeeze, landed);
    }

    /// <summary>The level is over: all racks hop out of the field, one after the other.</summary>
    /// <param name="done">Called when the last one is on its way.</param>
    public void LeaveField(Action done)
    {
        const double Between = .1, OnTheWay = .8;
        var (racks, side) = (board.slotList.FindAll(rack => !rack.isHide), 1);
        for (var i = 0; i < racks.Count; i++)
        {
            var rack = racks[i];
            // Those in the middle go to both sides by turns.
            var to = rack.mapPos.X == 0 ? side = -side : Math.Sign(rack.mapPos.X);
            Later(i * Between, () => HopOut(rack, to));
        }
        Later((racks.Count - 1) * Between + OnTheWay, done);
    }

    /// <summary>In one curve through three points.</summary>
    static void Travel(RackMotion motion, Vector3[] way, double seconds, float turn)
    {
        motion.StopTweens();
        var turned = motion.Turn;
        var over = 2 * way[1] - (way[0] + way[2]) / 2;
        motion.Animate(_ => 0, (m, t) =>
        {
            m.Home = Vector3.Lerp(Vector3.Lerp(way[0], over, t), Vector3.Lerp(over, way[2], t), t);
            m.Turn = float.Lerp(turned, turn, t);
        }, 1, seconds);
    }
}
