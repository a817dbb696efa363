/*
 * Checks the arithmetic and the short spelling of large quantities, which are held as whole
 * hundredths in a BigInteger. SetUnits gives the table of unit signs, keyed by power of ten, which
 * BigToString needs before it can write anything. The cases fix where digits are cut off and that
 * sizes beyond a double still count.
 */
using System.Numerics;

namespace Varnlake.Tests.Core;

public sealed class BigNumTests : GameTest
{
    static void SetUnits() => BigNumExtension.SetBigNumSymbol(new() { [3] = "K", [6] = "M", [9] = "B" });

    /// <summary>
    /// Three digits are kept and the rest is cut, not rounded: 9999 hundredths are 99.99 and give
    /// 99.9, and 12345678 are 123456.78 and give 123K.
    /// </summary>
    [Theory]
    [InlineData("0", "0")]
    [InlineData("5", "0.05")]
    [InlineData("100", "1")]
    [InlineData("150", "1.50")]
    [InlineData("9999", "99.9")]
    [InlineData("12345", "123")]
    [InlineData("99999", "999")]
    [InlineData("100000", "1.00K")]
    [InlineData("12345678", "123K")]
    [InlineData("123456789", "1.23M")]
    [InlineData("-123456", "-1.23K")]
    // The last unit serves for all that is larger.
    [InlineData("12345678901234567", "123B")]
    public void Quantities_are_written_short(string hundredths, string text)
    {
        // Holds only while no table is set, so a table from an earlier row must not outlast its
        // test.
        Assert.Equal("", BigNumExtension.BigToString(1));
        Assert.True(Lines.Have("大数据表未配置"));
        SetUnits();
        Assert.Equal(text, BigNumExtension.BigToString(BigInteger.Parse(hundredths)));
    }

    [Fact]
    public void Counting_keeps_all_digits()
    {
        // Fractions are dropped: 3 * 0.1 gives 0.
        Assert.Equal((1500, -250, 0), (
            BigNumExtension.MulityWithFloat(1000, 1.5f), BigNumExtension.MulityWithFloat(1000, -0.25),
            BigNumExtension.MulityWithFloat(3, 0.1)));
        Assert.Equal(BigInteger.Pow(10, 40) * 3 / 2, BigNumExtension.MulityWithFloat(BigInteger.Pow(10, 40), 1.5));
        // Also where one is far larger than the other.
        BigInteger one = 1, large = BigInteger.Pow(10, 400);
        // 10^400 is beyond the range of a double, so turning both numbers into doubles before
        // dividing would give no usable quotient.
        Assert.Equal((2f, 100000f, 1e-9f), (BigNumExtension.Division(200, 100 * one), BigNumExtension.Division(100000, one),
            BigNumExtension.Division(large, large * 1000000000)));
        // Powers are taken of the quantity, not of its hundredths: 20000 is 200, its square 40000,
        // which is 4000000 hundredths.
        Assert.Equal((4000000, 10), (BigNumExtension.Pow(20000, 2), BigNumExtension.Pow(10000, -.5f)));
        Assert.Equal((1200, 1200, 0), (BigNumExtension.GetPowByString("12", scale: true),
            BigNumExtension.GetPowByString("12.5", cutDecimals: true, scale: true), BigNumExtension.GetPowByString("x", true)));
        // Plain double arithmetic would give 0.30000000000000004.
        Assert.Equal(0.3, BigNumExtension.MultiplyFloat(0.1, 3));
    }

    [Fact]
    public void A_boost_counts_for_as_long_as_it_held()
    {
        OfflineAdd[] boosts =
        [
            new() { starTime = 50, endTime = 150, multiple = 10000 }, new() { starTime = 190, endTime = 900, multiple = 5000 },
            new() { starTime = 180, endTime = 170, multiple = 10000 },
        ];
        // The time from 100 to 200 at 10 each gives 1000. A multiple of 10000 adds the whole gain
        // again for the 50 shared with the first boost, and 5000 adds half for the last 10. The
        // third ends before it starts, so it is logged and adds nothing.
        Assert.Equal(1000 + 500 + 50, BigNumExtension.OfflineGain(100, 200, 10, boosts));
        Assert.True(Lines.Have("离线增量收益结束时间不能小于开始时间"));
    }
}
