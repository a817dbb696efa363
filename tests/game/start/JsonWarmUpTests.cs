namespace Varnlake.Tests.Start;

public class JsonWarmUpTests
{
    /// <summary>
    /// On a worker thread nobody would hear of a class that fails, and the start would only be slower. Here, as there, is no engine:
    /// whoever asks the game for something fails.
    /// </summary>
    [Fact]
    public void Every_class_can_be_written_and_read_before_the_game_runs()
    {
        var classes = JsonWarmUp.Classes().ToList();
        Assert.Contains(typeof(UnSerialization<LvAConfig>), classes);
        Assert.Contains(typeof(SignData), classes);
        foreach (var type in classes) JsonWarmUp.WriteAndRead(type);
    }
}
