namespace Kit;

/// <summary>The seat of the debug panel, empty until one takes it.</summary>
public static class DebugPanel
{
    public static IDebugPanel? Instance
    {
        get => App.Current.State<Seat>().Panel is { } panel && panel is not EngineObject { IsDestroyed: true } ? panel : null;
        set => App.Current.State<Seat>().Panel = value;
    }

    sealed class Seat
    {
        public IDebugPanel? Panel;
    }
}
