/*
 * Turns the touches of a frame into events: Take sends a single touch to Follow and several to
 * FollowAll. MulTouchLen carries the count over to later frames, which is how Take notices that
 * the fingers have gone.
 */
namespace GameFrame;

/// <summary>A finger on the screen.</summary>
/// <param name="id">Its place among the touches of the frame.</param>
public sealed record MulTouchData(int id, float x, float y);

// Screens that know several fingers.
public sealed partial class InputManager
{
    /// <summary>So many pixels further apart make a scale of 1.</summary>
    const float PinchStep = 50;

    /// <summary>
    /// The fingers of the last frame with several touches, against which FollowAll measures a
    /// pinch.
    /// </summary>
    List<MulTouchData>? mulTouchList;

    public void GetTouchInput() => Take(Engine.Input.Touches);

    internal void Take(ReadOnlySpan<Touch> touches)
    {
        switch (touches.Length)
        {
            case 0:
                // The count is still that of the earlier frame, so the end is told once. A lone
                // finger sets it to 1 and thus leads here, too.
                if (MulTouchLen == 0) return;
                MulTouchLen = 0;
                onMulTouchEnd?.Invoke();
                break;
            case 1:
                MulTouchLen = 1;
                Follow(touches[0]);
                break;
            default:
                FollowAll(touches);
                break;
        }
    }

    void Follow(Touch touch)
    {
        // Must come before the events: MouseX, MouseY and IsClick all read it.
        current = touch.Position;
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                touchBeginPosition = current;
                onTouchBegin?.Invoke(MouseX, MouseY);
                break;
            case TouchPhase.Moved:
                onTouchMove?.Invoke(MouseX, MouseY);
                break;
            case TouchPhase.Stationary:
                onTouchHold?.Invoke(MouseX, MouseY);
                break;
            case TouchPhase.Ended:
                onTouchEnd?.Invoke(MouseX, MouseY);
                if (IsClick) onTouchClick?.Invoke(MouseX, MouseY);
                break;
        }
    }

    void FollowAll(ReadOnlySpan<Touch> touches)
    {
        var (before, moved) = (mulTouchList, false);
        // A new list each time: listeners may keep theirs.
        mulTouchList = [];
        for (var i = 0; i < touches.Length; i++)
        {
            // Lifted fingers are skipped but keep their index: if touch 0 of three has ended, the
            // ids are 1 and 2.
            if (touches[i].Phase is TouchPhase.Ended or TouchPhase.Canceled) continue;
            mulTouchList.Add(new MulTouchData(i, touches[i].Position.X, touches[i].Position.Y));
            moved |= touches[i].Phase == TouchPhase.Moved;
        }
        MulTouchLen = mulTouchList.Count;
        if (MulTouchLen < 2) return;
        if (!moved)
        {
            onMulTouchHold?.Invoke(MulTouchLen, mulTouchList);
            return;
        }
        onMulTouchMove?.Invoke(MulTouchLen, mulTouchList);
        // Fingers that go from 200 to 225 pixels apart give 0.5, and closing in gives a negative
        // scale. The pattern only names the quotient; the count check before it keeps Spread from
        // a short list.
        if (before is { Count: >= 2 } && (Spread(mulTouchList) - Spread(before)) / PinchStep is var scale && scale != 0)
            onScale?.Invoke(scale);
    }

    /// <summary>
    /// Measures the first two entries and needs both; further fingers play no part.
    /// </summary>
    static float Spread(List<MulTouchData> fingers) =>
        Vector2.Distance(new Vector2(fingers[0].x, fingers[0].y), new Vector2(fingers[1].x, fingers[1].y));
}
