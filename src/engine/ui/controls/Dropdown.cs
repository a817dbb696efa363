namespace Awning;

/// <summary>
/// Shows one of several texts and, pressed, a list to choose from. The list holds one entry, hidden itself, of which the
/// others are copies: a <see cref="Button"/> with a label below it.
/// </summary>
public sealed class Dropdown : Control, IClickHandler, ISubmitHandler
{
    [Saved] List<string> options = [];
    [Saved] int index;
    [Saved] Label? caption;
    [Saved] RectNode? list, entry;

    public Dropdown() => Changed = new Signal<int>(this);

    /// <summary>Hears of every change of the index, also by code.</summary>
    public Signal<int> Changed { get; }
    public bool IsOpen => list.Exists() && list.Active;

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            Alive();
            options = [.. value];
            Index = index;
            ShowCaption();
        }
    }

    public int Index
    {
        get => index;
        set
        {
            Alive();
            value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (value == index) return;
            index = value;
            ShowCaption();
            Changed.Raise(value);
        }
    }

    public Label? Caption
    {
        get => caption;
        set
        {
            caption = value;
            ShowCaption();
        }
    }

    /// <summary>Gets as high as its entries, downwards from its pivot at the top.</summary>
    public RectNode? List { get => list; set { list = value; Close(); } }
    public RectNode? Entry { get => entry; set { entry = value; Close(); } }

    protected override void OnCreated() => Close();

    public void OnClick(PointerEvent e) => OnSubmit();

    public void OnSubmit()
    {
        if (!Interactable) return;
        if (IsOpen) Close();
        else Open();
    }

    /// <summary>Pressed elsewhere. A press on an entry leaves the list open for the click.</summary>
    public override void OnDeselect()
    {
        for (var at = Engine.Pointer.Selected; at != null; at = at.Parent)
            if (at == list) return;
        Close();
    }

    void Open()
    {
        if (!list.Exists() || !entry.Exists()) return;
        for (var i = 0; i < options.Count; i++) Offer(i);
        list.Height = entry.Height * options.Count;
        list.Active = true;
    }

    void Offer(int i)
    {
        var item = (RectNode)entry!.Copy(list);
        item.Anchored -= new Vector2(0, entry.Height * i);
        if (item.GetBelow<Label>(inactiveToo: true) is { } label) label.Text = options[i];
        item.Active = true;
        item.Get<Button>()?.Clicked.Add(() =>
        {
            Close();
            Index = i;
        });
    }

    void Close()
    {
        if (entry.Exists()) entry.Active = false;
        if (!list.Exists()) return;
        list.Active = false;
        for (var i = list.ChildCount - 1; i >= 0; i--)
            if (list.ChildAt(i) != entry) list.ChildAt(i).Destroy();
    }

    void ShowCaption()
    {
        if (caption.Exists()) caption.Text = index < options.Count ? options[index] : "";
    }
}
