namespace GameFrame;

/// <summary>An advert that is drawn by weight.</summary>
public sealed class AdvertEntity : RandomObject
{
    public int index { get; set; }
}
