namespace GameFrame;

/// <summary>
/// Makes a view stand over all windows without being one of them: it is made once, then shown and hidden, and while it is
/// seen the back key is its own.
/// </summary>
public sealed class FrontView : Component
{
    /// <summary>The back key presses the first of these that is there. Without any the view can't be left so.</summary>
    [NotSaved] public IReadOnlyList<Button> WaysOut = [];

    static UIModule Module => GameFrameEntry.GetModule<UIModule>();

    /// <summary>The topmost one that is seen.</summary>
    internal static FrontView? Top =>
        Module.UIRoot?.Find(nameof(EUINode.UIMessage))?.GetAllBelow<FrontView>().LastOrDefault();

    /// <summary>Over whatever has come since the last time.</summary>
    public void Show()
    {
        Node.SetParent(Module.GetUINode(nameof(EUINode.UIMessage)));
        (Node.LocalPosition, Node.LocalScale) = (Vector3.Zero, Vector3.One);
        Rect.Stretch();
        Node.Active = true;
    }

    internal void GoBack()
    {
        if (WaysOut.FirstOrDefault(static way => way.Node.IsActive) is { } way) Engine.Pointer.Submit(way.Node);
    }
}
