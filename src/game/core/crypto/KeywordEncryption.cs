using System.Collections;

namespace GameFrame;

/// <summary>Other names under which the package keeps its folders. A name that is not in the table stands for itself.</summary>
public static class KeywordEncryption
{
    sealed class State
    {
        public readonly Dictionary<string, string> Names = [];
    }

    static State My => RunningGame.Get<State>();

    public static string GetValue(string name) => My.Names.GetValueOrDefault(name, name);

    /// <summary>Loads the table. A package without one works as it is.</summary>
    public static IEnumerator CreateWaitRoutine()
    {
        var path = $"{AppFolders.StreamingAssets}/{AppSetting.PlatformName}/{GameConst.KeywordEncryption}";
        var request = Engine.Current.Background.Run(() => File.Exists(path) ? File.ReadAllBytes(path) : null);
        yield return request;
        if (request.Exception == null && request.Result is { } bytes) Read(FileManager.Instance.DecryptString(bytes));
    }

    /// <summary>One "name|name in the package" a line; the first of a name counts.</summary>
    internal static void Read(string text)
    {
        foreach (var line in text.Split('\n'))
            if (line.Split('|') is [var plain, var mapped]) My.Names.TryAdd(plain, mapped.Trim());
    }
}
