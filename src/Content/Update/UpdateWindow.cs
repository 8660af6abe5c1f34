/*
 * Builds the page for the Update bundle, with the loading picture behind a heading and a progress
 * bar, and hands the moving parts to UpdateView.
 */
using Runtime;

namespace Content;

/// <summary>The game's title over a bar that fills while new content arrives.</summary>
sealed class UpdateWindow : IBundleAuthor
{
    public void Pack(Package package)
    {
        var window = WindowFrame.Page("updateView");
        LoadingScreen.AddPicture(window);
        var progress = window.AddSpot(Alignment.Lower, 0, 170);
        progress.AddSpot(0, 62).AddTitle("Fetching new levels…", 34);
        var (fill, percent) = progress.AddBar(Paint.Yellow, 540, 58);
        // _bar is the whole group, so hiding it takes the heading along with the bar.
        window.Add<UpdateView>(v => (v._bar, v._fill, v._percent) = (progress, fill, percent));
        package.Bundle("Update").AddTemplate("updateView", window);
    }
}
