using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>A hand that shows a move on the field, or where to press.</summary>
public sealed class TipAddUI : BaseUI
{
    const float Pressed = 0.7f;
    const double Turning = .15;

    [Part] RectNode Hand;

    Sequence? handSequence;
    bool isTurned;

    public TipAddUI() => UINode = EUINode.UITip;

    bool IsPath => GetArg<bool>(0);

    protected override void OnCreate()
    {
        Listen(GameEvent.ChangeTipAttachUI, OnChangeTipAttach);
        Run(GiveWay());
        if (IsPath) DoMoveHand(GetArg<IReadOnlyList<Vector2>>(1)!);
        else
        {
            var point = GetArg<Vector3>(1);
            DoClickHand(point.X, point.Y);
            Hand.StopTweens();
            Hand.ScaleTo(Pressed, 0.5).Endless(backAndForth: true);
        }
        TurnHand(0);
    }

    /// <summary>Only while the player can move something, which is not yet so while a pause is still to be seen.</summary>
    IEnumerator GiveWay()
    {
        while (true)
        {
            var hasMove = Game.GameState == GameState.Gaming && !Module.IsLeaving<PopupUI>();
            if (IsVisible != hasMove) SetVisible(hasMove);
            TurnHand(Turning);
            yield return null;
        }
    }

    /// <summary>Takes hold at the first point, goes to the second, lets go and comes back, again and again.</summary>
    public void DoMoveHand(IReadOnlyList<Vector2> points)
    {
        handSequence?.Stop();
        (Hand.Anchored, Hand.LocalScale) = (points[0], Vector3.One);
        handSequence = new Sequence(Hand)
            .Append(Hand.ScaleTo(Pressed, 0.2))
            .Append(Hand.SlideTo(points[1], 1).Ease(Ease.Linear))
            .Append(Hand.ScaleTo(1, 0.2))
            .Append(Hand.SlideTo(points[0], 1).Ease(Ease.Linear));
        handSequence.Endless();
    }

    /// <summary>At the right edge it would be cut off: there it comes from the other side.</summary>
    void TurnHand(double seconds)
    {
        var isAtEdge = Hand.Anchored.X + Hand.Width * (1 - Hand.Pivot.X) > Root.Width / 2;
        if (isAtEdge == isTurned) return;
        isTurned = isAtEdge;
        Hand.TurnTo(new Vector3(0, isTurned ? 180 : 0, 0), seconds);
    }

    public void DoClickHand(float x, float y) => Hand.Anchored = new Vector2(x, y);

    void OnChangeTipAttach(object[]? args)
    {
        if (IsPath && args is [_, IReadOnlyList<Vector2> { Count: > 1 } way, ..]) DoMoveHand(way);
        else if (!IsPath && args is [_, Vector2 point, ..]) DoClickHand(point.X, point.Y);
    }
}
