using System.Diagnostics;

namespace Bench;

/// <summary>How long the player waits for a large window: the first time, when the program is still cold, and later.</summary>
static class CopiedTree
{
    const int Rows = 300;

    public static int Run()
    {
        using var app = new App();
        new SceneObject("canvas", new RectTransform()).Add<Canvas>();
        var template = new Template("window", Build());
        var milliseconds = new double[60];
        for (var i = 0; i < milliseconds.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var copy = template.Copy();
            milliseconds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            copy.DestroyNow();
        }
        Console.WriteLine($"1,500 objects: {milliseconds[0]:0.0} ms at first, {milliseconds.Min():0.0} ms later.");
        return 0;
    }

    // Rows as windows have them: a panel with a picture, two texts and a button.
    static SceneObject Build()
    {
        var window = SceneObject.Dormant("window", new RectTransform());
        for (var i = 0; i < Rows; i++)
        {
            var row = window.AddChild("row", RectTransform.At(0, i * 100, 700, 90));
            row.Add<Image>();
            row.Add<RowLayout>();
            row.AddChild("icon", RectTransform.At(0, 0, 80, 80)).Add<Image>();
            row.AddChild("title", RectTransform.At(0, 0, 300, 40)).Add<Text>(text => text._value = "A title");
            row.AddChild("count", RectTransform.At(0, 0, 100, 40)).Add<Text>(text => text._value = "12");
            var button = row.AddChild("button", RectTransform.At(0, 0, 160, 70));
            button.Add<Image>();
            button.Add<Button>();
        }
        return window;
    }
}
