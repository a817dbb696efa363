/*
 * Shows the part of a file behind a given offset as a read-only stream that starts at zero, so
 * that a ZipArchive can read a bundle that lies behind other data.
 */
namespace Awning;

/// <summary>A file from some place on, of which only what is asked for is read.</summary>
sealed class FileTail : Stream
{
    readonly FileStream file;
    readonly long start;

    public FileTail(string path, long start)
    {
        (file, this.start) = (File.OpenRead(path), start);
        file.Position = start;
    }

    public override bool CanRead => true;
    public override bool CanSeek => true;
    public override bool CanWrite => false;
    /// <summary>
    /// A start beyond the end of the file gives an empty stream, not a negative length.
    /// </summary>
    public override long Length => Math.Max(0, file.Length - start);
    public override long Position { get => file.Position - start; set => file.Position = start + value; }

    public override int Read(byte[] buffer, int offset, int count) => file.Read(buffer, offset, count);
    public override int Read(Span<byte> buffer) => file.Read(buffer);

    /// <summary>
    /// With 1000 bytes and a start of 200, Seek(-22, End) returns 778, and the file itself stands
    /// at 978.
    /// </summary>
    public override long Seek(long offset, SeekOrigin origin) =>
        Position = offset + (origin == SeekOrigin.Begin ? 0 : origin == SeekOrigin.Current ? Position : Length);

    public override void Flush() { }
    public override void SetLength(long value) => throw new NotSupportedException();
    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing) file.Dispose();
        base.Dispose(disposing);
    }
}
