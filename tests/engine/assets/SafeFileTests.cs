using System.Text;

namespace Awning.Tests;

public sealed class SafeFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("awning-").FullName;
    readonly List<Exception> failures = [];
    readonly string path;

    public SafeFileTests() => path = Path.Combine(folder, "sub", "save.txt");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_damaged_file_gives_its_last_good_copy_and_is_kept()
    {
        SafeFile.Write(path, "one");
        SafeFile.Write(path, "two");
        Assert.Equal("two", Read());

        File.WriteAllText(path, "bad: two was here");
        Assert.Equal("one", Read());
        Assert.Single(failures);

        // The next writes must destroy neither the damaged file nor, at once, the good copy.
        SafeFile.Write(path, "three");
        Assert.Equal("bad: two was here", File.ReadAllText(path + ".damaged"));
        File.WriteAllText(path, "bad again");
        Assert.Equal("one", Read());
        Assert.Equal("bad again", File.ReadAllText(path + ".damaged2"));
    }

    [Fact]
    public void Missing_is_not_damaged()
    {
        Assert.Null(Read());
        Assert.Empty(failures);

        SafeFile.Write(path, "one");
        SafeFile.Write(path, "two");
        SafeFile.Delete(path);
        Assert.Null(Read());
        SafeFile.Delete(Path.Combine(folder, "never", "made.txt"));
    }

    [Fact]
    public void A_file_held_by_another_program_is_never_written_over()
    {
        SafeFile.Write(path, "progress");
        using (new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Assert.Null(Read());
        SafeFile.Write(path, "fresh start");
        Assert.Equal("fresh start", Read());
        Assert.Equal("progress", File.ReadAllText(path + ".damaged"));
    }

    [Fact]
    public void A_short_hold_is_waited_out()
    {
        SafeFile.Write(path, "progress");
        var hold = new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using var release = new Timer(_ => hold.Dispose(), null, 30, Timeout.Infinite);
        Assert.Equal("progress", Read());
        Assert.Empty(failures);
    }

    [Fact]
    public void A_full_disk_leaves_the_old_file()
    {
        if (!OperatingSystem.IsLinux()) return;
        SafeFile.Write(path, "old");
        File.CreateSymbolicLink(path + ".tmp", "/dev/full");
        Assert.ThrowsAny<IOException>(() => SafeFile.Write(path, "new"));
        Assert.Equal("old", Read());
        SafeFile.Write(path, "new");
        Assert.Equal("new", Read());
    }

    [Fact]
    public void Moving_and_copying_replace_whole_files()
    {
        var other = Path.Combine(folder, "other.txt");
        SafeFile.Write(path, "a");
        SafeFile.Write(path, "b");
        SafeFile.Write(other, "c");

        SafeFile.Move(path, path);
        Assert.Equal("b", Read());
        SafeFile.Move(path, other);
        Assert.Equal("b", File.ReadAllText(other));
        Assert.Null(Read());
        SafeFile.Copy(other, path);
        Assert.Equal("b", Read());
    }

    string? Read() => SafeFile.Read(path, bytes =>
    {
        var text = Encoding.UTF8.GetString(bytes);
        return text.StartsWith("bad") ? throw new InvalidDataException() : text;
    }, failures.Add);
}
