using BenchmarkDotNet.Running;
using Varnlake.Bench;

// As in the game: with other habits of the C library the same picture may take a driver without a graphics card four times as long.
MemoryTrimmer.PrepareForDriver();

// "level", "play", "shows", "opening", "rest" and "ratio" measure drawing, "server" with an address how fast a
// game server is; everything else goes to the benchmarks, "--list flat" names them.
switch (args)
{
    case ["level", ..]: LevelTimes.Run(args[1..]); break;
    case ["play", ..]: new PlayTimes(args.Length > 1 ? int.Parse(args[1]) : 540).Run(args.Length > 2 ? int.Parse(args[2]) : 10); break;
    case ["ratio"]: BareRatio.Run(); break;
    case ["opening", ..]: OpeningTimes.Run(args.Length > 1 ? int.Parse(args[1]) : 540, args[Math.Min(2, args.Length)..]); break;
    case ["rest"]: RestTimes.Run(); break;
    case ["shows"]: ShowTimes.Run(); break;
    case ["server", var address]: ServerLoad.Run(address); break;
    default: BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args); break;
}
