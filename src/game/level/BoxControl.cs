namespace Varnlake;

/// <summary>
/// Drag and drop: the player's finger on the racks. Its own node carries what is in the hand. What stands under the finger is
/// taken, and where it is let go the rules decide; until then the good keeps its place in its rack.
/// </summary>
public sealed partial class BoxControl : Component
{
    /// <summary>Before all racks and their awnings.</summary>
    const float CarryDepth = -.8f;

    /// <summary>Seconds until the middle of a good, which was taken anywhere, has come under the finger.</summary>
    const float Centering = .05f;

    /// <summary>Pixels of the game's screen. Who moves less taps a good, and it stands where it stood, also where two racks meet.</summary>
    const float TapReach = 24;

    public Camera? SceneCamera;

    /// <summary>How near a good is carried that comes from no rack; smaller is nearer.</summary>
    public float Depth = -0.3f;

    /// <summary>Whether it answers to touches. The magnet needs the field for itself.</summary>
    public bool Active = true;

    ModelItem? catchItem, lastOrangeItem;
    Vector3 grabOffset;
    Vector2 pressedAt;
    bool isTap;
    DropPreview? preview;
    readonly Flick flick = new();

    /// <summary>A touch on it plays the video that opens it, but not the drag of somebody who wants what is behind the chain.</summary>
    BoxItem? pressedLock;

    /// <summary>What is in the hand. A booster may have taken it out.</summary>
    internal ModelItem? Held => catchItem is { slot: not null, Motion.Hand: not null } ? catchItem : null;

    public bool IsHolding => Held != null;

    static BoxContent Field => BoxContent.Instance!;
    static Board? Board => Field.Board;

    public void Init()
    {
        preview = new DropPreview(Node);
        InputManager.AddTouchBeginListener(onTouchBegin);
        InputManager.AddTouchMoveListener(onTouchMove);
        InputManager.AddTouchHoldListener(onTouchMove);
        InputManager.AddTouchEndListener(onTouchEnd);
    }

    protected override void OnDestroyed()
    {
        InputManager.RemoveTouchBeginListener(onTouchBegin);
        InputManager.RemoveTouchMoveListener(onTouchMove);
        InputManager.RemoveTouchHoldListener(onTouchMove);
        InputManager.RemoveTouchEndListener(onTouchEnd);
    }

    /// <summary>What is in the hand flies home.</summary>
    public void LetGo()
    {
        preview!.End();
        PutBack(null);
    }

    /// <summary>For the next level.</summary>
    public void Restart()
    {
        Mark(null);
        (catchItem, pressedLock, Active) = (null, null, true);
        EndTaps();
        preview!.End();
    }

    // ---- touches

    void onTouchBegin(float x, float y)
    {
        if (!Active) return;
        var at = new Vector2(x, y);
        if (Board != null && Game.GameState == GameState.Gaming && !Utils.IsClickOnUI()) PickUp(at);
        MsgDispatcher.SendMessage(GameEvent.SetVideoPause, false);
    }

    void PickUp(Vector2 at)
    {
        if (Held != null) PutBack(null);
        pressedLock = null;
        var signed = SignAt(at);
        if (signed != null || GoodAt(at) is not { } good)
        {
            if ((signed ?? LockedAt(at)) is { } locked)
            {
                (pressedLock, pressedAt, isTap) = (locked, at, true);
                Field.View!.Rattle(locked);
            }
            else if (!IsPlaceForTapped(at) && HeldBackAt(at) is { } other) Field.View!.Refuse(other);
            return;
        }
        var middle = OnCarryPlane(good.EffectPos);
        catchItem = good;
        (pressedAt, isTap) = (at, true);
        flick.Begin();
        SeeWhatIsOpen();
        BoxContent.LetNewsGo();
        grabOffset = middle - InHand(at);
        Field.View!.Take(good, Node, middle);
    }

    void onTouchMove(float x, float y)
    {
        if (Active && Held is { } good) Carry(good, new Vector2(x, y));
    }

    void Carry(ModelItem good, Vector2 at)
    {
        grabOffset *= MathF.Exp(-Engine.Clock.Delta / Centering);
        var hand = good.Motion.Hand!;
        isTap = IsTapUntil(at);
        flick.Follow(at, Engine.Clock.UnscaledTime);
        hand.Goal = InHand(at) + grabOffset;
        var rack = RackAt(at, good);
        Mark(rack == null ? null : Board!.GetOrangeItem(rack, good, rack.CellAt(good, hand.Goal)));
        if (rack != null && (lastOrangeItem != null || !Takes(rack, good))) rack = null;
        preview!.Show(rack, good, rack?.CellAt(good, hand.Goal) ?? 0);
    }

    /// <summary>The good that would change places with the carried one.</summary>
    void Mark(ModelItem? other)
    {
        if (other == lastOrangeItem) return;
        if (lastOrangeItem is { IsAttached: true }) lastOrangeItem.SetOutLine(false);
        lastOrangeItem = other;
        other?.SetOutLine(true, Field.highEffect_red);
    }

    void onTouchEnd(float x, float y)
    {
        if (!Active) return;
        MsgDispatcher.SendMessage(GameEvent.ResetHintTip);
        MsgDispatcher.SendMessage(GameEvent.ResetWhiteTip);
        var at = new Vector2(x, y);
        // A quick finger has come far since the last frame.
        if (Held is { } good) Carry(good, at);
        Mark(null);
        // Another window has come up: the player has let nothing go.
        var isMeant = Game.GameState == GameState.Gaming && !Engine.Input.IsInterrupted;
        isTap &= isMeant;
        if (Held is { } held) Drop(held, !isMeant ? null : isTap ? held.slot : Target(at, held));
        preview!.End();
        if (IsTapUntil(at) && pressedLock is { } locked) locked.chainItem?.onClickBtnAD();
        (catchItem, pressedLock) = (null, null);
    }

    bool IsTapUntil(Vector2 at) => isTap && Vector2.Distance(at, pressedAt) < TapReach;

    void Drop(ModelItem good, BoxItem? rack)
    {
        MsgDispatcher.SendMessage(GameEvent.SetInsertPause, false);
        if (!isTap) EndTaps();
        else tapped = good;
        var from = good.slot!;
        var cell = rack == null ? 0 : isTap ? good.mapIndex : preview!.CellOf(rack) ?? rack.CellAt(good, good.Motion.Hand!.Goal);
        var before = rack == null || rack == from ? null : Field.Remember();
        if (rack != null && IsStillOpen(rack, good)) Board!.Open(rack);
        if (!Board!.Drop(good, rack, cell))
        {
            PutBack(rack);
            if (rack != null) Field.TellShut(rack);
        }
        else if (rack != from)
        {
            CountStep(good);
            Field.KeepMove(before);
        }
        Field.Follow();
        if (rack != from) Field.View!.ShowRoom(from);
        Field.OfferRefresh();
    }

    static void CountStep(ModelItem good)
    {
        Game.Steps++;
        MsgDispatcher.SendMessage(GameEvent.CheckStepFail, good);
    }

    /// <summary>Back to where it was.</summary>
    void PutBack(BoxItem? refusing)
    {
        var good = Held;
        catchItem = null;
        if (good == null) return;
        try { Field.View!.Return(good, refusing); }
        catch (Exception error)
        {
            // It must not hang in the air for ever.
            Engine.Failures.Report(error, $"the way back of {good.Kind}");
            MsgDispatcher.SendMessage(GameEvent.DirectMatch, good);
        }
    }

    // ---- the plane in which goods are carried

    Vector3 InHand(Vector2 screenPoint) =>
        SceneCamera!.ToWorld(new Vector3(screenPoint, SceneCamera.ToScreen(new Vector3(0, 0, CarryDepth)).Z));

    Vector3 OnCarryPlane(Vector3 world)
    {
        var seen = SceneCamera!.ToScreen(world);
        return InHand(new Vector2(seen.X, seen.Y));
    }
}
