/*
 * Checks the static event buses: the order of listeners, changes during a publish, listeners that
 * fail or are added twice, and the borders between buses and kinds of events. The tests all use
 * the event name x, so each opens an app of its own to begin with no listeners.
 */
using Runtime;

namespace Tests;

public class EventTests
{
    [Fact]
    public void Listeners_run_in_order_and_changes_wait_for_the_next_publish()
    {
        using var app = TestApp.New();
        var calls = "";
        void C() => calls += "C";
        void D() => calls += "D";
        // Changes the listeners while they are being called. The publish under way still reaches C
        // and not yet D, giving AC, and the next gives AD; the D added during that second publish
        // has to wait in turn.
        void A()
        {
            calls += "A";
            MainCtxEvtManager.RemoveEvtListener("x", C);
            MainCtxEvtManager.AddEvtListener("x", D);
        }
        MainCtxEvtManager.AddEvtListener("x", A);
        MainCtxEvtManager.AddEvtListener("x", C);

        MainCtxEvtManager.PubEvt("x");
        Assert.Equal("AC", calls);
        calls = "";
        MainCtxEvtManager.PubEvt("x");
        Assert.Equal("AD", calls);
    }

    [Fact]
    public void A_listener_that_fails_silences_neither_the_others_nor_the_publisher()
    {
        using var app = TestApp.New(out var log);
        var heard = "";
        CrossCtxEvtManager.AddEvtListener("x", static _ => throw new InvalidOperationException("out of order"));
        CrossCtxEvtManager.AddEvtListener("x", what => heard += what);
        CrossCtxEvtManager.AddNoArgEvtListener("x", static () => throw new InvalidOperationException("out of order"));
        CrossCtxEvtManager.AddNoArgEvtListener("x", () => heard += "!");

        // The result says whether there were listeners, not whether they succeeded. The failing
        // ones were added first, so the others are heard only if publishing goes on after an
        // exception.
        Assert.True(CrossCtxEvtManager.PubEvt("x", "home") && CrossCtxEvtManager.PubNoArgEvt("x"));
        Assert.Equal("home!", heard);
        Assert.Equal(["out of order", "out of order"], log.Select(entry => entry.Text));
    }

    [Fact]
    public void A_listener_added_twice_runs_until_it_is_removed_twice()
    {
        using var app = TestApp.New();
        var calls = 0;
        void Count() => calls++;
        CrossCtxEvtManager.AddNoArgEvtListener("x", Count);
        CrossCtxEvtManager.AddNoArgEvtListener("x", Count);

        CrossCtxEvtManager.PubNoArgEvt("x");
        Assert.Equal(2, calls);
        // Takes away one of the two registrations, so the next publish adds one call to the two
        // before.
        CrossCtxEvtManager.RemoveNoArgEvtListener("x", Count);
        CrossCtxEvtManager.PubNoArgEvt("x");
        Assert.Equal(3, calls);
        CrossCtxEvtManager.RemoveNoArgEvtListener("x", Count);
        Assert.False(CrossCtxEvtManager.PubNoArgEvt("x"));
    }

    [Fact]
    public void Buses_and_kinds_of_events_don_t_mix()
    {
        using var app = TestApp.New();
        CrossCtxEvtManager.AddEvtListener("x", _ => { });

        Assert.False(CrossCtxEvtManager.PubNoArgEvt("x"));
        Assert.False(GameCtxEvtManager.PubEvt("x", 1));
        // Null is still an argument, so this reaches the listener.
        Assert.True(CrossCtxEvtManager.PubEvt("x", null));
    }
}
