namespace Awning;

/// <summary>On or off. Its listeners hear of changes only, made by hand or by code.</summary>
public class Toggle : Control, IClickHandler, ISubmitHandler
{
    [Saved] bool isOn;
    [Saved] Node? mark;
    [Saved] ToggleGroup? group;

    public Toggle() => Changed = new Signal<bool>(this);

    public Signal<bool> Changed { get; }

    /// <summary>The last one on of a group can't be switched off, only replaced by another.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            Alive();
            // Copies that were never active haven't joined yet.
            if (group.Exists()) group.Join(this);
            if (isOn == value || !value && group.Exists() && group.On == this) return;
            isOn = value;
            ShowMark();
            if (value && group.Exists()) group.SwitchOffOthers(this);
            // A listener of the one that went off may have switched this one off again.
            if (isOn == value) Changed.Raise(value);
        }
    }

    /// <summary>Shown while it is on.</summary>
    public Node? Mark
    {
        get => mark;
        set
        {
            mark = value;
            ShowMark();
        }
    }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            Alive();
            if (group.Exists()) group.Leave(this);
            group = value;
            if (group.Exists()) group.Join(this);
        }
    }

    protected override void OnCreated()
    {
        if (group.Exists()) group.Join(this);
        ShowMark();
    }

    protected override void OnDestroyed()
    {
        if (group.Exists()) group.Leave(this);
    }

    public virtual void OnClick(PointerEvent e) => Switch();
    public virtual void OnSubmit() => Switch();

    /// <summary>Without telling anybody.</summary>
    internal void SwitchOffQuietly()
    {
        isOn = false;
        ShowMark();
    }

    internal void SwitchOff()
    {
        SwitchOffQuietly();
        Changed.Raise(false);
    }

    void Switch()
    {
        if (Interactable) IsOn = !isOn;
    }

    void ShowMark()
    {
        if (mark.Exists()) mark.Active = isOn;
    }
}
