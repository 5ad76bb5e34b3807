namespace Tests;

/// <summary>Counts what a piece of work allocates. Every test project has this file.</summary>
static class Garbage
{
    /// <summary>
    /// A collection, which any other test can set off, may add some kilobytes to a thread's count.
    /// Work that was disturbed by one is therefore done again, a few times at most.
    /// </summary>
    public static long BytesOf(Action work)
    {
        for (int triesLeft = 10; ; triesLeft--)
        {
            int collections = GC.CollectionCount(0);
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            if (GC.CollectionCount(0) == collections || triesLeft == 0)
                return bytes;
        }
    }
}
