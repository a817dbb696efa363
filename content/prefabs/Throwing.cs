namespace Varnlake.Content;

static class Throwing
{
    /// <summary>Units a second, every second.</summary>
    const float Gravity = 5.5f;

    /// <summary>Throws a part from where it stands. It turns so many degrees on its way, and is gone at the end.</summary>
    public static Motion Throw(this Motion motion, Node bit, Vector2 speed, float turn, float seconds)
    {
        var (at, size, top) = (bit.LocalPosition, bit.LocalScale.X, Math.Clamp(speed.Y / Gravity, 0, seconds));
        var high = at.Y + speed.Y * top - Gravity * top * top / 2;
        var fall = Gravity * (seconds - top) * (seconds - top) / 2;
        return motion
            .Move(bit.Name, MotionOf.X, (0, at.X), (seconds, at.X + speed.X * seconds, Ease.Linear))
            .Move(bit.Name, MotionOf.Y, (0, at.Y), (top, high), (seconds, high - fall, Ease.InQuad))
            .Move(bit.Name, MotionOf.Angle, (0, 0), (seconds, turn, Ease.Linear))
            .Move(bit.Name, MotionOf.Scale, (0, size), (seconds * .6f, size), (seconds, 0, Ease.InQuad));
    }
}
