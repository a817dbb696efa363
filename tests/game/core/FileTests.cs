/*
 * Checks FileManager and its helpers on real files below Data, the folder of the test. The cases
 * cover saving, enciphering, moving, listing and deleting, and above all what is left on disk when
 * something stands in the way. Several end by counting the files in Data, which shows that no
 * temporary file stays behind.
 */
using System.Text;

namespace Varnlake.Tests.Core;

public sealed class FileTests : SavedGameTest
{
    static FileManager Files => FileManager.Instance;

    [Fact]
    public void A_file_in_the_way_of_a_folder_gives_way()
    {
        Directory.CreateDirectory(Data + "/a");
        File.WriteAllText(Data + "/a/b", "x");
        // The path needs a folder where the file "b" lies, so saving replaces that file by a
        // folder.
        Files.SaveFile(Data + "/a/b/c.txt", "text", utf8: true);
        Assert.Equal("text", Files.ReadFileText(Data + "/a/b/c.txt", utf8: true));
        // Both kinds of slash separate folders, and the last part is taken as the file and not
        // created.
        Files.CheckFileSavePath(Data + "/x/y\\z.txt");
        Assert.True(Directory.Exists(Data + "/x/y"));
    }

    [Fact]
    public void A_bare_name_lies_in_no_folder()
    {
        // The current folder belongs to the whole process and has to be put back even when an
        // assertion fails.
        var before = Directory.GetCurrentDirectory();
        try
        {
            Directory.SetCurrentDirectory(Data);
            File.WriteAllText("bare.txt", "old");
            // A name without a folder must not be mistaken for one in the way, which would delete
            // the old file.
            Files.CheckFileSavePath("bare.txt");
            Assert.Equal("old", File.ReadAllText("bare.txt"));
            Files.SaveFile("bare.txt", "new", utf8: true);
            Assert.Equal("new", File.ReadAllText("bare.txt"));
        }
        finally
        {
            Directory.SetCurrentDirectory(before);
        }
    }

    [Fact]
    public void A_write_that_fails_is_one_notice_and_no_error()
    {
        // A folder with the name of the file makes each write fail.
        Directory.CreateDirectory(Data + "/taken.txt");
        Engine.Step(1);
        Files.SaveFile(Data + "/taken.txt", "x", utf8: true);
        Engine.StepFor(2.5);
        // 2.5 seconds after the first notice the second failure is silent; a second later, at 3.5,
        // the next one is told again.
        Files.SaveFile(Data + "/taken.txt", "x", utf8: true);
        Assert.Equal(1, Lines.Times("showToast: "));
        Engine.StepFor(1);
        Files.SaveFile(Data + "/taken.txt", "x", utf8: true);
        Assert.Equal(2, Lines.Times("showToast: "));
        // GetFiles leaves out folders, so the list is empty unless a failed write has left a
        // temporary file.
        Assert.Empty(Directory.GetFiles(Data));
    }

    [Fact]
    public void A_file_is_enciphered_in_its_place_and_no_plain_copy_stays()
    {
        Files.SaveFile(Data + "/list.txt", "text", utf8: true);
        Files.EncryptFile(Data + "/list.txt");
        Assert.Equal("text", Files.ReadFilByEncrypt(Data + "/list.txt"));
        Assert.Single(Directory.GetFiles(Data));

        // Where nothing can be written the player hears of it.
        Directory.CreateDirectory(Data + "/list.txt.tmp");
        Engine.Step(1);
        Files.EncryptFile(Data + "/list.txt");
        Assert.Equal(1, Lines.Times("showToast: "));
        Assert.Equal("text", Files.ReadFilByEncrypt(Data + "/list.txt"));
    }

    [Fact]
    public void Moving_onto_itself_keeps_the_file()
    {
        var (a, b) = (Data + "/a.txt", Data + "/b.txt");
        Files.SaveFile(a, "a", utf8: true);
        // The same file spelled in another way: comparing the bare strings would miss it, and
        // clearing the target first would lose the only copy.
        Files.MoveFile(a, Data + "/./a.txt");
        Files.CopyFile(a, a);
        Assert.Equal("a", File.ReadAllText(a));
        Files.SaveFile(b, "b", utf8: true);
        Files.MoveFile(a, b);
        // Moving onto another file replaces it, and reading a missing file gives an empty text.
        Assert.Equal(("a", ""), (File.ReadAllText(b), Files.ReadFileText(a, utf8: true)));
    }

    [Fact]
    public void Lists_and_clearing()
    {
        foreach (var name in new[] { "t/x.txt", "t/y.TXT", "t/in/z.txt", "t/in/ab", "t/empty/deeper/" })
            if (name.EndsWith('/')) Directory.CreateDirectory(Data + "/" + name);
            else Files.SaveFile(Data + "/" + name, "", utf8: true);

        // GetAllFiles goes into subfolders and ignores case, so "TXT" finds three files; an empty
        // extension finds all four. GetSubFiles stays in the one folder and heeds case, so y.TXT
        // is missing there.
        Assert.Equal(3, Files.GetAllFiles(Data + "/t", "TXT")!.Count);
        Assert.Equal(4, Files.GetAllFiles(Data + "/t", "")!.Count);
        Assert.Equal([Data + "/t/x.txt"], Files.GetSubFiles(Data + "/t", "txt"));
        Assert.Equal([Data + "/t/in/ab"], Files.GetAllFilesExceptList(Data + "/t", ["TXT"]));
        Assert.Null(Files.GetAllFiles(Data + "/missing", ""));

        // False because files remain in "t", yet the empty folders below it are removed, nested
        // ones too.
        Assert.False(Files.RemoveEmptyDirectory(Data + "/t"));
        Assert.False(Directory.Exists(Data + "/t/empty"));
        // DeletDir empties the folder but keeps it, unlike DelDir below.
        Files.DeletDir(Data + "/t");
        Assert.Empty(Directory.GetFileSystemEntries(Data + "/t"));
        Assert.True(Files.RemoveEmptyDirectory(Data + "/t"));
    }

    [Fact]
    public void Deleting_a_folder_spares_what_its_links_point_to()
    {
        Files.SaveFile(Data + "/kept/save.txt", "x", utf8: true);
        Files.SaveFile(Data + "/old/in/file.txt", "x", utf8: true);
        // A file that may only be read must not stop the deletion.
        File.SetAttributes(Data + "/old/in/file.txt", FileAttributes.ReadOnly);
        // Following the link while deleting would empty the kept folder.
        Directory.CreateSymbolicLink(Data + "/old/link", Data + "/kept");
        Files.DelDir(Data + "/old");
        Assert.False(Directory.Exists(Data + "/old"));
        Assert.True(File.Exists(Data + "/kept/save.txt"));
    }

    /// <summary>
    /// The extension is what follows the last dot, but RemoveExName cuts at the first:
    /// archive.tar.gz gives gz and archive. An empty path gives null for all three.
    /// </summary>
    [Theory]
    [InlineData("dir/file.txt", "txt", "file.txt", "dir/file")]
    [InlineData("dir/archive.tar.gz", "gz", "archive.tar.gz", "dir/archive")]
    [InlineData("dir/ab", null, "ab", "dir/ab")]
    [InlineData("dir/abc", "c", "abc", "dir/abc")]
    [InlineData("", null, null, null)]
    public void Parts_of_paths(string path, string? extension, string? name, string? before)
    {
        Assert.Equal(extension, FilePathHelper.GetExName(path));
        Assert.Equal(name, FilePathHelper.GetFileName(path));
        Assert.Equal(before, FilePathHelper.RemoveExName(path));
        Assert.Equal("Level", FilePathHelper.GetTableName("C:\\tables\\Level.json"));
        Assert.Equal("tables", FilePathHelper.GetPackName("C:\\tables"));
    }

    [Fact]
    public void Saves_are_kept_apart_by_account_and_never_read_under_another_key()
    {
        GlobalData.LoginUserID = "42";
        // The paths contain the account, so they are built anew after the login name is set.
        GamePath.Instance.ReshVireRaziDataPath();
        FileCrypto.SaveDataFile("GameMode", "account", perUser: true);
        FileCrypto.SaveDataFile("GameMode", "game", perUser: false);
        Assert.Equal("account", FileCrypto.ReadLocalDataFile("GameMode", perUser: true));
        Assert.Equal("game", FileCrypto.ReadLocalDataFile("GameMode", perUser: false));

        // Written in the account's folder but with the general encryption, the file opens with its
        // own reader, while the reader of saves returns an empty text and logs the failure.
        Files.SaveFileByEncrypt(Data + "/LocalFile/Varnlake/42/Other.txt", "text", false);
        Assert.Equal("text", Files.ReadFilByEncrypt(Data + "/LocalFile/Varnlake/42/Other.txt"));
        Assert.Equal("", FileCrypto.ReadLocalDataFile("Other", true));
        Assert.True(Lines.Have("读取[Other]本地文件发生异常:"));
    }

    [Fact]
    public void The_header_of_a_bundle()
    {
        var path = Data + "/bundle";
        foreach (var (content, start, digest) in new[]
        {
            ("abc", "93f33f54171abd2395bb93720007755c", "11930c6ad73b482db7e140fbadac5820"),
            ("", "427675c382f9885ecb93fc9a4723c6ad", "f94680f8cc2e2d4f6e919506f19a512c"),
        })
        {
            File.WriteAllText(path, content);
            Files.EncryptAssetBundle(path, "");
            // A header of 512 bytes comes before the content, which follows unchanged. The first
            // 16 bytes and a digest of the whole header are compared, and both differ with the
            // content.
            var bytes = File.ReadAllBytes(path);
            Assert.Equal(start, Convert.ToHexStringLower(bytes[..16]));
            Assert.Equal(digest, MD5Utils.MD5ByteFile(bytes[..512]));
            Assert.Equal(content, Encoding.UTF8.GetString(bytes[512..]));
        }
        Assert.Single(Directory.GetFiles(Data));
    }
}
