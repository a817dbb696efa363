namespace GameFrame;

/// <summary>Fits an effect that was drawn for one screen to the one it is shown on. Sits on the root of its template.</summary>
public sealed class EffectSetScale : Component
{
    public float designWidth = 1080, designHeight = 1920;

    Vector3? baseScale;

    protected override void OnEnabled()
    {
        if (GameFrameEntry.GetModule<UIModule>().Canvas is not { } canvas) return;
        // What it sets itself is no base for the next time.
        baseScale ??= Node.LocalScale;
        Node.LocalScale = new Vector3(canvas.Rect.Width / designWidth, canvas.Rect.Height / designHeight, 1) * baseScale.Value.X;
    }
}
