/*
 * Feeds small hand-written bundle lists to the classes that read them and checks the paths,
 * versions and flags that come out. The first two tests use ABResInfo and the two providers
 * directly, on text held in memory. The other two go through VersionMondule, which reads a list
 * from disk, leaves the resulting provider in ResourcesModule.bundleServices and then calls back.
 * Those loads run as engine work, so the engine has to be stepped before the result is looked at.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

/// <summary>The lists of bundles, and where they say that a bundle lies.</summary>
public sealed class BundleListTests : GameTest
{
    [Theory]
    [InlineData("a.bundle|x1|d41d|1024", true, "a.bundle|d41d|1024|True|7")]
    [InlineData("a.bundle|x1|d41d|1024", false, "a.bundle|d41d|1024|False|0")]
    [InlineData("a.bundle|d41d|1024|True|5", false, "a.bundle|d41d|1024|True|5")]
    public void File_records_come_back_as_they_were_written(string line, bool isStreaming, string written)
    {
        // The line "short|x|m" has too few fields and must be passed over, which is why a single
        // record is expected. A four-field line loses its second field (x1) and takes its last two
        // values from isStreaming: True and the list's version 7, or False and 0. A line already
        // in the written form keeps its own True and 5.
        using var list = new ABResInfo($"7|abc\n{line}\nshort|x|m\n", isStreaming);
        Assert.Equal((7, "abc"), (list.Version, list.VersionData));
        Assert.Equal(written, Assert.Single(list.dicFileInfo).Value.GetFileString());
        // The same bundle named twice makes the constructor throw; the later record does not
        // replace the earlier one.
        Assert.ThrowsAny<Exception>(() => new ABResInfo($"7|abc\n{line}\n{line}", isStreaming));
    }

    [Fact]
    public void Providers_know_the_files_of_their_folder()
    {
        AppSetting.VireRaziName = "Varnlake";
        const string List = "3|abc|enc|1\na|x|m|1|7";
        var package = new StreamingAssetsProvider();
        // Before a list has been read the provider answers "not here" and gives an empty path; it
        // does not throw.
        Assert.False(package.CheckHaveLocalAsset("a"));
        Assert.Equal("", package.GetRawAssetInfo("a").LocalPath);
        package.ReadStreamingPatchManifest(List);
        var folder = new DirectoryAssetsProvider(List, "/packs/one");

        var (inside, beside) = (package.GetAssetBundleInfo("a"), folder.GetAssetBundleInfo("a"));
        Assert.Equal((Package.Folder + "x", 7, true), (inside.LocalPath, inside.Version, inside.IsEncrypAB));
        Assert.Equal(("/packs/one/x", 7, true), (beside.LocalPath, beside.Version, beside.IsEncrypAB));
        Assert.Equal((true, false), (package.GetRawAssetInfo("a").IsInAPP, folder.GetRawAssetInfo("a").IsInAPP));

        // The folder provider says yes even to a name that its list lacks, so a caller learns that
        // "b" is missing from the empty LocalPath below.
        Assert.Equal((false, true), (package.CheckHaveLocalAsset("b"), folder.CheckHaveLocalAsset("b")));
        var missing = folder.GetAssetBundleInfo("b");
        Assert.Equal(("", 0, false), (missing.LocalPath, missing.Version, missing.IsEncrypAB));
        Assert.True(Lines.Have("Not found element in patch manifest : b"));
    }

    [Theory]
    [InlineData(GPAssetPackType.Ondemand, "{0}/pack")]
    [InlineData(GPAssetPackType.InstallTime, "assets/pack")]
    [InlineData(GPAssetPackType.FastFollow, "assets/pack")]
    public void The_list_of_an_asset_pack_lies_with_it(GPAssetPackType pack, string place)
    {
        AppSetting.VireRaziName = "Varnlake";
        var folder = AppFolders.StreamingAssets + "/pack";
        FileCrypto.SaveFileByEncrypt(folder + "/ABFiles.txt", "3|abc\na|x|m|1", flag: true);
        var (module, ready) = (GameFrameEntry.GetModule<VersionMondule>(), 0);
        module.InitCallback = () => ready++;
        // The Ondemand place becomes the full folder path, while the other two hold no {0} and
        // pass through Format unchanged. Both spellings must lead to the same folder.
        Engine.Coroutines.Start(module.ReadPackList(pack, string.Format(place, AppFolders.StreamingAssets)));
        Engine.StepFor(0.1);
        Assert.Equal(1, ready);
        var services = GameFrameEntry.GetModule<ResourcesModule>().bundleServices!;
        Assert.Equal(folder + "/x", services.GetAssetBundleInfo("a").LocalPath);
    }

    [Fact]
    public void The_list_of_the_package_is_read_once()
    {
        AppSetting.VireRaziName = "Varnlake";
        new Package().Open(Engine);
        var services = GameFrameEntry.GetModule<ResourcesModule>().bundleServices;
        GameFrameEntry.Shutdown();
        // With the list gone from disk, a second reading could not succeed, so the two callbacks
        // and the same provider object show that the first result outlives Shutdown.
        File.Delete(Package.Folder + AppSetting.ABFiles);
        var ready = 0;
        var module = GameFrameEntry.GetModule<VersionMondule>();
        GameFrameEntry.Initialize(module, () => ready++);
        Engine.StepFor(0.2);
        GameFrameEntry.Initialize(module, () => ready++);
        Assert.Equal(2, ready);
        Assert.Same(services, GameFrameEntry.GetModule<ResourcesModule>().bundleServices);
    }
}
