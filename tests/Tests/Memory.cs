namespace Tests;

static class Memory
{
    /// <summary>
    /// Fails when each run takes memory. One that does may have met a collection, or code that ran for the first time, so it has more tries.
    /// </summary>
    public static void AssertNoneTaken(Action run)
    {
        var taken = 0L;
        for (var i = 0; i < 5; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            run();
            taken = GC.GetAllocatedBytesForCurrentThread() - before;
            if (taken == 0)
                return;
        }
        Assert.Fail($"Each run takes memory, the last one {taken} bytes.");
    }
}
