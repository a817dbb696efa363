namespace Awning;

/// <summary>The ear of the scene. There is one; a new one takes over.</summary>
public sealed class AudioListener : Component
{
    protected override void OnEnabled() => Engine.Audio.Listener = this;

    protected override void OnDisabled()
    {
        if (Engine.Audio.Listener == this) Engine.Audio.Listener = null;
    }
}
