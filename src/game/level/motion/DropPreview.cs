namespace Varnlake;

/// <summary>
/// Shows where a carried good would come to stand: the rack that has room for it comes a little forward, and in its cell the good
/// can be seen already.
/// </summary>
public sealed class DropPreview
{
    /// <summary>In cells. Another one has to be nearer by this, so that the choice doesn't flicker.</summary>
    const float Loyalty = .15f;
    const float Swell = .022f;

    readonly Node home, ghost;
    readonly ModelView shown;
    BoxItem? over;

    /// <summary>Less than 0 where none is free as the goods stand.</summary>
    int cell = -1;

    /// <param name="home">Keeps what is not shown.</param>
    public DropPreview(Node home)
    {
        this.home = home;
        ghost = new Node("Preview", home) { Active = false };
        shown = ghost.Add<ModelView>();
    }

    /// <summary>The cell that was shown in a rack, if there was one.</summary>
    public float? CellOf(BoxItem rack) => rack == over && cell >= 0 ? cell : null;

    /// <param name="rack">None that has room: nothing is shown.</param>
    /// <param name="good">In the hand.</param>
    /// <param name="at">Where over the rack, in cells.</param>
    public void Show(BoxItem? rack, ModelItem good, float at)
    {
        if (rack != over) Change(rack, good);
        if (rack == null) return;
        var nearest = rack.FindCell(good, rack.frontList, at);
        if (cell >= 0 && nearest >= 0 && MathF.Abs(cell - at) < MathF.Abs(nearest - at) + Loyalty) return;
        cell = nearest;
        // Where it came from, nobody needs to be told that it fits.
        if (nearest < 0 || rack == good.slot && nearest == good.mapIndex) Hide();
        else Appear(rack, good);
    }

    public void End() => Change(null, null);

    void Change(BoxItem? rack, ModelItem? good)
    {
        if (over.Exists()) over.Motion.Swell.Goal = 0;
        (over, cell) = (rack, -1);
        Hide();
        if (rack == null) return;
        rack.Motion.Swell.Goal = Swell;
        var alike = rack.frontList.FindAll(other => other != good && other.Kind == good!.Kind);
        // They can't wait for the last one.
        if (alike.Count == good!.CreateCount - 1) foreach (var other in alike) other.Motion.Hop.Push(2.2f);
    }

    void Appear(BoxItem rack, ModelItem good)
    {
        var model = good.Get<ModelView>()!;
        (shown.Mesh, shown.SharedMaterial) = (model.Mesh, model.SharedMaterial);
        ghost.SetParent(rack.frontTList[cell]);
        (ghost.LocalPosition, ghost.LocalAngles) = (rack.OffsetOf(good), new Vector3(0, 180, 0));
        ghost.LocalScale = new Vector3(good.Motion.Whole);
        ghost.Active = true;
        shown.Outline = Color.White;
        var look = shown.Material!;
        look.SetFloat("_Pure", good.isBlind ? 1 : 0);
        look.SetColor("_PureColor", Const.Color_BlindWhite);
        look.SetColor("_Color", Color.White.WithAlpha(0));
        look.ColorTo("_Color", Color.White.WithAlpha(.5f), .1);
    }

    void Hide()
    {
        ghost.SetParent(home);
        ghost.Active = false;
    }
}
