using Game;
using Services;
using Window;

using var app = new App(new() { Log = Print });
FirstScreens.ReadAhead();
try
{
    app.MainThread.Post(static () => App.Current.State<ReminderBanners>());
    _ = app.Scenes.Load("first");
    using var window = new GameWindow(app, new() { StepsMeanwhile = true });
    window.Run();
    return 0;
}
catch (NoDisplayException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}

static void Print(JournalEntry entry) =>
    Console.WriteLine($"{entry.Time:HH:mm:ss} {(entry.Level == JournalLevel.Info ? "" : $"{entry.Level}: ")}{entry.Text}{(entry.Exception is { } exception ? $"\n{exception}" : "")}");
