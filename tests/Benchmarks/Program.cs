using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Diagnosers;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.NoEmit;

// dotnet run -c Release --project tests/Benchmarks -- --filter '*'
// In this process, so that nothing is built a second time and the content is found where it is.
ManualConfig config = DefaultConfig.Instance
    .AddJob(Job.ShortRun.WithWarmupCount(6).WithToolchain(InProcessNoEmitToolchain.Instance))
    .AddDiagnoser(new MemoryDiagnoser(new(displayGenColumns: false)))
    .WithOptions(ConfigOptions.JoinSummary | ConfigOptions.DisableLogFile);
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
