using GameFrame.Tools;

namespace GameFrame;

/// <summary>Deleting, copying, moving and listing.</summary>
public sealed partial class FileManager
{
    public void DeleteFile(string path) => SafeFile.Delete(path);
    public void DelFile(string path) => DeleteFile(path);

    public void CopyFile(string from, string to)
    {
        if (!File.Exists(from) || IsSame(from, to)) return;
        CheckFileSavePath(to);
        SafeFile.Copy(from, to);
    }

    public void MoveFile(string from, string to)
    {
        if (File.Exists(from)) SafeFile.Move(from, to);
    }

    /// <summary>Fails when there is something in the folder that would be replaced.</summary>
    public void MoveFolder(string from, string to)
    {
        if (!Directory.Exists(from) || IsSame(from, to)) return;
        Directory.CreateDirectory(to);
        Directory.Delete(to);
        Directory.Move(from, to);
    }

    public void DelFolder(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    /// <summary>Also takes away files that are marked as read-only.</summary>
    public void DelDir(string path)
    {
        if (!Directory.Exists(path)) return;
        foreach (var file in Directory.GetFiles(path)) File.SetAttributes(file, FileAttributes.Normal);
        foreach (var folder in new DirectoryInfo(path).GetDirectories())
            if (folder.LinkTarget == null) DelDir(folder.FullName);
        DelFolder(path);
    }

    /// <summary>Empties the folder and keeps it.</summary>
    public void DeletDir(string path)
    {
        if (!Directory.Exists(path)) return;
        try
        {
            foreach (var file in Directory.GetFiles(path)) File.Delete(file);
            foreach (var folder in Directory.GetDirectories(path)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            CLog.Log("删除文件夹发生异常=" + error);
        }
    }

    /// <summary>Removes folders that hold nothing but empty folders; tells whether this one went.</summary>
    public bool RemoveEmptyDirectory(string? path)
    {
        if (string.IsNullOrEmpty(path)) throw new GameFrameException("Directory name is invalid.");
        try
        {
            if (!Directory.Exists(path)) return false;
            var left = Directory.GetDirectories(path).Count(folder => !RemoveEmptyDirectory(folder));
            if (left > 0 || Directory.GetFiles(path).Length > 0) return false;
            Directory.Delete(path);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    // ---- lists of full paths, with "/" in them

    public List<string>? GetSubFolders(string path) =>
        Directory.Exists(path) ? [.. Directory.GetDirectories(path).Select(StringTools.ChangePathFormat)] : null;

    public List<string> GetSubFiles(string path, string ext) => Files(path, e => e == ext);
    public List<string> GetSubFilesExcept(string path, string ext) => Files(path, e => e != ext);

    public List<string>? GetAllFiles(string path, string? ext) =>
        !Directory.Exists(path) ? null
        : string.IsNullOrEmpty(ext) ? Below(path, _ => true)
        : Below(path, e => e?.ToLowerInvariant() == ext.ToLowerInvariant());

    public List<string>? GetAllFilesExcept(string path, string ext) => Directory.Exists(path) ? Below(path, e => e != ext) : null;

    /// <summary>Puts the caller's extensions into lower case.</summary>
    public List<string> GetAllFilesIncludeList(string path, List<string> exts)
    {
        Lower(exts);
        return Below(path, e => exts.Contains(e?.ToLowerInvariant()!));
    }

    /// <summary>Puts the caller's extensions into lower case.</summary>
    public List<string> GetAllFilesExceptList(string path, List<string> exts)
    {
        Lower(exts);
        return Below(path, e => !exts.Contains(e?.ToLowerInvariant()!));
    }

    static void Lower(List<string> exts)
    {
        for (var i = 0; i < exts.Count; i++) exts[i] = exts[i].ToLowerInvariant();
    }

    static List<string> Files(string path, Func<string?, bool> wanted) => !Directory.Exists(path) ? [] :
        [.. Directory.GetFiles(path).Select(StringTools.ChangePathFormat).Where(file => wanted(FilePathHelper.GetExName(file)))];

    static List<string> Below(string path, Func<string?, bool> wanted)
    {
        var found = Files(path, wanted);
        foreach (var folder in Directory.GetDirectories(path)) found.AddRange(Below(folder, wanted));
        return found;
    }

    static bool IsSame(string a, string b) => Path.GetFullPath(a) == Path.GetFullPath(b);
}
