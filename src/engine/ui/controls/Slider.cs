namespace Awning;

/// <summary>
/// A value from 0 to 1 along its rectangle, from left to right. Its listeners hear of every change, also by code.
/// </summary>
public sealed class Slider : Control, IDragHandler
{
    [Saved] float value;
    [Saved] RectNode? fill, handle;

    public Slider() => Changed = new Signal<float>(this);

    public Signal<float> Changed { get; }

    public float Value
    {
        get => value;
        set
        {
            Alive();
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            Place();
            Changed.Raise(value);
        }
    }

    /// <summary>Reaches from the left edge to the value.</summary>
    public RectNode? Fill { get => fill; set { fill = value; Place(); } }

    /// <summary>Sits at the value.</summary>
    public RectNode? Handle { get => handle; set { handle = value; Place(); } }

    protected override void OnCreated() => Place();

    public override void OnPress(PointerEvent e)
    {
        base.OnPress(e);
        Follow(e);
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    void Follow(PointerEvent e)
    {
        var box = Rect.Box;
        if (Interactable && box.Width > 0) Value = (Rect.ToLocal(e.Position).X - box.Min.X) / box.Width;
    }

    void Place()
    {
        if (fill.Exists()) fill.AnchorMax = fill.AnchorMax with { X = value };
        if (!handle.Exists()) return;
        handle.AnchorMin = handle.AnchorMin with { X = value };
        handle.AnchorMax = handle.AnchorMax with { X = value };
    }
}
