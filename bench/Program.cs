using BenchmarkDotNet.Running;
using Varnlake.Bench;

// "level", "shows" and "ratio" measure drawing; everything else goes to the benchmarks, "--list flat" names them.
switch (args)
{
    case ["level", ..]: LevelTimes.Run(args[1..]); break;
    case ["ratio"]: BareRatio.Run(); break;
    case ["shows"]: ShowTimes.Run(); break;
    default: BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args); break;
}
