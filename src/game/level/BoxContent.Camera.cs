namespace Varnlake;

/// <summary>Before a level, farther away behind the menu, and before the shop display.</summary>
public enum CameraPos { Near = 0, Far = 1, Shop = 2 }

// Where the camera stands, and ways from the field to the screen and back.
public sealed partial class BoxContent
{
    const double CameraTime = .5;
    static readonly Vector3 FarBehind = new(0, 0, -11), ShopPosition = new(0, 7.5f, -87.6f), ShopAngles = new(9.8f, 0, 0);

    /// <summary>Everything on the screen is taken to lie here.</summary>
    static readonly Plane touchPlane = Planes.Through(new Vector3(0, 0, .5f), Vector3.UnitZ);

    Vector3 cameraHomePos, cameraHomeAngles;

    /// <summary>The player looks at the level from nearby.</summary>
    bool isNear;

    static UIModule Windows => GameFrameEntry.GetModule<UIModule>();

    /// <summary>As large as the head-up display.</summary>
    static RectNode Display => Windows.UIRoot!;

    void FindHomePose() => (cameraHomePos, cameraHomeAngles) = (sceneCamera!.Node.LocalPosition, sceneCamera.Node.LocalAngles);

    (Vector3 Position, Vector3 Angles) PoseOf(CameraPos place) => place switch
    {
        CameraPos.Near => (cameraHomePos, cameraHomeAngles),
        CameraPos.Far => (cameraHomePos + FarBehind, cameraHomeAngles),
        _ => (ShopPosition, ShopAngles),
    };

    /// <summary>At a place that there isn't it stops where it is.</summary>
    void SetCameraPos(CameraPos place)
    {
        var (eye, pose) = (sceneCamera!.Node, PoseOf(place));
        eye.StopTweens();
        if (!Enum.IsDefined(place)) return;
        isNear = false;
        FitWall(place);
        eye.TurnTo(pose.Angles, CameraTime);
        eye.MoveTo(pose.Position, CameraTime).Then(() => Arrive(place));
    }

    void SetCameraPosDirect(CameraPos place)
    {
        var eye = sceneCamera!.Node;
        eye.StopTweens();
        if (!Enum.IsDefined(place)) return;
        FitWall(place);
        (eye.LocalPosition, eye.LocalAngles) = PoseOf(place);
        Arrive(place);
    }

    void Arrive(CameraPos place)
    {
        isNear = place == CameraPos.Near;
        LeadFirstLevel();
    }

    // ---- between the field and the screen

    /// <summary>Where a point of the field is seen, in a rectangle of the interface.</summary>
    /// <param name="rect">None for the head-up display.</param>
    /// <param name="world">The point.</param>
    public Vector2 CalWorldPositionToLocalRect(RectNode? rect, Vector3 world)
    {
        var seen = sceneCamera!.ToScreen(world);
        return (rect ?? Display).ToLocal(new Vector2(seen.X, seen.Y));
    }

    /// <summary>Where a point of the screen lies in the field; endlessly far away if it doesn't.</summary>
    public Vector3 screenToPlaneProjection_Perspective(Vector2 screenPoint)
    {
        var ray = sceneCamera!.RayAt(screenPoint);
        return ray.Meets(touchPlane, out var distance) ? ray.At(distance) : new Vector3(float.PositiveInfinity);
    }
}
