using Runtime;

namespace Kit;

/// <summary>Tells with each second of <see cref="VireoTime"/> that time has passed, also while the game stands still.</summary>
public sealed class VireoTick : SingletonSceneBehaviorAutoCreateNoDestroy<VireoTick>
{
    double _due;

    public static event Action TickEvent
    {
        add
        {
            App.Current.State<Listeners>().All += value;
            _ = Instance;
        }
        remove => App.Current.State<Listeners>().All -= value;
    }

    protected override void OnFrame()
    {
        var now = App.Current.Clock.RealNow;
        if (now < _due)
            return;
        _due = now + Clock.UntilNextSecond(VireoTime.Now);
        Tell(App.Current.State<Listeners>().All);
    }

    /// <summary>Calls them all, though one fails. Unlike <see cref="Journal.Tell"/> it allocates nothing.</summary>
    internal static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception exception)
            {
                VireoLogger.LogException(exception, "A listener of the tick failed", TeamType.VireoDeveloper);
            }
        }
    }

    sealed class Listeners
    {
        public Action? All;
    }
}
