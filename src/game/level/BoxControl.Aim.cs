namespace Varnlake;

// What the finger means. Distances are pixels of the game's screen.
public sealed partial class BoxControl
{
    const float PickReach = 50, DropReach = 60;

    /// <summary>Their shutters were about to fall when the good was picked up. The player saw them open, so they still take it.</summary>
    List<BoxItem> stillOpen = [];

    void SeeWhatIsOpen() => stillOpen = Board!.slotList.FindAll(rack => rack is { isHide: true, HasShutter: true, LooksOpen: true });

    bool Takes(BoxItem rack, ModelItem good) => Board!.HasRoom(rack, good) || IsStillOpen(rack, good);

    bool IsStillOpen(BoxItem rack, ModelItem good) => rack.isHide && rack.frontMax >= good.Size && stillOpen.Contains(rack);

    /// <summary>The good in front whose picture is nearest. One that still flies can be taken there.</summary>
    ModelItem? GoodAt(Vector2 at)
    {
        var (best, least) = ((ModelItem?)null, PickReach);
        foreach (var good in Board!.Reachable)
        {
            if (!good.Node.Active || good.Node.Layer != Const.Layer_NormalItem) continue;
            var away = Away(BodyOf(good), at);
            if (away < least) (best, least) = (good, away);
        }
        return best;
    }

    /// <summary>The good under the finger that can't be taken now: others stand before it, or the first level wants another one.</summary>
    ModelItem? HeldBackAt(Vector2 at)
    {
        if (RackUnder(at) is not { IsBlindBox: false } rack) return null;
        return rack.frontList.Concat(rack.backList).Where(good => good.Node.Active).Select(good => (good, away: Away(BodyOf(good), at)))
            .Where(seen => seen.away <= 0).OrderBy(seen => seen.away).FirstOrDefault().good;
    }

    Box BodyOf(ModelItem good)
    {
        var (body, rack) = (good.Motion.Body.Bounds, good.slot!);
        var late = rack.Motion.KnownHome - rack.Motion.Home;
        return Seen(body.Min + late, body.Max + late);
    }

    /// <summary>Of two that overlap, the one whose middle is nearer.</summary>
    static float Away(Box box, Vector2 at)
    {
        var outside = Outside(box, at);
        return outside > 0 ? outside : -1 + MathF.Abs(at.X - box.Center.X) / box.Width;
    }

    static float Outside(Box box, Vector2 at) => Vector2.Max(Vector2.Max(box.Min - at, at - box.Max), Vector2.Zero).Length();

    /// <summary>The rack under the finger, else the nearest that has room. One that has shut meanwhile sends the good home.</summary>
    BoxItem? RackAt(Vector2 at, ModelItem good)
    {
        // Most of a place can be seen there, and was aimed at.
        if ((RackUnder(at) ?? RackUnder(at, isShut: true)) is { } under && IsSeen(under, least: .2f)) return under;
        var (best, least) = ((BoxItem?)null, DropReach);
        foreach (var rack in Board!.slotList)
        {
            if (!Takes(rack, good) || !IsSeen(rack)) continue;
            var away = Outside(BoxOf(rack), at);
            if (away < least) (best, least) = (rack, away);
        }
        return best;
    }

    /// <summary>
    /// Thrown goods go to the next rack with room on their way, unless they were let go over one: that one was meant, even if it has
    /// no room.
    /// </summary>
    BoxItem? Target(Vector2 at, ModelItem good)
    {
        const int Looks = 5;
        var (here, way) = (RackAt(at, good), flick.Way(at, Engine.Clock.UnscaledTime));
        if (way == Vector2.Zero || here != null && (here != good.slot || IsMovedAlong(good, at))) return here;
        for (var look = 1; look <= Looks; look++)
            if (RackUnder(at + way * look / Looks) is { } next && next != good.slot && Board!.HasRoom(next, good) && IsSeen(next)) return next;
        return here;
    }

    /// <summary>Another place in its own rack is meant, unless the finger was clearly on its way out.</summary>
    bool IsMovedAlong(ModelItem good, Vector2 at) =>
        preview!.CellOf(good.slot!) is { } cell && cell != good.mapIndex && !flick.IsSure(at, Engine.Clock.UnscaledTime);

    /// <summary>So much of it at least. Gliding racks go on beside the screen, where nobody would find a good again.</summary>
    internal bool IsSeen(BoxItem rack, float least = 1 / 3f)
    {
        var box = BoxOf(rack);
        return MathF.Min(box.Max.X, Engine.Screen.Width) - MathF.Max(box.Min.X, 0) > box.Width * least;
    }

    /// <summary>The finger, or the mouse, is over its row.</summary>
    internal bool IsAtHeight(BoxItem rack) =>
        BoxOf(rack) is var box && Engine.Input.Position.Y > box.Min.Y && Engine.Input.Position.Y < box.Max.Y;

    /// <summary>From where to where in its row a rack is wholly on the screen.</summary>
    internal (float From, float To) Inside(BoxItem rack)
    {
        var (box, x) = (BoxOf(rack), rack.Motion.Home.X);
        var unit = box.Width / rack.Width;
        return (x - box.Min.X / unit, x + (Engine.Screen.Width - box.Max.X) / unit);
    }

    BoxItem? RackUnder(Vector2 at, bool isShut = false)
    {
        foreach (var rack in Board!.slotList)
            if (rack.isHide == isShut && rack.Node.Active && Outside(BoxOf(rack), at) == 0) return rack;
        return null;
    }

    BoxItem? LockedAt(Vector2 at) => RackUnder(at) is { isChain: true } locked ? locked : null;

    /// <summary>The sign on the lip of a locked rack reaches down to the goods of the next one.</summary>
    BoxItem? SignAt(Vector2 at) => Board!.slotList.Find(rack => rack is { isChain: true, chainItem.Sign: { } sign }
        && Outside(Seen(sign.ToWorld(new Vector3(-sign.Size / 2, 0)), sign.ToWorld(new Vector3(sign.Size / 2, 0))), at) == 0);

    Box BoxOf(BoxItem rack)
    {
        var half = new Vector3(rack.Width, BoxItem.Height, 0) / 2;
        var racks = rack.Node.Parent!;
        return Seen(racks.ToWorld(rack.Motion.KnownHome - half), racks.ToWorld(rack.Motion.KnownHome + half));
    }

    Box Seen(Vector3 low, Vector3 high)
    {
        var (from, to) = (SceneCamera!.ToScreen(low), SceneCamera.ToScreen(high));
        return new Box(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y));
    }
}
