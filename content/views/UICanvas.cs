namespace Varnlake.Content;

/// <summary>The canvas of the first scene, with the camera through which the player sees the interface.</summary>
static class UICanvas
{
    /// <summary>To be made while a scene is put together: it wakes with the scene.</summary>
    public static Node Make()
    {
        var canvas = Canvas.ForScreen("UICanvas");
        canvas.Node.Tag = "GFUICanvas";
        canvas.Node.Add<HitTester>();
        canvas.Node.Add(new CanvasAdaptive { isHeightCtrWidthFixedWidth = false });
        return canvas.Node;
    }
}
