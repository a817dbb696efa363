namespace Awning;

public enum ControlState { Normal, Hovered, Pressed, Off }

/// <summary>
/// Makes a control look its state. Sits beside it, so that templates and copies keep it. It is told while it is live;
/// when it wakes it asks for <see cref="Control.State"/>.
/// </summary>
public interface IControlLook { void Show(ControlState state); }

/// <summary>
/// Base of everything the player can operate.
/// It knows its state and leaves the look to the <see cref="IControlLook"/>s beside it.
/// </summary>
public abstract class Control : Component, IPressHandler, IHoverHandler, ISelectHandler
{
    [Saved] bool interactable = true;
    bool isPressed, isHovered;

    /// <summary>Off, it does nothing, yet a press still ends here.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            Alive();
            interactable = value;
            Refresh();
        }
    }

    /// <summary>Pressed as long as letting go would count: not while the pointer has left it.</summary>
    public ControlState State { get; private set; }

    /// <summary>The one the player pressed last.</summary>
    public bool IsSelected => Engine.Pointer.Selected == Node;

    protected override void OnEnabled()
    {
        (isHovered, isPressed) = Engine.Pointer.Over(Node);
        Refresh();
    }

    protected override void OnDisabled()
    {
        isPressed = isHovered = false;
        Refresh();
    }

    public virtual void OnPress(PointerEvent e) => Set(ref isPressed, true);
    public virtual void OnRelease(PointerEvent e) => Set(ref isPressed, false);
    public virtual void OnEnter(PointerEvent e) => Set(ref isHovered, true);
    public virtual void OnExit(PointerEvent e) => Set(ref isHovered, false);

    public virtual void OnSelect() { }
    public virtual void OnDeselect() { }

    void Set(ref bool what, bool on)
    {
        what = on;
        Refresh();
    }

    void Refresh()
    {
        var state = !interactable ? ControlState.Off
            : !isHovered ? ControlState.Normal
            : isPressed ? ControlState.Pressed
            : ControlState.Hovered;
        if (state == State || !IsAttached) return;
        State = state;
        foreach (var part in Node.Components)
            if (part is IControlLook look && part.IsLive) look.Show(state);
    }
}
