using System.Text;
using Digest = System.Security.Cryptography.MD5;

namespace GameFrame;

/// <summary>MD5 digests as 32 lower-case hexadecimal digits. They recognize unchanged data; they protect nothing.</summary>
public static class MD5Utils
{
    /// <summary>Of the text in UTF-8; the empty text when that fails.</summary>
    public static string MD5(string text)
    {
        try
        {
            return MD5ByteFile(Encoding.UTF8.GetBytes(text));
        }
        catch (Exception error)
        {
            CLog.Error($"MD5计算发生异常[{text?.Length}] [{error.Message}]");
            return "";
        }
    }

    public static string MD5File(string path, out long size)
    {
        using var file = File.OpenRead(path);
        size = file.Length;
        return Convert.ToHexStringLower(Digest.HashData(file));
    }

    public static string MD5ByteFile(byte[] bytes) => Convert.ToHexStringLower(Digest.HashData(bytes));
}
