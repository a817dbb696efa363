using System.Globalization;
using System.Numerics;

namespace GameFrame;

/// <summary>
/// Quantities of any size, as whole numbers of hundredths: 12345 stands for 123.45. Reads them, counts with them without losing
/// digits and writes them short, such as 1.23M.
/// </summary>
public static class BigNumExtension
{
    const int Hundredths = 100, Decimals = 2, Shown = 4;

    sealed class State
    {
        public string[] symbols = [];
        public int groupSize;
    }

    static State My => RunningGame.Get<State>();

    /// <param name="table">The units in their order. The first key says how many digits each of them stands for.</param>
    public static void SetBigNumSymbol(Dictionary<int, string> table) =>
        (My.symbols, My.groupSize) = ([.. table.Values], table.Count > 0 ? table.Keys.First() : 0);

    // ---- reading

    /// <summary>0 for a text that is no whole number.</summary>
    /// <param name="text">Whole units, or hundredths.</param>
    /// <param name="scale">They are units.</param>
    public static BigInteger GetPowByString(string text, bool scale) =>
        BigInteger.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? scale ? value * Hundredths : value
            : 0;

    public static BigInteger GetPowByString(string text, bool cutDecimals, bool scale) =>
        GetPowByString(cutDecimals ? text.Split('.')[0] : text, scale);

    /// <summary>The power of ten of its first digit: 2 for 123.45.</summary>
    public static int GetDigit(BigInteger big) => Digits(big / Hundredths).Length - 1;

    // ---- counting

    /// <summary>Exact on the factor as it is written. One without end counts as the largest there is.</summary>
    public static BigInteger MulityWithFloat(BigInteger big, float factor) =>
        Multiply(big, Math.Clamp(factor, float.MinValue, float.MaxValue));

    public static BigInteger MulityWithFloat(BigInteger big, double factor) =>
        Multiply(big, Math.Clamp(factor, double.MinValue, double.MaxValue));

    /// <summary>To seven decimals of the factor, and never nothing.</summary>
    public static BigInteger MulityWithTest(BigInteger big, double factor)
    {
        const int Parts = 10_000_000;
        var product = big * new BigInteger(factor * Parts) / Parts;
        return product.IsZero ? 1 : product;
    }

    /// <summary>How many times the second goes into the first; 0 when either is nothing.</summary>
    public static float Division(BigInteger a, BigInteger b)
    {
        if (a.IsZero || b.IsZero) return 0;
        // What a double can't hold loses digits at its end that the result doesn't show.
        var tooLong = (int)Math.Max(0, Math.Max(a.GetBitLength(), b.GetBitLength()) - 1000);
        return (float)((double)(a >> tooLong) / (double)(b >> tooLong));
    }

    public static BigInteger Division(BigInteger big, float divisor) => big * Hundredths / new BigInteger(divisor * Hundredths);

    /// <summary>To three digits of the base.</summary>
    public static BigInteger Pow(BigInteger big, float power)
    {
        var digits = Digits(big / Hundredths);
        var first = double.Parse(digits[0] + "." + digits[1..].PadRight(Decimals, '0')[..Decimals], CultureInfo.InvariantCulture);
        var exponent = (digits.Length - 1) * (double)power;
        var whole = (int)exponent;
        var rest = Math.Pow(first, power) * Math.Pow(10, exponent - whole);
        return whole < 0
            ? new BigInteger(rest * Math.Pow(10, whole) * Hundredths)
            : MulityWithFloat(BigInteger.Pow(10, whole) * Hundredths, rest);
    }

    /// <summary>What came in between two moments, with the boosts that held meanwhile. A multiple of 10000 doubles it.</summary>
    public static BigInteger OfflineGain(int start, int end, BigInteger perSecond, IEnumerable<OfflineAdd> boosts)
    {
        const int Whole = 10_000;
        BigInteger extra = 0;
        foreach (var boost in boosts)
        {
            if (boost.endTime <= start || boost.starTime >= end) continue;
            if (boost.starTime >= boost.endTime)
            {
                Log.Warning("离线增量收益结束时间不能小于开始时间");
                continue;
            }
            var overlap = Math.Min(end, boost.endTime) - Math.Max(start, boost.starTime);
            extra += overlap * perSecond * boost.multiple;
        }
        return ((BigInteger)end - start) * perSecond + extra / Whole;
    }

    /// <summary>Without the small errors of binary fractions.</summary>
    public static double MultiplyFloat(double a, double b) => Exact(a, b, static (a, b) => a * b) ?? a * b;
    public static double ReductDouble(double a, double b) => Exact(a, b, static (a, b) => a - b) ?? a - b;

    // ---- writing

    /// <summary>Three digits and the unit: 0.05, 123, 1.23K.</summary>
    public static string BigToString(BigInteger big)
    {
        if (My.symbols.Length == 0)
        {
            CLog.Warning("大数据表未配置");
            return "";
        }
        if (big.IsZero) return "0";
        if (big.Sign < 0) return "-" + BigToString(-big);
        var (digits, size) = (Digits(big), My.groupSize);
        return digits.Length > size + Decimals ? WithUnit(Digits(big / Hundredths), size) : Plain(digits);
    }

    static string WithUnit(string units, int size)
    {
        var groups = (units.Length - 1) / size;
        var text = units.Insert(units.Length - groups * size, ".");
        return text[..Math.Min(Shown, text.Length)].TrimEnd('.') + My.symbols[Math.Min(groups, My.symbols.Length) - 1];
    }

    static string Plain(string digits)
    {
        var padded = digits.PadLeft(Decimals + 1, '0');
        var point = padded.Length - Decimals;
        var text = padded.Insert(point, ".")[..Math.Max(Shown, point)];
        return text.TrimEnd('0').EndsWith('.') ? text.Split('.')[0] : text;
    }

    static BigInteger Multiply(BigInteger big, IFormattable factor)
    {
        var text = factor.ToString(null, CultureInfo.InvariantCulture);
        if (text.Contains('E')) text = factor.ToString("F2", CultureInfo.InvariantCulture);
        var point = text.IndexOf('.');
        var decimals = point < 0 ? 0 : text.Length - point - 1;
        return big * BigInteger.Parse(text.Replace(".", ""), CultureInfo.InvariantCulture) / BigInteger.Pow(10, decimals);
    }

    static double? Exact(double a, double b, Func<decimal, decimal, decimal> count)
    {
        try { return (double)count((decimal)a, (decimal)b); }
        // Too large for it, where no small errors are to be seen.
        catch (OverflowException) { return null; }
    }

    static string Digits(BigInteger big) => BigInteger.Abs(big).ToString(CultureInfo.InvariantCulture);
}
