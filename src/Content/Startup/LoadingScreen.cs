using Game;

namespace Content;

/// <summary>The picture that covers the start of the game.</summary>
sealed class LoadingScreen : IBundleAuthor
{
    const float ScrewSize = 92;

    /// <summary>How high the house stands in the picture of the country, and its threshold in its own picture.</summary>
    const float Hill = 0.346f, HouseFoot = 0.717f;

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
        var house = Art.Sprite("background-house");
        // In windows of any shape the house stands on the same spot of its hill, and above the bar.
        window.AddBackground("background-lobby").Rect._pivot = new(0.5f, Hill);
        window.AddChild("house", new RectTransform { _anchorMin = new(0.5f, Hill), _anchorMax = new(0.5f, Hill), _pivot = new(0.5f, HouseFoot), _sizeDelta = house.Size })
            .Add<Image>(image => (image._sprite, image._isTouchable) = (house, false));
        window.AddSpot(Alignment.Upper, 0, -330).AddPicture("title", 600);
    }
}
