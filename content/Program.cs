using System.Diagnostics;

namespace Varnlake.Content;

static class Program
{
    static int Main(string[] args)
    {
        Log.ToConsole = false;
        return args switch
        {
            ["build", ..] => BuildCommand.Run(args[1..]),
            _ => Help(),
        };
    }

    static int Help()
    {
        Console.WriteLine("""
            build [folder] [--plain]   makes what changed; --plain leaves everything readable
            """);
        return 2;
    }
}
