namespace Varnlake;

/// <summary>Tells when a list begins to be dragged: what hangs over its rows goes then.</summary>
public sealed class BeginDrag : Component, IDragHandler
{
    public void OnDragBegin(PointerEvent e) => MsgDispatcher.SendMessage(GameEvent.REBUBBLE);
}
