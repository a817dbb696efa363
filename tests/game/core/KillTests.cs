/*
 * Starts a second process that saves again and again, kills it, and then loads its data here to
 * see that nothing confirmed was lost. The other process reports its saves as numbers on its
 * output, and the last one read is the least that the wallet must hold. Rounds build on each other
 * in the same folder, and go on until enough kills have left a half-written file.
 */
using System.Diagnostics;
using System.Globalization;
using Varnlake.Tests.Net;

namespace Varnlake.Tests.Core;

public sealed class KillTests : SavedGameTest
{
    /// <summary>
    /// A run goes beyond its planned kills only while fewer than two have hit a write, and then to
    /// 100 at most.
    /// </summary>
    const int MostKills = 100, HitsWanted = 2;

    [Fact]
    public void A_program_killed_at_any_moment_leaves_what_it_saved_last()
    {
        var (random, kills) = (new Random(3), DevicesTests.NumberOf("VARNLAKE_KILLS", 10));
        var (confirmed, hits) = (0, 0);
        // On a busy machine a kill often comes too late to hit anything.
        for (var kill = 0; kill < kills || hits < HitsWanted && kill < MostKills; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet")
            {
                ArgumentList = { "exec", typeof(SavingProcess).Assembly.Location, SavingProcess.Argument },
                Environment = { ["VARNLAKE_DATA"] = Data },
                RedirectStandardOutput = true,
            })!;
            for (var saves = random.Next(1, 6); saves > 0; saves--)
                confirmed = int.Parse(game.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
            // Now and then the moment is chosen: while one of the files is being written.
            string[] files = ["UserData/UserData", "Varnlake/Transaction", "Varnlake/WalletMode", "Varnlake/DeviceMode"];
            var target = $"{Data}/LocalFile/{files[kill % files.Length]}.txt.tmp";
            // Every fifth kill, from the first on, skips the waiting and comes at a random moment.
            // The others wait for the temporary file, unless the process ends first.
            while (kill % 5 > 0 && !File.Exists(target) && !game.HasExited) { }
            Thread.SpinWait(random.Next(20_000));
            game.Kill();
            game.WaitForExit();
            // Saves that were done before the kill arrived count as well.
            while (game.StandardOutput.ReadLine() is { } line)
                if (int.TryParse(line, CultureInfo.InvariantCulture, out var later)) confirmed = later;

            // Leftovers have to go before the next round, which would count them again and take
            // them for a write of its own.
            foreach (var halfWritten in Directory.GetFiles(Data, "*.tmp", SearchOption.AllDirectories))
            {
                hits++;
                File.Delete(halfWritten);
            }
            Start();
            DataManagerPool.Instance.AddModel(new WalletMode());
            DataManagerPool.Instance.AddModel(new DeviceMode());
            var coins = DataManagerPool.Instance.GetModel<WalletMode>()!.Data!.coin;
            // What came into the wallet has left the bank.
            Assert.Equal(-coins, DataManagerPool.Instance.GetModel<DeviceMode>()!.Data!.coin);
            // One more save may have been finished without its number getting out: after a
            // confirmed 7 the wallet holds 7 or 8.
            Assert.InRange(coins, confirmed, confirmed + 1);
            Assert.InRange(GlobalData.CommonGold, coins, confirmed + 1);
            Assert.Empty(Directory.GetFiles(Data, "*.damaged*", SearchOption.AllDirectories));
            confirmed = coins;
        }
        Console.WriteLine($"{kills} kills, {hits} in the middle of a write");
        Assert.True(hits >= HitsWanted, "Too few kills have hit a write: this test has shown nothing.");
    }
}
