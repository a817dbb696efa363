using System.Diagnostics;

namespace Varnlake.Tests.Journeys;

/// <summary>A program that plays with one set of tables after the other, and is begun anew when one has ended or caught it.</summary>
sealed class TablePlayer : IDisposable
{
    /// <summary>For a few levels, on a busy computer. Usually they take seconds.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    public sealed record Question(TableFuzz.Case[] Cases, int Level);

    Process? program;

    /// <returns>What keeps people from going on; none if nothing does.</returns>
    public string? Play(TableFuzz.Case[] cases, int level)
    {
        program ??= Process.Start(new ProcessStartInfo("dotnet", [typeof(TablePlayer).Assembly.Location, TableFuzz.Argument, TableFuzz.Helper])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            // A list without end must not take the memory of everybody else.
            Environment = { ["DOTNET_GCHeapHardLimit"] = "0x60000000" },
        })!;
        program.StandardInput.WriteLine(JsonText.Write(new Question(cases, level)));
        var answer = program.StandardOutput.ReadLineAsync();
        if (answer.Wait(Patience) && answer.Result is { } harm) return harm == "" ? null : harm;
        Dispose();
        return answer.IsCompleted ? "the program ends" : "it never comes back";
    }

    public void Dispose()
    {
        program?.Kill();
        program?.WaitForExit();
        program?.Dispose();
        program = null;
    }
}
