namespace Awning;

/// <summary>A graphic under the pointer.</summary>
/// <param name="Local">The point in the graphic's own space.</param>
public readonly record struct Hit(Graphic Graphic, Canvas Canvas, Vector2 Local);

/// <summary>
/// Walks the draw order backwards and stops at every graphic that a screen point meets:
/// <c>foreach (var hit in view.HitsAt(point))</c>. Left out is what takes no hits, has no size left, is cut away at this point,
/// or says no itself. Leave the walk before you change the tree.
/// </summary>
public ref struct HitWalk
{
    readonly DrawOrder order;
    readonly ReadOnlySpan<DrawItem> items;
    readonly Vector2 point;
    int at, eye;
    Ray ray;

    internal HitWalk(DrawOrder order, Vector2 point)
    {
        (this.order, this.point) = (order, point);
        items = order.Items;
        (at, eye) = (items.Length, -1);
    }

    public Hit Current { get; private set; }
    public readonly HitWalk GetEnumerator() => this;

    public bool MoveNext()
    {
        while (--at >= 0)
        {
            ref readonly var item = ref items[at];
            if (item.Part is not Graphic { TakesHits: true } graphic || !GroupsTakeHits(item.Group)) continue;
            if (item.Eye != eye)
            {
                eye = item.Eye;
                ray = order.Eyes[eye].Lens.RayAt(point);
            }
            if (!Meets(graphic, out var local) || IsCut(item) || !graphic.IsHit(local)) continue;
            Current = new Hit(graphic, item.Canvas!, local);
            return true;
        }
        return false;
    }

    readonly bool Meets(Component part, out Vector2 local)
    {
        var rect = part.Rect;
        return Conversions.Meet(rect.WorldNow, ray, out local) && rect.Box.Contains(local);
    }

    readonly bool GroupsTakeHits(int group)
    {
        for (; group >= 0; group = order.Groups[group].Above)
            if (!order.Groups[group].Part.TakesHits) return false;
        return true;
    }

    readonly bool IsCut(in DrawItem item)
    {
        for (var clip = item.Clip; clip >= 0; clip = order.Clips[clip].Above)
            if (!Meets(order.Clips[clip].Part, out _)) return true;
        if (item.Mask < 0) return false;
        var inside = true;
        for (var mask = item.Mask; mask >= 0 && inside; mask = order.Masks[mask].Above)
        {
            var shape = order.Masks[mask].Part;
            inside = Meets(shape, out var inShape) && shape.IsHit(inShape);
        }
        return inside == ((Graphic)item.Part).IsOutsideMasks;
    }
}
