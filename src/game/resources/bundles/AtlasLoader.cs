namespace GameFrame;

/// <summary>Brings the atlases that images ask for. Has to be in the scene before the first of them.</summary>
public sealed class AtlasLoader : Component
{
    sealed class State
    {
        public bool IsDisabled;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>While set, nobody gets an answer.</summary>
    public static ref bool IsDisabled => ref My.IsDisabled;

    protected override void OnEnabled() => Engine.View.Atlases.Asked += OnAtlasRequested;
    protected override void OnDisabled() => Engine.View.Atlases.Asked -= OnAtlasRequested;

    static void OnAtlasRequested(string tag, Action<SpriteAtlas?> callback)
    {
        if (!IsDisabled) Answer(tag, callback).Forget("atlas " + tag);
    }

    static async Task Answer(string tag, Action<SpriteAtlas?> callback)
    {
        SpriteAtlas? atlas = null;
        try { atlas = await GameFrameEntry.GetModule<AssetbundleModule>().LoadSpriteAtlas(tag); }
        // Without any answer the images would never ask again.
        finally { callback(atlas); }
    }
}
