namespace Varnlake;

// Goods that hide what they are, and goods that have become others.
public sealed partial class ModelItem
{
    (Mesh? Mesh, Vector3 Center, Vector3 Size)? own;

    /// <summary>The question mark before it.</summary>
    internal Node? Mark { get; private set; }

    /// <summary>The middle of its front.</summary>
    Vector3 BlindPos => Motion.Body.Bounds is var body ? new Vector3(body.Center.X, body.Center.Y, body.Min.Z) : default;

    /// <summary>One plain colour from now on, behind a question mark.</summary>
    internal void SetBlind(Node mark)
    {
        Mark = mark;
        mark.Position = BlindPos;
        Get<ModelView>()!.Material!.SetFloat("_Pure", 1);
        SetGrey(!isFront);
    }

    /// <summary>It shows what it is.</summary>
    /// <returns>The mark, for whoever shows how it goes.</returns>
    internal Node? RemoveBlind()
    {
        var mark = Mark;
        Mark = null;
        Get<ModelView>()!.Material!.SetFloat("_Pure", 0);
        return mark;
    }

    /// <summary>Looks like another good from now on.</summary>
    internal void ChangeOutLook(ModelItem other)
    {
        var (view, body) = (Get<ModelView>()!, Motion.Body);
        own ??= (view.Mesh, body.Center, body.Size);
        (view.Mesh, body.Center, body.Size) = (other.Get<ModelView>()!.Mesh, other.Motion.Body.Center, other.Motion.Body.Size);
    }

    /// <summary>The model looks like itself again, for its next use.</summary>
    internal void ResetOutLook()
    {
        var (view, body) = (Get<ModelView>()!, Motion.Body);
        if (own is { } look) (view.Mesh, body.Center, body.Size) = look;
        own = null;
        view.Material!.SetFloat("_Pure", 0);
    }
}
