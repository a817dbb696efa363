using System.Collections.Concurrent;
using System.IO.Compression;
using System.IO.Hashing;
using System.Runtime.ExceptionServices;
using System.Text;

namespace Awning;

/// <summary>A bundle file read and decoded, before any engine object is made of it.</summary>
public sealed class BundleContent
{
    BundleContent(BundleIndex index, Dictionary<BundleEntry, object> data) => (Index, Data) = (index, data);

    internal BundleIndex Index { get; }
    internal Dictionary<BundleEntry, object> Data { get; }

    /// <summary>Reads while something else is made ready, so that the start of the program doesn't wait for it.</summary>
    public static Task<BundleContent> ReadAhead(string path) => Task.Run(() => Read(path, 0));

    /// <summary>Off the main thread. What is first drawn of it then costs no frame its time.</summary>
    public BundleContent Upload(IRenderer? renderer)
    {
        if (renderer != null)
            foreach (var texture in Data.Values.OfType<TextureFile.Decoded>()) renderer.UploadAhead(texture.First!);
        return this;
    }

    /// <summary>Off the main thread. Throws for a file that is no bundle.</summary>
    internal static BundleContent Read(string path, long offset)
    {
        var file = File.ReadAllBytes(path);
        if (offset > file.Length) throw new InvalidDataException($"'{path}' is shorter than its header.");
        using var zip = new ZipArchive(new MemoryStream(file, (int)offset, file.Length - (int)offset), ZipArchiveMode.Read);
        var index = JsonText.ReadObject<BundleIndex>(Encoding.UTF8.GetString(Bytes(zip, BundleIndex.File)))!;
        foreach (var entry in index.assets) entry.Again = FileOf(path, offset, entry.file);
        return new BundleContent(index, Decode([.. index.assets.Select(entry => (entry, Bytes(zip, entry.file)))]));
    }

    /// <summary>Knows only where it is. Written inside of <see cref="Read"/> it would keep the whole bundle.</summary>
    static Func<byte[]> FileOf(string path, long offset, string name) => () =>
    {
        using var zip = new ZipArchive(new FileTail(path, offset), ZipArchiveMode.Read);
        return Bytes(zip, name);
    };

    /// <summary>Side by side: the start of the game waits for its pictures, and each window for its own.</summary>
    static Dictionary<BundleEntry, object> Decode(List<(BundleEntry Entry, byte[] File)> files)
    {
        var data = new Dictionary<BundleEntry, object>(ReferenceEqualityComparer.Instance);
        try
        {
            Parallel.ForEach(Partitioner.Create(files, loadBalance: true), file =>
            {
                var (name, kind) = (file.Entry.name, file.Entry.kind);
                var known = AssetKinds.Find(kind) ?? throw new InvalidDataException($"'{name}' is of the unknown kind '{kind}'.");
                var decoded = known.Decode(file.Entry, file.File);
                lock (data) data[file.Entry] = decoded;
            });
        }
        catch (AggregateException errors) { ExceptionDispatchInfo.Throw(errors.InnerExceptions[0]); }
        return data;
    }

    static byte[] Bytes(ZipArchive zip, string name)
    {
        var entry = zip.GetEntry(name) ?? throw new InvalidDataException($"No '{name}' in the bundle.");
        var bytes = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(bytes);
        return Crc32.HashToUInt32(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException($"'{name}' in the bundle is damaged.");
    }
}

/// <summary>
/// Assets that came in one file. Names are in a fixed order and the first is the main one.
/// An asset is made when first asked for and stays the same object while the bundle is loaded.
/// </summary>
public sealed class Bundle : IReferences
{
    readonly Bundles all;
    readonly BundleContent content;
    readonly Dictionary<BundleEntry, Asset> made = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<BundleEntry> making = new(ReferenceEqualityComparer.Instance);

    internal Bundle(Bundles all, BundleContent content) => (this.all, this.content) = (all, content);

    public string Name => content.Index.name;
    public bool IsUnloaded { get; private set; }
    public IEnumerable<string> AssetNames => content.Index.assets.Where(a => !a.hidden).Select(a => a.name);

    /// <summary>By exact name and kind, or none.</summary>
    public T? Load<T>(string name) where T : Asset => (T?)Load(name, typeof(T), hiddenToo: false);
    public Asset? Load(string name, Type kind) => Load(name, kind, hiddenToo: false);

    /// <summary>The same, answered in a later frame, or at once when somebody has it already.</summary>
    public AssetRequest LoadLater(string name, Type kind)
    {
        var request = new AssetRequest();
        if (EntryOf(name, kind, hiddenToo: false) is { } entry && made.TryGetValue(entry, out var known) && known.Exists())
        {
            (request.Asset, request.IsDone) = (kind.IsInstanceOfType(known) ? known : null, true);
            return request;
        }
        all.Engine.Background.Run(static () => true, _ =>
        {
            try { request.Asset = Load(name, kind); }
            finally { request.IsDone = true; }
        });
        return request;
    }

    /// <summary>The first visible asset, if it is of that kind.</summary>
    public T? Main<T>() where T : Asset => content.Index.assets.Find(a => !a.hidden) is { } first ? Load<T>(first.name) : null;

    Asset? Load(string name, Type kind, bool hiddenToo) =>
        EntryOf(name, kind, hiddenToo) is { } entry && Make(entry) is var asset && kind.IsInstanceOfType(asset) ? asset : null;

    BundleEntry? EntryOf(string name, Type kind, bool hiddenToo) => IsUnloaded ? null : content.Index.assets.Find(a =>
        a.name == name && (hiddenToo || !a.hidden) && IsAlike(AssetKinds.Find(a.kind)!.Type, kind));

    /// <summary>Of settings the index knows only that they are some.</summary>
    static bool IsAlike(Type known, Type asked) => known.IsAssignableTo(asked) || asked.IsAssignableTo(known);

    Asset Make(BundleEntry entry)
    {
        if (made.TryGetValue(entry, out var known) && known.Exists()) return known;
        if (!making.Add(entry)) throw new ContentException($"'{entry.name}' in '{Name}' refers to itself.");
        try
        {
            var asset = AssetKinds.Find(entry.kind)!.Make(new AssetContext(entry.name, this), content.Data[entry]);
            return made[entry] = asset;
        }
        finally { making.Remove(entry); }
    }

    /// <summary>Its assets go with it and become missing for whoever still holds them, or stay with those who use them.</summary>
    public void Unload(bool withAssets)
    {
        if (IsUnloaded) return;
        IsUnloaded = true;
        all.Forget(this);
        if (withAssets) foreach (var asset in made.Values) asset.Unload();
        else all.LeftToCollector += made.Values.Sum(static asset => asset.SizeElsewhere);
    }

    string IReferences.NameOf(Asset asset) => throw new InvalidOperationException("A loaded bundle is not written.");

    Asset? IReferences.Find(string address, Type kind)
    {
        var found = Find(address, kind);
        if (found == null) Log.Warning($"'{Name}' refers to '{address}', which is not there.");
        return found;
    }

    /// <summary>"local:name", "asset:bundle|name", "builtin:path", or "sprite:name|" and where its atlas is.</summary>
    Asset? Find(string address, Type kind) => address.Split([':', '|'], 3) switch
    {
        ["local", var name] => Load(name, kind, hiddenToo: true),
        ["asset", var bundle, var name] => all.Find(bundle)?.Load(name, kind),
        ["builtin", var path] => all.BuiltIn(path, kind),
        ["sprite", var name, var atlas] => (Find(atlas, typeof(SpriteAtlas)) as SpriteAtlas)?[name],
        _ => throw new ContentException($"'{address}' is no address."),
    };
}

/// <summary>An asset on its way; none when the bundle has no such thing.</summary>
public sealed class AssetRequest
{
    public bool IsDone { get; internal set; }
    public float Progress => IsDone ? 1 : 0;
    public Asset? Asset { get; internal set; }
}

/// <summary>A bundle on its way. Polled: it ends in any case, with none when the file is missing or no bundle.</summary>
public sealed class BundleRequest
{
    public bool IsDone { get; internal set; }
    public float Progress => IsDone ? 1 : 0;
    public Bundle? Bundle { get; internal set; }
    public string Error { get; internal set; } = "";
}

/// <summary>All loaded bundles, and the assets that come with the program itself.</summary>
public sealed class Bundles
{
    readonly List<Bundle> loaded = [];
    Bundle? builtIn;

    internal Bundles(Engine engine) => Engine = engine;

    internal Engine Engine { get; }

    /// <summary>Bytes so far of pictures and sounds that go once nobody uses them. The garbage collector itself sees only a small object.</summary>
    internal long LeftToCollector { get; set; }

    public IReadOnlyList<Bundle> Loaded => loaded;
    public Bundle? Find(string name) => loaded.Find(b => b.Name == name);

    /// <summary>Reads and decodes in the background. Requests end in the order they were made.</summary>
    public BundleRequest Open(string path, long offset = 0)
    {
        var request = new BundleRequest();
        Engine.Background.Run(() => BundleContent.Read(path, offset).Upload(Engine.Renderer), task =>
        {
            if (task.IsCompletedSuccessfully) loaded.Add(request.Bundle = new Bundle(this, task.Result));
            else request.Error = task.Exception!.InnerException!.Message;
            request.IsDone = true;
        }, ordered: true);
        return request;
    }

    /// <summary>Opens the package of built-in assets; has to be there before the first scene.</summary>
    public void OpenBuiltIn(string path) => OpenBuiltIn(BundleContent.Read(path, 0));
    public void OpenBuiltIn(BundleContent content) => builtIn = new Bundle(this, content);

    /// <summary>A built-in asset by its path, at once, or none.</summary>
    public T? BuiltIn<T>(string path) where T : Asset => (T?)BuiltIn(path, typeof(T));
    internal Asset? BuiltIn(string path, Type kind) => kind == typeof(Font) ? Font.Find(path) : builtIn?.Load(path, kind);

    public void UnloadAll(bool withAssets)
    {
        while (loaded.Count > 0) loaded[^1].Unload(withAssets);
    }

    internal void Forget(Bundle bundle) => loaded.Remove(bundle);
}
