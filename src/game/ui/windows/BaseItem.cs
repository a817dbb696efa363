namespace GameFrame;

/// <summary>Base of the parts that windows make many of, such as the cells of a list.</summary>
public abstract class BaseItem : UIObject
{
    /// <summary>
    /// Told of a tap that none of the item's own buttons has taken. As long as nobody asks, it goes to whatever lies around the item.
    /// </summary>
    public Action<BaseItem>? onClick
    {
        get;
        set
        {
            field = value;
            if (value == null) return;
            // What lies on it is only looked at.
            (Root.Get<Graphic>() ?? Root.Add<EmptyGraphic>()).TakesHits = true;
            Root.AddClick(() => onClick?.Invoke(this));
        }
    }

    /// <summary>Makes a copy of the template and becomes its item.</summary>
    public void Instantiate(Node template, Node parent) => initView(template.Copy(parent));
    public void Instantiate(IUIoutlet outlet, Node parent) => Instantiate(outlet.OwnerObject, parent);

    /// <summary>Becomes the item of an object that is there already.</summary>
    public void InstantiateNoNewItem(Node view) => initView(view);

    public virtual void Refresh() { }

    public override void Dispose()
    {
        if (viewObject.Exists()) viewObject.Destroy();
        base.Dispose();
        onClick = null;
    }
}

/// <summary>Makes and destroys what pools keep.</summary>
public static class UIFormHelper
{
    public static Node InstantiateUIForm(Template template) => template.Instantiate();
    public static void ReleaseUIForm(Template template, Node instance) => instance.Destroy();
}
