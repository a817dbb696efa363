/*
 * Checks which parts SameOrder reports as changed between two lists, with each letter's code
 * serving as its part's x, so that reported places can be read back as letters.
 */
namespace Awning.Tests;

public class SameOrderTests
{
    /// <summary>Each letter is a part with a place of its own.</summary>
    [Theory]
    [InlineData("abcdefgh", "acdebfgh", "bb")]
    [InlineData("abcdef", "abXcdef", "X")]
    [InlineData("abXcdYef", "abcdef", "XY")]
    [InlineData("abcdef", "cdefabX", "Xabab")]
    [InlineData("aab", "ab", "a")]
    [InlineData("abc", "", "abc")]
    [InlineData("", "abc", "abc")]
    public void Only_what_came_went_or_changed_its_place_in_the_order_is_drawn_again(string before, string now, string changed)
    {
        // Used for both rounds, so nothing left from the first match may alter the second.
        var order = new SameOrder();
        for (var again = 0; again < 2; again++)
        {
            order.Match(Parts(before), Parts(now));
            Assert.Equal(changed.Order(), order.Changed.Select(place => (char)place.Min.X).Order());
        }
    }

    static DrawnPart[] Parts(string letters) => [.. letters.Select(letter => new DrawnPart(letter, Box.At(letter, 0, 1, 1)))];
}
