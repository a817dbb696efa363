namespace GameFrame;

/// <summary>Base of the parts that windows make many of, such as the cells of a list.</summary>
public abstract class BaseItem : UIObject
{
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
    }
}

/// <summary>Makes and destroys what pools keep.</summary>
public static class UIFormHelper
{
    public static Node InstantiateUIForm(Template template) => template.Instantiate();
    public static void ReleaseUIForm(Template template, Node instance) => instance.Destroy();
}
