using System.Collections;

namespace GameFrame;

public enum LoadState { State_None = 0, State_Loading = 1, State_Error = 2, State_Complete = 3 }

/// <summary>Loads one bundle for all who ask for it; the resources module has one of them for each name.</summary>
public abstract class ResLoader
{
    sealed class Shared
    {
        public int loadCounter;
    }

    static Shared My => RunningGame.Get<Shared>();

    private protected ResLoader(ResourcesModule owner, string name) => (Owner, Name, id) = (owner, name, My.loadCounter++);

    private protected ResourcesModule Owner { get; }

    /// <summary>The bundle as the bundle list names it.</summary>
    internal string Name { get; }

    /// <summary>Everybody who waits, in the order in which they came.</summary>
    internal ResourcesModule.LoadAssetCompleteHandler? OnComplete { get; set; }

    /// <summary>Of scenes only.</summary>
    internal ResourcesModule.LoadProgressHandler? OnProgress { get; set; }

    /// <summary>Of the latest request.</summary>
    internal object[]? Args { get; set; }
    internal LoadState State { get; private protected set; }

    /// <summary>Number of its latest start.</summary>
    public int id { get; private set; }
    public bool isComplete => State is LoadState.State_Error or LoadState.State_Complete;

    public virtual void Start() => id = My.loadCounter++;

    /// <summary>Called when it is its turn to read files.</summary>
    public void LoadBundle() => Owner.StartCoroutine(LoadFromPackage());

    /// <summary>Tells everybody who waits, and the owner.</summary>
    public virtual void Complete() => Complete(null);

    public void Error()
    {
        FireEvent(null);
        Owner.OnLoaderFailed(this);
    }

    private protected abstract IEnumerator LoadFromPackage();

    private protected void Complete(ResourcesInfo? resources)
    {
        FireEvent(resources);
        Owner.OnLoaderDone();
    }

    /// <summary>Answers everybody who waits. One who fails keeps the answer from nobody else.</summary>
    internal void FireEvent(ResourcesInfo? resources)
    {
        var waiting = OnComplete;
        (OnComplete, OnProgress) = (null, null);
        if (waiting == null) return;
        foreach (ResourcesModule.LoadAssetCompleteHandler one in waiting.GetInvocationList())
        {
            try { one(resources); }
            catch (Exception error) { Engine.Current.Failures.Report(error, "answer to the load of " + Name); }
        }
    }

    /// <summary>Its load was stopped.</summary>
    internal void Reset() => State = LoadState.State_None;
}
