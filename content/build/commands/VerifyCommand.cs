namespace Varnlake.Content;

/// <summary>Loads all that was built, as the game does.</summary>
static class VerifyCommand
{
    public static int Run(string[] args)
    {
        var problems = new Problems();
        new Verifier(Path.GetFullPath(args.FirstOrDefault() ?? Places.Output), problems).Run();
        return problems.Print("Everything loads.", "can't be used");
    }
}
