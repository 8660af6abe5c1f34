namespace Kit;

/// <summary>The seat of the debug panel, empty until one takes it.</summary>
public static class DebugPanel
{
    public static IDebugPanel? Instance
    {
        get => App.Current.State<Seat>().Panel is { } panel && panel is not EngineObject { IsDestroyed: true } ? panel : null;
        set
        {
            var seat = App.Current.State<Seat>();
            seat.Panel = value;
            if (value != null)
                App.Current.Journal.Tell(seat.Authors, add => add(value));
        }
    }

    /// <summary>Adds a feature's own lines to a section, once there is a panel.</summary>
    public static void AddLines(string section, Action<IDebugPanel> add)
    {
        App.Current.State<Seat>().Authors += Write;
        if (Instance is { } panel)
            Write(panel);

        void Write(IDebugPanel panel)
        {
            panel.CreateSection(section);
            add(panel);
        }
    }

    sealed class Seat
    {
        public IDebugPanel? Panel;
        public Action<IDebugPanel>? Authors;
    }
}
