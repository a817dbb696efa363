using System.Text;

namespace Varnlake.Content;

/// <summary>Reads a built folder as the game does and uses everything in it once.</summary>
sealed class Verifier(string folder, Problems problems)
{
    readonly Engine engine = Engine.Current;

    /// <summary>The list of bundles, enciphered or not.</summary>
    public static PatchManifest ReadList(string folder)
    {
        var bytes = File.ReadAllBytes(Path.Combine(Output.BundleFolder(folder), AppSetting.ABFiles));
        return new PatchManifest(bytes is [>= (byte)'0' and <= (byte)'9', (byte)'|', ..] ? Encoding.UTF8.GetString(bytes) : FileCrypto.DecryptToString(bytes));
    }

    public void Run()
    {
        PatchManifest list;
        try
        {
            engine.Bundles.OpenBuiltIn(Path.Combine(folder, Output.BuiltIn));
            list = ReadList(folder);
        }
        catch (Exception error)
        {
            problems.Add(folder, $"{error.Message} Build the content first.");
            return;
        }
        void Listen(LogEntry line)
        {
            if (line.Kind != LogKind.Info) problems.Add("log", line.Message);
        }
        Log.Written += Listen;
        try
        {
            if (Open(list, list.DicPatchInfo.GetValueOrDefault(Package.Game))?.Main<DependencyManifest>() is not { } manifest)
            {
                problems.Add(Package.Game, "no bundle can be loaded without the list of what they need.");
                return;
            }
            // What others need comes before them: it needs less itself.
            foreach (var element in list.DicPatchInfo.Values.Where(e => e.EName != Package.Game).OrderBy(e => manifest.DependenciesOf(e.EName).Length))
                Use(element, Open(list, element), manifest);
        }
        finally { Log.Written -= Listen; }
    }

    Bundle? Open(PatchManifest list, PatchElement? element)
    {
        if (element == null) return null;
        var path = Path.Combine(Output.BundleFolder(folder), element.ObfuscatorName);
        if (!File.Exists(path)) problems.Add(element.EName, $"its file {element.ObfuscatorName} is missing.");
        else if (MD5Utils.MD5File(path, out var size) != element.MD5 || (ulong)size != element.Size) problems.Add(element.EName, "its file is not the one that was built.");
        var request = engine.Bundles.Open(path, list.IsEncrypAB ? AppSetting.BundleOffset : 0);
        while (!request.IsDone) engine.Step();
        if (request.Bundle == null) problems.Add(element.EName, request.Error);
        return request.Bundle;
    }

    void Use(PatchElement element, Bundle? bundle, DependencyManifest manifest)
    {
        if (bundle == null) return;
        foreach (var need in manifest.DependenciesOf(element.EName))
            if (engine.Bundles.Find(need) == null) problems.Add(element.EName, $"it needs {need}, which can't be loaded.");
        try
        {
            foreach (var name in bundle.AssetNames)
            {
                var asset = bundle.Load(name, typeof(Asset));
                // Switched off, so that no component begins its work.
                if (asset is Template template) template.Instantiate(new Node("Off") { Active = false }).Parent!.DestroyNow();
                else if (asset is SceneAsset scene) scene.Read();
            }
        }
        catch (Exception error) { problems.Add(element.EName, error); }
        if (!manifest.Names.Any(other => manifest.DependenciesOf(other).Contains(element.EName))) bundle.Unload(withAssets: true);
    }
}
