namespace GameFrame;

/// <summary>Tells when a model is pressed, unless the press was meant for the interface over it.</summary>
public class ModelClick : Component, IModelHandler
{
    public bool needCheck = true;

    public event Action? engineEvent;

    public virtual bool NeedCheck() => needCheck;

    public void OnModelPress(PointerEvent e) => OnModelClick();

    public virtual void OnModelClick()
    {
        if (!Utils.IsClickOnUI() || !NeedCheck()) engineEvent?.Invoke();
    }
}
