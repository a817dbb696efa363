using System.Globalization;

namespace Varnlake.Content;

static class Program
{
    static readonly string[] Options = [BuildCommand.Plain, BuildCommand.For, "--size", "--at", "--in", "--to"];

    static int Main(string[] args)
    {
        Log.ToConsole = false;
        // Drawings write numbers into texts. They must be the same on every computer.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            return args switch
            {
                _ when args.Any(a => a.StartsWith("--") && !Options.Contains(a)) => Help(),
                ["build", ..] => BuildCommand.Run(args[1..]),
                ["verify", ..] => VerifyCommand.Run(args[1..]),
                ["list", ..] => ListCommand.Run(args[1..]),
                ["missing"] => MissingCommand.Run(),
                ["pictures", ..] => PicturesCommand.Run(args[1..]),
                ["sounds"] => SoundsCommand.Run(),
                ["icon", var file] => IconCommand.Run(file),
                ["play", ..] => PlayCommand.Run(args[1..]),
                _ => Help(),
            };
        }
        // A full disk, a folder that nobody may write to or that holds no content, a size that is no number, a view without a part.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException
            or FormatException or ContentException)
        {
            Console.WriteLine("error : " + error.Message);
            return 1;
        }
    }

    static int Help()
    {
        Console.WriteLine("""
            build [folder] [--plain]   makes what changed; --plain leaves everything readable, --for Windows, OSX or
                                       Linux makes it for another system than this
            verify [folder]            loads everything once, as the game does
            list [folder]              names all bundles
            missing                    names what the game asks for and nobody has made yet
            pictures <what>... [--size 540x960] [--at 0.1,0.5] [--in zh_cn] [--to folder]
                                       draws anything by its name; of many things, a whole kind, or several
                                       moments of what moves, a sheet
            play [mode or file] [200]  lets two automatic players try so many deals of every level
            sounds                     writes all sounds as files to listen to, and draws their loudness and frequencies
            icon <file>                writes the program's icon for Windows
            """);
        return 2;
    }
}
