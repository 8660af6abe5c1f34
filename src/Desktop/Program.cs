using Game;
using Services;
using Window;

using var app = new App(new() { Log = Print });
FirstScreens.ReadAhead();
try
{
    var obstacle = Preferences.Current.Obstacle;
    if (obstacle == null)
        Begin();
    else
        RefusedStart.Show(obstacle);
    using var window = new GameWindow(app, new() { StepsMeanwhile = true });
    window.Run();
    return obstacle == null ? 0 : 1;
}
catch (NoDisplayException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}

static void Begin()
{
    App.Current.MainThread.Post(static () => App.Current.State<ReminderBanners>());
    _ = App.Current.Scenes.Load("first");
}

static void Print(JournalEntry entry) =>
    Console.WriteLine($"{entry.Time:HH:mm:ss} {(entry.Level == JournalLevel.Info ? "" : $"{entry.Level}: ")}{entry.Text}{(entry.Exception is { } exception ? $"\n{exception}" : "")}");
