using System.Text;

namespace Varnlake.Content;

/// <summary>Loads a built folder through the game's own modules and uses everything in it once.</summary>
sealed class Verifier(string folder, Problems problems)
{
    // Headless, a frame is as long as the work in it.
    const int MostFrames = 10_000;

    /// <summary>The list of bundles, enciphered or not.</summary>
    public static PatchManifest ReadList(string folder) => new(ListText(folder));

    static string ListText(string folder)
    {
        var bytes = File.ReadAllBytes(Path.Combine(Output.BundleFolder(folder), AppSetting.ABFiles));
        var isPlain = bytes is [>= (byte)'0' and <= (byte)'9', (byte)'|', ..];
        return isPlain ? Encoding.UTF8.GetString(bytes) : FileCrypto.DecryptToString(bytes);
    }

    public void Run()
    {
        GameComponents.Register();
        var own = Folders.Fresh();
        using var engine = new Engine(new EngineSetup { Folders = own with { Content = folder } });
        void Listen(LogEntry line)
        {
            if (line.Kind != LogKind.Info) problems.Add("log", line.Message);
        }
        Log.Written += Listen;
        try
        {
            var list = ReadList(folder);
            foreach (var element in list.DicPatchInfo.Values) CheckFile(element);
            JsonText.ReadObject<ProjectSetting>(File.ReadAllText(Path.Combine(folder, Output.Settings)));
            UseBuiltIn(engine, Path.Combine(folder, Output.BuiltIn));
            // Without the list of what every bundle needs there is no more to try; the log says why.
            if (Start(engine) is { IsInit: true } module)
                Use(engine, module, list.DicPatchInfo.Keys.Where(name => name != Package.Game));
        }
        catch (IOException error) { problems.Add(folder, $"{error.Message} Build the content first."); }
        catch (Exception error) { problems.Add(folder, error); }
        finally
        {
            GameFrameEntry.Shutdown();
            Log.Written -= Listen;
            Directory.Delete(Path.GetDirectoryName(own.Data)!, recursive: true);
        }
    }

    void CheckFile(PatchElement element)
    {
        var path = Path.Combine(Output.BundleFolder(folder), element.ObfuscatorName);
        if (!File.Exists(path)) problems.Add(element.EName, $"its file {element.ObfuscatorName} is missing.");
        else if (MD5Utils.MD5File(path, out var size) != element.MD5 || (ulong)size != element.Size)
            problems.Add(element.EName, "its file is not the one that was built.");
    }

    void UseBuiltIn(Engine engine, string path)
    {
        engine.Bundles.OpenBuiltIn(path);
        // Once more as a common bundle, which tells what is in it.
        var store = engine.Bundles.Open(path);
        engine.Step();
        Use(Output.BuiltIn, store.Bundle!);
        store.Bundle!.Unload(withAssets: true);
    }

    ResourcesModule Start(Engine engine)
    {
        AppSetting.VireRaziName = Package.Game;
        var services = new StreamingAssetsProvider();
        services.ReadStreamingPatchManifest(ListText(folder));
        var module = GameFrameEntry.GetModule<ResourcesModule>();
        module.bundleServices = services;
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<AssetbundleModule>(), () => GameFrameEntry.Initialize(module));
        for (var i = 0; i < 100 && !module.IsInit; i++) engine.Step();
        return module;
    }

    void Use(Engine engine, ResourcesModule module, IEnumerable<string> names)
    {
        var waiting = new HashSet<string>(names);
        foreach (var name in waiting.ToList())
            module.LoadAssetNoExtName(name, loaded =>
            {
                waiting.Remove(name);
                if (loaded?.MyAssetBundle is { } bundle) Use(name, bundle);
                else problems.Add(name, "it can't be loaded.");
            });
        for (var frame = 0; waiting.Count > 0 && frame < MostFrames; frame++)
        {
            module.Update(0, 0);
            engine.Step();
        }
        foreach (var name in waiting) problems.Add(name, "its load does not end.");
    }

    void Use(string name, Bundle bundle)
    {
        try
        {
            foreach (var asset in bundle.AssetNames.Select(n => bundle.Load(n, typeof(Asset))))
                // Switched off, so that no component begins its work.
                if (asset is Template template) template.Instantiate(new Node("Off") { Active = false }).Parent!.DestroyNow();
                else if (asset is SceneAsset scene) scene.Read();
        }
        catch (Exception error) { problems.Add(name, error); }
    }
}
