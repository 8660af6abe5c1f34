using Game;

namespace Content;

/// <summary>The picture that covers the start of the game.</summary>
sealed class LoadingScreen : IBundleAuthor
{
    const float ScrewSize = 92;

    public void Pack(Package package)
    {
        var window = SceneObject.Dormant("loadingView", RectTransform.Filling());
        var group = window.Add<CanvasGroup>();
        AddPicture(window);
        var place = window.AddSpot(Alignment.Lower, 0, 170);
        var (fill, _) = place.AddBar(Paint.Yellow, 540, 58);
        var area = fill.Object.AddChild("area", RectTransform.Filling());
        var edge = RectTransform.At(0, 0, ScrewSize, ScrewSize);
        edge._anchorMin = edge._anchorMax = new(0, 0.5f);
        var screw = area.AddChild("screw", edge);
        screw.Add<Image>(image => image._sprite = Art.Sprite("screw-1"));
        window.Add<LoadingView>(view =>
        {
            (view._fill, view._group) = (fill, group);
            (view._area, view._screw) = ((RectTransform)area.Transform, (RectTransform)screw.Transform);
        });
        package.Bundle("Loading").AddTemplate("loadingView", window);
    }

    /// <summary>What is seen from the first frame on, before there is a bar.</summary>
    public static void AddPicture(SceneObject window)
    {
        window.AddBackground("background-lobby");
        window.AddSpot(Alignment.Upper, 0, -330).AddPicture("title", 600);
    }
}
