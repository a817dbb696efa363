using Varnlake.Tests.Core;
using Varnlake.Tests.Journeys;

namespace Varnlake.Tests;

/// <summary>What the program of the tests can do when it is run by itself.</summary>
static class Program
{
    static int Main(string[] arguments) => arguments switch
    {
        [SavingProcess.Argument] => SavingProcess.Run(),
        [JourneyCommand.Argument, .. var rest] => JourneyCommand.Run(rest),
        [TableFuzz.Argument, .. var rest] => TableFuzz.Run(rest),
        _ => 1,
    };
}
