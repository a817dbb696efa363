namespace GameFrame;

/// <summary>Lets a camera see more on screens longer than the game was drawn for: its whole width stays in view.</summary>
public sealed class CameraAdjust : Component
{
    public int ManualWidth = 720;
    public int ManualHeight = 1280;

    protected override void OnStarted()
    {
        var camera = Get<Camera>();
        if (camera == null) return;
        var factor = Factor(Engine.Screen.Size);
        if (camera.IsFlat) camera.HalfHeight *= factor;
        else camera.Angle *= factor;
    }

    float Factor(Vector2 screen)
    {
        if (screen.Y / screen.X <= (float)ManualHeight / ManualWidth) return 1;
        return MathF.Round(ManualWidth / screen.X * screen.Y) / ManualHeight;
    }
}

/// <summary>Lets a flat camera see more where the screen is too narrow for the play field.</summary>
public sealed class ScreenFitCamera : Component
{
    const float DesignWidth = 7.2f;

    protected override void OnStarted()
    {
        var (camera, screen) = (Node.Need<Camera>(), Engine.Screen);
        camera.HalfHeight = MathF.Max(camera.HalfHeight, DesignWidth / 2 * screen.Height / screen.Width);
    }
}
