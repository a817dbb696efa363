namespace Varnlake.Tests.Core;

/// <summary>What the framework says to code that uses it wrongly.</summary>
static class Misuse
{
    public static void Fails(string message, Action call) => Assert.Equal(message, Assert.Throws<GameFrameException>(call).Message);
}
