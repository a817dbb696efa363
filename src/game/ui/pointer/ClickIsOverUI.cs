namespace GameFrame;

/// <summary>Tells touches on the interface from those on the field behind it.</summary>
public sealed class ClickIsOverUI
{
    public static ClickIsOverUI Instance => RunningGame.Get<ClickIsOverUI>();

    public bool IsPointerOverUIObject(Vector2 screenPosition) =>
        !Engine.IsRunning || Engine.Current.Pointer.IsOverInterface(screenPosition);

    /// <summary>Asks one canvas only.</summary>
    public bool IsPointerOverUIObject(Canvas canvas, Vector2 screenPosition) =>
        !Engine.IsRunning || Engine.Current.Pointer.IsOver(canvas, screenPosition);
}
