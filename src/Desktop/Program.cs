using Services;
using Window;

using var app = new App();
app.Journal.Written += entry =>
    Console.WriteLine($"{entry.Time:HH:mm:ss} {(entry.Level == JournalLevel.Info ? "" : $"{entry.Level}: ")}{entry.Text}{(entry.Exception is { } exception ? $"\n{exception}" : "")}");
try
{
    using var window = new GameWindow(app);
    app.State<ReminderBanners>();
    app.Scenes.Load("first");
    window.Run();
    return 0;
}
catch (NoDisplayException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
