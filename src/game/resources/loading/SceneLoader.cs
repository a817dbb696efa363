using System.Collections;

namespace GameFrame;

/// <summary>Enters a scene, anew with every request. Whoever waits gets no record.</summary>
public sealed class SceneLoader(ResourcesModule owner, string name) : ResLoader(owner, name)
{
    internal string SceneName { get; set; } = "";
    internal bool IsAdditive { get; set; }

    public override void Start()
    {
        base.Start();
        State = LoadState.State_Loading;
        Owner.EnqueueLoader(this);
    }

    public override void Complete()
    {
        State = LoadState.State_Complete;
        base.Complete();
    }

    private protected override IEnumerator LoadFromPackage()
    {
        var entering = SceneLoading.Enter(Name, SceneName, IsAdditive, progress => OnProgress?.Invoke(progress));
        yield return entering;
        // Whoever looks at the error has heard of it: it is in the log already.
        if (entering.Exception == null) Complete();
        else Error();
    }
}
