namespace Awning;

/// <summary>Something loaded: a picture, a model, a sound. Shared by everyone who shows it.</summary>
public abstract class Asset : IEngineObject
{
    protected Asset(string name)
    {
        Name = name;
        LiveObjects.Add(this);
    }

    public string Name { get; }
    public bool IsDestroyed { get; private set; }

    /// <summary>Bytes that it takes outside of its own fields: on the graphics card, or on the way there.</summary>
    internal virtual long SizeElsewhere => 0;

    /// <summary>Called when its bundle goes together with its objects; whoever still holds it holds a missing object.</summary>
    public void Unload()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        if (Engine.IsRunning) Engine.Current.VisualVersion++;
        OnUnload();
    }

    protected virtual void OnUnload() { }

    public override string ToString() => Name;
}
