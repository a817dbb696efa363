using System.Text;

namespace GameFrame;

/// <summary>
/// Enciphered files: whole texts under one of two keys, and bundles behind a header of 512 bytes. Saves are read back from their
/// last good copy when they are damaged. The log tells how long a save is, never what it holds.
/// </summary>
public static class FileCrypto
{
    // A damaged file must be an error, not a text with holes.
    static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    // ---- texts under the general key

    /// <summary>In its place. No copy of the plain file stays.</summary>
    public static void EncryptFile(string path) =>
        FileManager.Instance.WriteFileBytes(path, XXTEAHelper.Encrypt(File.ReadAllBytes(path), GameConst.TextKey), keepOld: false);

    /// <param name="flag">Without effect.</param>
    public static void SaveFileByEncrypt(string path, string text, bool flag) =>
        FileManager.Instance.WriteFileBytes(path, Encipher(text, GameConst.TextKey));

    public static string ReadFileByEncrypt(string path) =>
        FileManager.Instance.ReadFileBytes(path) is { } bytes ? DecryptToString(bytes) : "";

    public static string DecryptToString(byte[] bytes) => Decipher(bytes, GameConst.TextKey);

    // ---- saves

    public static void SaveGameData(string path, string text) => SaveText(path, text);

    public static string ReadGameData(string path) => ReadText(path, $"读取本地文件[{path}]发生异常");

    /// <param name="dataKey">What the file is called.</param>
    /// <param name="perUser">In the folder of the account, else in that of the game.</param>
    /// <returns>Whether the text is on the disk.</returns>
    public static bool SaveDataFile(string dataKey, string text, bool perUser)
    {
        var path = PathOf(dataKey, perUser);
        CLog.GameModelLog($"Login:存储本地数据文件=savePath:[{path}]  str[{text.Length}]");
        return SaveText(path, text);
    }

    /// <summary>The empty text when there is none, or none that reads; a damaged file is then kept under another name.</summary>
    public static string ReadLocalDataFile(string dataKey, bool perUser)
    {
        var path = PathOf(dataKey, perUser);
        var text = ReadText(path, $"读取[{dataKey}]本地文件发生异常:");
        CLog.GameModelLog($"Login:读取本地数据文件=savePath:[{path}]  str[{text.Length}]");
        return text;
    }

    /// <summary>For an owner that cannot make sense of the text it was given: the next read gives the copy before it.</summary>
    internal static void RejectDataFile(string dataKey, bool perUser) => SafeFile.PutAside(PathOf(dataKey, perUser));

    public static void ClearGameDataFolder() =>
        FileManager.Instance.DeletDir(GamePath.Instance.RootPath + AppSetting.VireRaziName);

    // ---- bundles

    /// <summary>Puts the header in front of the bundle. To be done once for each bundle, by the build.</summary>
    public static void EncryptAssetBundle(string path, string? key)
    {
        var bundle = File.ReadAllBytes(path);
        try
        {
            SafeFile.Write(path, EncryptAssetBundle(bundle, key), keepOld: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("加密文件错误：" + path);
            Log.Error("异常信息：" + error);
        }
    }

    /// <summary>The same in memory.</summary>
    public static byte[] EncryptAssetBundle(byte[] bundle, string? key)
    {
        var header = BundleHeader(MD5Utils.MD5ByteFile(bundle), string.IsNullOrEmpty(key) ? GameConst.TextKey : key);
        return [.. header, .. bundle];
    }

    static byte[] BundleHeader(string digest, string key)
    {
        var block = new byte[AppSetting.BundleOffset];
        for (var i = 0; i < block.Length; i++) block[^(i + 1)] = (byte)digest[i % digest.Length];
        return XXTEAHelper.Encrypt(block, key)[..AppSetting.BundleOffset];
    }

    internal static string PathOf(string dataKey, bool perUser) =>
        (perUser ? GamePath.Instance.VireRaziDataPath : GamePath.Instance.VireRaziDataBasePath) + dataKey + ".txt";

    internal static bool SaveText(string path, string text)
    {
        try
        {
            return FileManager.Instance.WriteFileBytes(path, Encipher(text, GameConst.LocalDataKey));
        }
        catch (Exception error)
        {
            CLog.Error("存储本地文件发生异常：" + error);
            return false;
        }
    }

    static string ReadText(string path, string whenBad) =>
        SafeFile.Read(path, bytes => Decipher(bytes, GameConst.LocalDataKey), error => CLog.Error(whenBad + error)) ?? "";

    internal static byte[] Encipher(string text, string key) => XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(text), key);
    internal static string Decipher(byte[] bytes, string key) => Strict.GetString(XXTEAHelper.Decrypt(bytes, key));
}
