/*
 * Fails with the section and name of whatever MissingCommand still finds missing.
 */
namespace Varnlake.Content.Tests;

public class NamesTests : KitTest
{
    [Fact]
    public void All_that_the_code_asks_for_by_name_is_there()
    {
        var missing = MissingCommand.All().Select(m => $"{m.Section}: {m.What}");
        Assert.Empty(missing);
    }
}
