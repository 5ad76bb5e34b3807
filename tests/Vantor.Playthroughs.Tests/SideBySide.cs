// Every case has a game of its own, so the cases of one class may run side by side, too.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.All)]
