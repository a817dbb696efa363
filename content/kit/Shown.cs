namespace Varnlake.Content;

/// <summary>
/// What a piece shows, as a text or as a picture. Usually it is always the same: the key of a text in the player's language,
/// or the name of a sprite. What window code sets has a name to be found by instead, and a sample to be seen until then:
/// <see cref="Kit.Live"/>.
/// </summary>
readonly record struct Shown(string Fixed, string Name = "", string Sample = "")
{
    public static implicit operator Shown(string keyOrSprite) => new(keyOrSprite);

    public bool IsNone => string.IsNullOrEmpty(Fixed) && string.IsNullOrEmpty(Name);
    public bool IsLive => !string.IsNullOrEmpty(Name);
}
