using System.Globalization;
using Gallery;
using Window;

// Gallery PAGE [WIDTHxHEIGHT] [FILE.png [X,Y[,SECONDS] ...]]: opens a page in a window, or taps these pixels, counted
// from the lower left, and writes it to a file. After each tap it waits for half a second, or for as long as it says.
if (!Pages.All.TryGetValue(args.ElementAtOrDefault(0) ?? "", out var build))
{
    Console.WriteLine($"Pages: {string.Join(", ", Pages.All.Keys.Order())}");
    return 1;
}
var size = (args.ElementAtOrDefault(1) ?? "540x960").Split('x').Select(int.Parse).ToArray();
var file = args.ElementAtOrDefault(2);

// Always a new player, so that a page looks the same each time.
var player = Directory.CreateTempSubdirectory("gallery");
AppDomain.CurrentDomain.ProcessExit += (_, _) => player.Delete(recursive: true);
using var app = new App(new AppOptions
{
    Seed = 1,
    DataFolder = Path.Combine(player.FullName, "player"),
    Log = entry => Console.Error.WriteLine($"{entry.Level}: {entry.Text} {entry.Exception}"),
    // A picture waits for whatever is loaded beside the frames.
    TimeProvider = file == null ? TimeProvider.System : new ManualTime(DateTimeOffset.UnixEpoch),
});
try
{
    using var window = new GameWindow(app, new WindowOptions { Title = args[0], Width = size[0], Height = size[1], IsHidden = file != null });
    build(new Stage(app));
    if (file == null)
    {
        window.Run();
        return 0;
    }
    app.Run(1f);
    foreach (var tap in args.Skip(3))
    {
        var numbers = tap.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        Input.Current.Move(new(numbers[0], numbers[1]));
        Input.Current.Press();
        Input.Current.Release();
        app.Run(numbers.ElementAtOrDefault(2) is > 0 and var seconds ? seconds : 0.5f);
    }
    window.Save(file);
    return 0;
}
catch (NoDisplayException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
