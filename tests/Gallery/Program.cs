using Gallery;

// Gallery PAGE [WIDTHxHEIGHT] [FILE.png]: paints a page of the gallery into a file.
var name = args.ElementAtOrDefault(0) ?? "";
if (!Pages.All.TryGetValue(name, out var build))
{
    Console.WriteLine($"Pages: {string.Join(", ", Pages.All.Keys.Order())}");
    return 1;
}
var size = (args.ElementAtOrDefault(1) ?? "750x1334").Split('x').Select(int.Parse).ToArray();
var file = args.ElementAtOrDefault(2) ?? $"{name}-{size[0]}x{size[1]}.png";

using var app = new App(new AppOptions { Seed = 1 });
using var stage = new Stage(app, new(size[0], size[1]));
build(stage);
app.Run(0.5f);
FlatPainter.Save(app, file);
Console.WriteLine(file);
return 0;
