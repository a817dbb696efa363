namespace Awning;

// How the content moves by itself, and who is told.
public sealed partial class ScrollView
{
    /// <summary>What remains of the speed after a second of gliding.</summary>
    const float Glide = 0.135f;

    /// <summary>How hard the ends pull: swings settle in about a fifth of a second.</summary>
    const float Spring = 20;

    /// <summary>Slower than this is at rest.</summary>
    const float Rest = 10;

    public void LateFrame()
    {
        if (Viewport is not { } view) return;
        var seconds = Engine.Clock.UnscaledDelta;
        if (isDragged) Measure(seconds);
        else
        {
            var room = new ScrollRoom(content!, view);
            var moved = new Vector2(Move(0, room, seconds), Move(1, room, seconds));
            if (moved != Vector2.Zero) content!.Anchored += moved;
        }
        Tell(view);
    }

    /// <summary>The speed with which it will be thrown: mostly that of the last moments.</summary>
    void Measure(float seconds)
    {
        if (seconds <= 0) return;
        velocity = Vector2.Lerp((content!.Anchored - last) / seconds, velocity, MathF.Exp(-20 * seconds));
        last = content.Anchored;
    }

    float Move(int axis, in ScrollRoom room, float seconds)
    {
        var speed = velocity[axis];
        var over = room.Over(axis);
        if (!CanMove(axis) || over == 0 && MathF.Abs(speed) < Rest)
        {
            velocity[axis] = 0;
            return 0;
        }
        var way = room.Way(axis, speed);
        if (over != 0 || way < ScrollRoom.Grain) return SpringBack(axis, over, seconds);
        var left = MathF.Pow(Glide, seconds);
        velocity[axis] = speed * left;
        var moved = speed * (left - 1) / MathF.Log(Glide);
        if (MathF.Abs(moved) <= way) return moved;
        // It has reached the end: from there on the spring has it.
        return MathF.CopySign(way, speed);
    }

    /// <summary>A damped spring without overswing, exact for any length of frame.</summary>
    float SpringBack(int axis, float over, float seconds)
    {
        var pull = velocity[axis] + Spring * over;
        var left = MathF.Exp(-Spring * seconds);
        var now = (over + pull * seconds) * left;
        velocity[axis] = (velocity[axis] - Spring * pull * seconds) * left;
        return MathF.Abs(now) < 0.5f && MathF.Abs(velocity[axis]) < Rest ? -over : now - over;
    }

    void Tell(RectNode view)
    {
        var now = (content!.Anchored, content.Size, view.Size);
        if (told == now) return;
        var isFirst = told == null;
        told = now;
        if (!isFirst) Changed.Raise(Position);
    }
}
