using System.Text;

namespace GameFrame;

/// <summary>The game's door to the file system. Reading something that is missing gives nothing or the empty text.</summary>
public sealed partial class FileManager
{
    public const string SAVE_PATH = "savePath.txt";

    public static FileManager Instance => RunningGame.Get<FileManager>();

    // ---- folders and existence

    public void CheckDirection(string path) => Directory.CreateDirectory(path);

    /// <summary>Makes the folder that the file will lie in. A file that stands where the folder has to be is deleted.</summary>
    public void CheckFileSavePath(string path)
    {
        var end = path.LastIndexOfAny(['/', '\\']);
        if (end <= 0) return;
        var folder = path[..end];
        if (File.Exists(folder)) File.Delete(folder);
        Directory.CreateDirectory(folder);
    }

    public bool IsFileExists(string path) => File.Exists(path);
    public bool IsDirectoryExists(string path) => Directory.Exists(path);
    public long GetFileSize(string path) => new FileInfo(path) is { Exists: true } file ? file.Length : 0;

    // ---- writing

    /// <summary>A write that fails is reported to the player and leaves the old file.</summary>
    public void SaveFile(string path, string text, bool utf8) =>
        WriteFileBytes(path, (utf8 ? Encoding.UTF8 : Encoding.Default).GetBytes(text));

    /// <returns>Whether the bytes are on the disk.</returns>
    internal bool WriteFileBytes(string path, byte[] bytes, bool keepOld = true)
    {
        try
        {
            CheckFileSavePath(path);
            SafeFile.Write(path, bytes, keepOld);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            CLog.Error($"{path}: {error.Message}");
            ShowSaveError();
            return false;
        }
    }

    public void SaveFileByCode(string path, string text, Encoding encoding)
    {
        CheckFileSavePath(path);
        SafeFile.Write(path, [.. encoding.GetPreamble(), .. encoding.GetBytes(text)]);
    }

    public void SaveLine(string path, string text)
    {
        CheckFileSavePath(path);
        File.AppendAllText(path, text + Environment.NewLine);
    }

    public void SaveAllLines(string path, IEnumerable<string> lines)
    {
        CheckFileSavePath(path);
        SafeFile.Write(path, string.Concat(lines.Select(line => line + Environment.NewLine)));
    }

    // ---- reading

    public string ReadFileText(string path, bool utf8) =>
        File.Exists(path) ? File.ReadAllText(path, utf8 ? Encoding.UTF8 : Encoding.Default) : "";

    public byte[]? ReadFileBytes(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;
    public List<string>? ReadAllLines(string path) => File.Exists(path) ? [.. File.ReadAllLines(path)] : null;

    // ---- enciphered files

    public void EncryptFile(string path) => FileCrypto.EncryptFile(path);
    public void EncryptAssetBundle(string path, string? key) => FileCrypto.EncryptAssetBundle(path, key);
    public void SaveFileByEncrypt(string path, string text, bool flag) => FileCrypto.SaveFileByEncrypt(path, text, flag);
    public string ReadFilByEncrypt(string path) => FileCrypto.ReadFileByEncrypt(path);
    public void SaveGameData(string path, string text) => FileCrypto.SaveGameData(path, text);
    public string ReadGameData(string path) => FileCrypto.ReadGameData(path);
    public string DecryptString(byte[] bytes) => FileCrypto.DecryptToString(bytes);
    internal string DecryptBytes(byte[] bytes) => FileCrypto.DecryptToString(bytes);

    /// <summary>Tells the player, in words of their language.</summary>
    private partial void ShowSaveError();
}
