namespace Varnlake;

/// <summary>Picks goods by touch, for scenes that do without racks. What a touch does there, those who derive from it say.</summary>
public class PickBase : Component
{
    const float Reach = 50, Farthest = 300;
    const int Looks = 18;

    public float JumpCATCH_HEIGHT, SafeAreaHeight, SafeAreaWidth;

    /// <summary>What is held hangs on it.</summary>
    public Joint? CatchJoint;
    public HingeJoint? Hingejoint;
    public Joint? CoJoint;
    public Camera? SceneCamera;

    readonly Plane touchPlane = Planes.Through(Vector3.Zero, Vector3.UnitZ);

    protected override void OnCreated()
    {
        InputManager.AddTouchBeginListener(onTouchBegin);
        InputManager.AddTouchMoveListener(onTouchMove);
        InputManager.AddTouchEndListener(onTouchEnd);
    }

    protected override void OnDestroyed()
    {
        InputManager.RemoveTouchBeginListener(onTouchBegin);
        InputManager.RemoveTouchMoveListener(onTouchMove);
        InputManager.RemoveTouchEndListener(onTouchEnd);
    }

    protected virtual void onTouchBegin(float x, float y) { }
    protected virtual void onTouchMove(float x, float y) { }
    protected virtual void onTouchEnd(float x, float y) { }

    /// <summary>Nothing is held any more.</summary>
    public virtual void onGameRestart(object[]? args)
    {
        if (CatchJoint != null) CatchJoint.Connected = null;
    }

    /// <summary>The good under the finger, or else one close by.</summary>
    public virtual Node? getObjByMousePoint(Vector2 screenPoint)
    {
        if (Utils.IsClickOnUI()) return null;
        var found = GoodAt(screenPoint);
        for (var look = 0; look < Looks && found == null; look++)
        {
            var (sin, cos) = MathF.SinCos(look * MathF.Tau / Looks);
            found = GoodAt(screenPoint + new Vector2(cos, sin) * Reach);
        }
        return found;
    }

    Node? GoodAt(Vector2 at) => Engine.Space.RayCast(SceneCamera!.RayAt(at), Farthest, 1 << Const.Layer_NormalItem);

    /// <summary>Where the finger is in the scene; endlessly far away if it isn't.</summary>
    public Vector3 screenToPlaneProjection(Vector2 screenPoint)
    {
        var ray = SceneCamera!.RayAt(screenPoint);
        return ray.Meets(touchPlane, out var distance) ? ray.At(distance) : new Vector3(float.PositiveInfinity);
    }
}
