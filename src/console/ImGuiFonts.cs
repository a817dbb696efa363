using System.Runtime.InteropServices;
using ImGuiNET;

namespace Awning;

/// <summary>
/// The letters of the console. Only characters that were asked for are drawn, so that any language shows without a long start.
/// </summary>
sealed unsafe class ImGuiFonts
{
    static readonly Font Letters = new("Font/Console", new Typeface[]
    {
        new("Noto Sans CJK SC", 500), new("PingFang SC", 500), new("Microsoft YaHei", 400), new("DejaVu Sans", 400),
    });

    readonly SortedSet<char> known = [.. Enumerable.Range(' ', 95).Select(c => (char)c)];
    readonly List<nint> ranges = [];
    bool isComplete;
    float size;

    public Texture? Page { get; private set; }

    /// <summary>Its characters will be there from the next pass on.</summary>
    public void Ask(string text)
    {
        foreach (var c in text)
            if (c > '~' && !char.IsSurrogate(c) && known.Add(c)) isComplete = false;
    }

    /// <summary>Called between passes.</summary>
    /// <param name="pixels">Height of the letters on the screen.</param>
    public void Prepare(float pixels)
    {
        if (isComplete && pixels == size) return;
        (isComplete, size) = (true, pixels);
        var fonts = ImGui.GetIO().Fonts;
        fonts.Clear();
        foreach (var old in ranges) NativeMemory.Free((void*)old);
        ranges.Clear();
        foreach (var group in known.GroupBy(c => Letters.FaceFor(c)).OrderByDescending(g => g.Contains('A')))
            Add(fonts, group.Key, [.. group]);
        fonts.GetTexDataAsRGBA32(out byte* data, out var width, out var height);
        Page = new Texture("console letters", width, height, new Span<byte>(data, width * height * 4).ToArray());
    }

    void Add(ImFontAtlasPtr fonts, FontFace face, char[] characters)
    {
        var range = (char*)NativeMemory.AllocZeroed((nuint)(characters.Length * 2 + 1) * sizeof(char));
        ranges.Add((nint)range);
        for (var i = 0; i < characters.Length; i++) range[i * 2] = range[i * 2 + 1] = characters[i];
        var config = new ImFontConfigPtr(ImGuiNative.ImFontConfig_ImFontConfig())
        {
            FontDataOwnedByAtlas = false,
            FontNo = face.File.Index,
            MergeMode = ranges.Count > 1,
            OversampleH = 1,
            PixelSnapH = true,
        };
        fonts.AddFontFromMemoryTTF(face.File.Start, face.File.Size, size, config, (nint)range);
        config.Destroy();
    }

    public void Dispose()
    {
        foreach (var old in ranges) NativeMemory.Free((void*)old);
        ranges.Clear();
    }
}
