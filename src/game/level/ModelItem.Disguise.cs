namespace Varnlake;

// Goods that hide what they are, and goods that have become others.
public sealed partial class ModelItem
{
    /// <summary>What makes one good look like another.</summary>
    internal readonly record struct Shape(Mesh? Mesh, Vector3 Center, Vector3 Size);

    Shape? own;

    /// <summary>The question mark before it.</summary>
    internal Node? Mark { get; private set; }

    /// <summary>The middle of its front.</summary>
    Vector3 BlindPos => Motion.Body.Bounds is var body ? new Vector3(body.Center.X, body.Center.Y, body.Min.Z) : default;

    /// <summary>One plain color from now on, behind a question mark.</summary>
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

    internal Shape OutLook
    {
        get => new(Get<ModelView>()!.Mesh, Motion.Body.Center, Motion.Body.Size);
        private set => (Get<ModelView>()!.Mesh, Motion.Body.Center, Motion.Body.Size) = (value.Mesh, value.Center, value.Size);
    }

    /// <summary>Looks like another good from now on.</summary>
    internal void ChangeOutLook(Shape other)
    {
        own ??= OutLook;
        OutLook = other;
    }

    /// <summary>The model looks like itself again, for its next use.</summary>
    internal void ResetOutLook()
    {
        if (own is { } look) OutLook = look;
        own = null;
        Get<ModelView>()!.Material!.SetFloat("_Pure", 0);
    }
}
