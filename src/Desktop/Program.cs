using Game;
using Services;
using Window;

const string Name = "Toys and Screws";

// The saved game once lay in a folder named after the program's file.
using var app = new App(new() { Log = Print, DataFolder = PlayerFolder.Rename(new AppOptions().DataFolder, Name) });
// The window takes longest to open, so that all else happens beside it.
app.MainThread.Post(() => Begin(args));
try
{
    using var window = new GameWindow(app, new() { Title = Name, Icon = Path.Combine(app.Options.ContentFolder, "Settings", "icon.png"), StepsMeanwhile = true });
    window.Run();
    return Preferences.Current.Obstacle == null ? 0 : 1;
}
catch (NoDisplayException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}

static void Begin(string[] arguments)
{
    FirstScreens.ReadAhead();
    if (Preferences.Current.Obstacle is { } obstacle)
    {
        RefusedStart.Show(obstacle);
        return;
    }
    // A desktop hands over the link that the player has clicked.
    if (arguments is [var link, ..])
        Publisher.Invites.Open(link);
    _ = App.Current.Scenes.Load("first");
    App.Current.MainThread.Post(static () =>
    {
        App.Current.State<ReminderBanners>();
        App.Current.State<StorageNotice>();
    });
}

// All the rest stands in the game's own log.
static void Print(JournalEntry entry)
{
    if (entry.Level != JournalLevel.Info)
        Console.WriteLine($"{entry.Time:HH:mm:ss} {entry.Level}: {entry.Text}{(entry.Exception is { } exception ? $"\n{exception}" : "")}");
}
