/*
 * Drives AssetBundleManager against a small package on disk and checks when bundles are loaded,
 * held, released and reported as bad. The constructor writes the package and sets the manager up,
 * but leaves the manifest out, so that a test can start loads before it is there. Ready brings in
 * the manifest, Load runs one request to its end, and Holds prints the counts of A, B and D that
 * most assertions compare. Time passes through Engine.StepFor alone, so a minute of waiting costs
 * no real minute.
 */
using AssetBundles;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

/// <summary>A and B both need D.</summary>
public sealed class BundleManagerTests : GameTest
{
    const string NoManifest = "Please initialize AssetBundleManifest by calling AssetBundleManager.Initialize()";

    public BundleManagerTests()
    {
        (AppSetting.VireRaziName, AppSetting.IsReleaseAB) = ("Varnlake", false);
        // "unheard of" is named as a need of C but never added, which gives C a dependency that
        // the list can't resolve.
        new Package().Add("A", Package.Text("a")).Add("B", Package.Text("b")).Add("D", Package.Text("d"))
            .Needs("A", "D").Needs("B", "D").Needs("C", "unheard of").Add("C", Package.Text("c")).Close();
        var services = new StreamingAssetsProvider();
        services.ReadStreamingPatchManifest(File.ReadAllText(Package.Folder + AppSetting.ABFiles));
        GameFrameEntry.GetModule<ResourcesModule>().bundleServices = services;
        AssetBundleManager.Initialize();
    }

    AssetBundleLoadBundleOperation Load(string name)
    {
        // A successful call adds a hold that the test must count. Failed loads have to be done
        // within the 0.1 seconds as well.
        var load = AssetBundleManager.LoadAssetBundleAsync(name);
        Engine.StepFor(0.1);
        Assert.True(load.IsDone);
        return load;
    }

    void Ready()
    {
        AssetBundleManager.LoadManifest("Varnlake");
        Engine.StepFor(0.1);
    }

    /// <summary>How many hold A, B and D; "-" for one that is not loaded.</summary>
    static string Holds() => string.Join(" ", ((string[])["A", "B", "D"]).Select(name =>
        AssetBundleManager.GetLoadedAssetBundle(name, out _)?.m_ReferencedCount.ToString() ?? "-"));

    [Fact]
    public void A_bundle_goes_a_minute_of_play_after_nobody_holds_it()
    {
        Ready();
        // This load is not waited for here; the steps inside Load("B") finish both. D is then held
        // twice, once for A and once for B.
        AssetBundleManager.LoadAssetBundleAsync("A");
        var b = Load("B");
        Assert.Equal("1 1 2", Holds());
        // Loading A again also holds D again, so the counts go from 1 1 2 to 2 1 3.
        var a = Load("A").GetAssetBundle()!;
        Assert.Equal("2 1 3", Holds());
        AssetBundleManager.UnloadAssetBundle("A");
        AssetBundleManager.UnloadAssetBundle("A");
        // There were two holds on A, so this third release must change nothing. If it were passed
        // on to D, D would fall to 0 while B still needs it.
        AssetBundleManager.UnloadAssetBundle("A");
        Assert.Equal("0 1 1", Holds());

        // 59 seconds is just short of the minute, so the load that follows gets the same object
        // back. The next five seconds pass the minute mark, and A must stay because it is held
        // again.
        Engine.StepFor(59, 0.25);
        Assert.Same(a, Load("A").GetAssetBundle());
        Engine.StepFor(5, 0.25);
        Assert.Equal("1 1 2", Holds());

        var text = a.m_AssetBundle.Load<TextAsset>("a");
        AssetBundleManager.UnloadAssetBundle("A");
        // With the clock's scale at 0 these 100 seconds don't count towards the minute. After that
        // 59 seconds are too few, and the 2 that follow make 61 and let A go.
        Engine.Clock.Scale = 0;
        Engine.StepFor(100, 0.25);
        Assert.Equal("0 1 1", Holds());
        Engine.Clock.Scale = 1;
        Engine.StepFor(59, 0.25);
        Assert.Equal("0 1 1", Holds());
        Engine.StepFor(2, 0.25);
        Assert.Equal("- 1 1", Holds());
        // Letting a bundle go by time closes the bundle but leaves assets already loaded from it
        // alive.
        Assert.True(text.Exists() && a.m_AssetBundle.IsUnloaded);

        Load("A");
        Assert.Equal("1 1 2", Holds());
        Assert.NotNull(b.GetAssetBundle());
    }

    [Theory]
    [InlineData("A", "missing", "A is not a valid asset bundle.")]
    [InlineData("A", "cut", "A is not a valid asset bundle.")]
    [InlineData("D", "missing", "D is not a valid asset bundle.")]
    [InlineData("D", "flipped", "D is not a valid asset bundle.")]
    public void A_bad_file_ends_the_load_and_a_good_one_in_its_place_is_taken(string name, string fault, string error)
    {
        Ready();
        var good = File.ReadAllBytes(Package.FileOf(name));
        // "cut" keeps the first half of the file, while "flipped" keeps the length and changes a
        // single bit of byte 40, so a check of the size alone would not notice it.
        if (fault == "missing") File.Delete(Package.FileOf(name));
        else if (fault == "cut") File.WriteAllBytes(Package.FileOf(name), good[..(good.Length / 2)]);
        else File.WriteAllBytes(Package.FileOf(name), [.. good[..40], (byte)(good[40] ^ 1), .. good[41..]]);

        // This request and the one in the next line both want A, and the error line is expected
        // twice. When D is the bad file, the error names D although A was asked for.
        AssetBundleManager.LoadAssetAsync("A", "a", typeof(TextAsset));
        var load = Load("A");
        Assert.Equal((null, error), (load.GetAssetBundle(), load.Error));
        Assert.Equal(2, Lines.Times("E" + error));
        // After the minute just the manifest's bundle is left, so the sound half of the pair, A or
        // D, was not kept by a hold from the failed loads.
        Engine.StepFor(61, 0.25);
        Assert.Equal(["Varnlake"], Engine.Bundles.Loaded.Select(bundle => bundle.Name));

        File.WriteAllBytes(Package.FileOf(name), good);
        // Counts of 1 show that the failures left no holds behind and that the bad result was not
        // remembered.
        Load("A");
        Assert.Equal("1 - 1", Holds());
    }

    [Fact]
    public void What_the_list_does_not_name_ends_the_load()
    {
        Ready();
        // C is in the list itself, but its load ends with the error of the bundle it needs, under
        // that bundle's name.
        foreach (var name in (string[])["unheard of", "C"])
            Assert.Equal((null, "unheard of is not in the bundle list."), (Load(name).GetAssetBundle(), Load(name).Error));
        Assert.True(Lines.Have("[unheard of]本地资源未找到 offset=0"));
        // A has no asset "b". The load still ends, with no asset and full progress, and gives back
        // its holds on A and D, which stay loaded at 0 for their minute.
        var load = AssetBundleManager.LoadAssetAsync("A", "b", typeof(TextAsset));
        Engine.StepFor(0.1);
        Assert.Equal((true, null, 1f), (load.IsDone, load.GetAsset<TextAsset>(), load.Progress));
        Assert.Equal("0 - 0", Holds());
    }

    [Fact]
    public void Loads_wait_for_the_manifest_and_end_when_there_is_none()
    {
        var early = AssetBundleManager.LoadAssetAsync("A", "a", typeof(TextAsset));
        Engine.StepFor(0.1);
        Assert.False(early.IsDone);
        var manifest = File.ReadAllBytes(Package.FileOf("Varnlake"));
        File.Delete(Package.FileOf("Varnlake"));
        Ready();
        // The request made before the manifest was asked for ends with the error once that file
        // turns out to be missing, and later requests get the same error.
        Assert.Equal(NoManifest, early.Error);
        Assert.Equal(NoManifest, Load("B").Error);

        File.WriteAllBytes(Package.FileOf("Varnlake"), manifest);
        // Asking for the manifest again clears the earlier failure. The asset load starts before
        // it has arrived and has to wait for it.
        AssetBundleManager.LoadManifest("Varnlake");
        early = AssetBundleManager.LoadAssetAsync("A", "a", typeof(TextAsset));
        Engine.StepFor(0.1);
        Assert.Equal("a", early.GetAsset<TextAsset>()!.Name);
        Assert.Equal("1 - 1", Holds());
    }

    [Fact]
    public void Everything_can_be_unloaded_also_what_is_on_its_way()
    {
        Ready();
        var text = Load("A").GetAssetBundle()!.m_AssetBundle.Load<TextAsset>("a");
        var running = AssetBundleManager.LoadAssetBundleAsync("B");
        AssetBundleManager.UnloadAllExcept(["A"]);
        // The running load of B is ended with an error at once, before another engine step. The
        // text from A survives, as A is on the list of exceptions.
        Assert.True(running is { IsDone: true, Error: not null } && text.Exists());
        Engine.StepFor(0.1);
        // D stays because A needs it, and its count of 1 below shows that the hold taken for B was
        // given back.
        Assert.Equal(["A", "D", "Varnlake"], Engine.Bundles.Loaded.Select(bundle => bundle.Name).Order());
        Assert.Equal("1 - 1", Holds());

        running = AssetBundleManager.LoadAssetBundleAsync("B");
        AssetBundleManager.Shutdown();
        // Shutdown cancels a running load, where UnloadAllExcept gave it an error. It also
        // destroys loaded assets, so the text is gone this time.
        Assert.True(running.Ended.IsCanceled);
        Engine.StepFor(0.1);
        Assert.Empty(Engine.Bundles.Loaded);
        Assert.False(text.Exists());
        Assert.Null(Engine.Scenes.Find("AssetBundleManager"));
    }

    [Fact]
    public void The_most_wanted_form_of_a_bundle_is_taken()
    {
        string Choose(params string[] forms) => AssetBundleManager.ChooseVariant("ui/main.prefab", forms);
        AssetBundleManager.ActiveVariants = ["hd", "sd"];
        // "hd" stands first in ActiveVariants and so beats "sd", although ui/main.sd comes earlier
        // among the forms. ui/other.hd has another base name and doesn't count.
        Assert.Equal("ui/main.hd", Choose("ui/main.xl", "ui/main.sd", "ui/other.hd", "ui/main.hd"));
        Assert.Equal("ui/main.prefab", Choose("ui/other.hd"));
        Assert.False(Lines.Have("Ambigious"));
        // Neither form is active, so the first one given is taken, with a warning. In the case
        // above no form fitted the name, which gives the asked name back silently.
        Assert.Equal("ui/main.xl", Choose("ui/main.xl", "ui/main.xxl"));
        Assert.True(Lines.Have(
            "WAmbigious asset bundle variant chosen because there was no matching active variant: ui/main.xl"));
    }
}
