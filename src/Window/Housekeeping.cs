namespace Window;

/// <summary>
/// Collects garbage while nothing happens. The runtime would do it when much is made anew: in the middle of a motion, like that of
/// a window that opens.
/// </summary>
sealed class Housekeeping
{
    const int QuietFrames = 30;

    // In bytes: what a frame may leave behind in which nothing happens, and what is worth the time.
    const long Little = 64 * 1024;
    const long Much = 1024 * 1024;

    long _allocated;
    long _collected;
    int _quietFrames;

    public void EndFrame()
    {
        var before = _allocated;
        _allocated = GC.GetTotalAllocatedBytes();
        _quietFrames = _allocated - before < Little ? _quietFrames + 1 : 0;
        if (_quietFrames < QuietFrames || _allocated - _collected < Much)
            return;
        GC.Collect(0, GCCollectionMode.Forced, blocking: true);
        _collected = _allocated;
    }
}
