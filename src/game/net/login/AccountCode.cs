using System.Security.Cryptography;
using System.Text;

namespace GameFrame;

/// <summary>
/// An account where the platform has none: a secret of 90 random bits, which nobody guesses and nobody has to remember. Two more letters
/// tell typing errors, or each would be somebody's new account.
/// </summary>
public static class AccountCode
{
    const int Length = 20, Checks = 2, Group = 4;

    /// <summary>With dashes.</summary>
    public const int Longest = Length + Length / Group - 1;

    /// <summary>None that looks like another.</summary>
    const string Letters = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";

    public static string Make() => WithCheck(RandomNumberGenerator.GetString(Letters, Length - Checks));

    /// <summary>The code as it is known everywhere; none when it has a mistake.</summary>
    public static string? Read(string typed)
    {
        var letters = string.Concat(typed.ToUpperInvariant().Replace('O', '0').Replace('I', '1').Replace('L', '1').Where(Letters.Contains));
        if (letters.Length != Length) return null;
        var code = WithCheck(letters[..^Checks]);
        return code.Replace("-", "") == letters ? code : null;
    }

    static string WithCheck(string secret)
    {
        var digest = SHA256.HashData(Encoding.ASCII.GetBytes(secret));
        var all = secret + string.Concat(digest[..Checks].Select(part => Letters[part % Letters.Length]));
        return string.Join('-', all.Chunk(Group).Select(group => new string(group)));
    }
}
