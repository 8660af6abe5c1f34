/*
 * Checks that named locks hold touches back until the last name is gone, and that a time limit
 * belongs to the latest AddLock of its name.
 */
using Game;

namespace Tests;

public class InputLockTests
{
    [Fact]
    public void Touches_come_back_with_the_last_lock()
    {
        using var app = TestApp.New();
        var locks = new InputLockService();
        locks.AddLock("a", 0);
        locks.AddLock("b", 0);
        locks.AddLock("a", 0);
        Assert.True(locks.RemoveLock("a"));
        // Adding "a" twice made one lock, not two: the first removal took it.
        Assert.False(locks.RemoveLock("a"));
        Assert.False(TouchDispatcher.Current.Enabled);
        locks.RemoveLock("b");
        Assert.True(TouchDispatcher.Current.Enabled);
    }

    [Fact]
    public void A_limit_counts_real_seconds_and_the_latest_call_says_whether_there_is_one()
    {
        using var app = TestApp.New();
        // With game time standing still, a limit that runs out can only have counted real seconds.
        app.Clock.Scale = 0f;
        var locks = new InputLockService();
        locks.AddLock("short", 1);
        app.Run(0.9f);
        Assert.True(locks.IsLocked);
        app.Run(0.2f);
        Assert.False(locks.IsLocked);

        locks.AddLock("long", 1);
        // A limit of 0 means none, and it replaces the limit of 1 second set just before.
        locks.AddLock("long", 0);
        app.Run(2f);
        Assert.True(locks.IsLocked);

        // An old limit says nothing about a new lock of the same name.
        locks.AddLock("long", 2);
        // One of the 2 seconds is left when the lock goes; if it still counted, it would end the
        // new lock within the next run.
        app.Run(1f);
        locks.RemoveLock("long");
        locks.AddLock("long", 0);
        app.Run(2f);
        Assert.True(locks.IsLocked);
    }
}
