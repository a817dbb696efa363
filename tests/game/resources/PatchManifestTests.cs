/*
 * Pins down the text that PatchManifest reads: a head line with version and data, then one line
 * for each element, with fields parted by bars. One test reads variants of it, one expects damaged
 * text to throw, and one writes a list, reads it back and compares elements with it.
 */
namespace Varnlake.Tests.Resources;

public class PatchManifestTests
{
    /// <summary>
    /// A fourth field in the head marks the bundles as encrypted, while a third alone does not. An
    /// element has its own version only with exactly five fields: 1024|7 gives 7, but 1024|7|8
    /// falls back to the 3 of the head. Blank lines and lines with three fields are passed over.
    /// </summary>
    [Theory]
    [InlineData("3|abc\na|f|m|1024", false, 3)]
    [InlineData("3|abc|x\na|f|m|1024\n", false, 3)]
    [InlineData("3|abc|x|y\n\na|f|m|1024|7\nshort|line|only", true, 7)]
    [InlineData("3|abc|x|y|z\na|f|m|1024|7|8", true, 3)]
    public void Reads_what_lists_look_like(string text, bool isEncrypted, int version)
    {
        var manifest = new PatchManifest(text);
        Assert.Equal((3, "abc", isEncrypted), (manifest.ResourceVersion, manifest.ResourceVersionData, manifest.IsEncrypAB));
        var element = Assert.Single(manifest.DicPatchInfo).Value;
        Assert.Equal($"a|f|m|1024|{version}", element.GetFileString());
    }

    /// <summary>
    /// In turn: a version that is no number, a head of one field, a negative size, an element
    /// version that is no number, and a name listed twice.
    /// </summary>
    [Theory]
    [InlineData("x|abc")]
    [InlineData("3")]
    [InlineData("3|abc\na|f|m|-1")]
    [InlineData("3|abc\na|f|m|1|new")]
    [InlineData("3|abc\na|f|m|1\na|g|m|1")]
    public void Refuses_a_damaged_list(string text) => Assert.ThrowsAny<Exception>(() => new PatchManifest(text));

    [Fact]
    public void Compares_elements_with_its_own()
    {
        PatchElement Element(string name, int version, string md5 = "m") =>
            new() { EName = name, ObfuscatorName = "f", MD5 = md5, Size = 5, Version = version };
        var manifest = new PatchManifest(PatchManifest.Write(1, "data", isEncrypted: true, [Element("a", 5), Element("b", 1)]));
        Assert.Equal((true, 2), (manifest.IsEncrypAB, manifest.DicPatchInfo.Count));
        PatchElement[] others = [Element("a", 6), Element("a", 5), Element("a", 4), Element("c", 0)];
        // The list has a at version 5. A newer one gives 1, the same 0, an older one 2, and an
        // unknown name counts like a newer one.
        Assert.Equal([1, 0, 2, 1], others.Select(manifest.CheckVer));
        // Name and digest decide here, not the version. The digest is compared with its case, so M
        // is not m.
        Assert.True(manifest.ContainsByMD5(Element("a", 0)));
        Assert.False(manifest.ContainsByMD5(Element("a", 5, "M")) || manifest.ContainsByMD5(Element("c", 5)));
        Assert.Empty(new PatchManifest("").DicPatchInfo);
    }
}
