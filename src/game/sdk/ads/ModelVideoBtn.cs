namespace GameFrame;

/// <summary>Something in the scene that plays a video when it is touched.</summary>
public sealed class ModelVideoBtn : Component
{
    /// <summary>A touch of it is enough; otherwise its owner decides.</summary>
    public bool UseThisMousDwon = true;

    /// <summary>Its row in the table of video buttons.</summary>
    public int videoID;
}
