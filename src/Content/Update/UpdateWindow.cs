using Runtime;

namespace Content;

/// <summary>The game's title over a bar that fills while new content arrives.</summary>
sealed class UpdateWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var window = WindowFrame.Page("updateView");
        window.AddBackground("background-lobby");
        window.AddSpot(0, 330).AddPicture("title", 600);
        var progress = window.AddFree("progress", RectTransform.At(Alignment.Lower, 0, 150, 560, 110));
        progress.AddSpot(0, 52).AddTitle("Fetching new levels…", 34);
        var (fill, percent) = progress.AddBar(width: 560);
        window.Add<UpdateView>(v => (v._bar, v._fill, v._percent) = (progress, fill, percent));
        package.Bundle("Update").AddTemplate("updateView", window);
    }
}
