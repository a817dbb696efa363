namespace Awning;

/// <summary>Calls its listeners at each click. It makes no sound and counts no time: that is up to them.</summary>
public class Button : Control, IClickHandler, ISubmitHandler
{
    public Button() => Clicked = new Signal<Button>(this);

    public Signal<Button> Clicked { get; }

    /// <summary>Kinds of buttons that decide about their clicks override this; the base calls the listeners.</summary>
    public virtual void OnClick(PointerEvent e)
    {
        if (!e.IsSwipe) Click();
    }

    public virtual void OnSubmit() => Click();

    protected void Click()
    {
        if (Interactable) Clicked.Raise(this);
    }
}
