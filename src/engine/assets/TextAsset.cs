using System.Text;

namespace Awning;

/// <summary>A text or any other bytes.</summary>
public sealed class TextAsset(string name, byte[] bytes) : Asset(name)
{
    string? text;
    public byte[] Bytes { get; } = bytes;
    public string Text => text ??= Encoding.UTF8.GetString(Bytes);
}
