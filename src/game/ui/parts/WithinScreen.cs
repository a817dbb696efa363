namespace GameFrame;

/// <summary>
/// Light that reaches beyond the screen. Where the window is wider it would end in a line there, so it is only as large as the screen is
/// wide.
/// </summary>
public sealed class WithinScreen : Component
{
    protected override void OnEnabled()
    {
        if (Engine.Screen.Area.Min.X <= 0) return;
        foreach (var part in Node.GetAllBelow<Graphic>(inactiveToo: true).Select(light => light.Rect).Prepend(Rect))
            part.Size = Vector2.Min(part.Size, new Vector2(Engine.Screen.Width));
    }
}
