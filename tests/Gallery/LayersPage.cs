/*
 * Puts a window with masks, particles and a small play table over a larger table on a canvas of
 * its own, to show how the layers cover one another. Show builds it all and returns the window
 * that is on screen. Effects uses that as it is, Fading sets the opacity of the whole window
 * through a CanvasGroup, and Dialog opens a question above it. The interface has to be copied
 * first, because the rest takes its camera and layers from UIRoot2d.
 */
using Content;
using Game;
using Runtime;

namespace Gallery;

/// <summary>Windows with effects, solid things and cut pictures in them, over a play table that stands nearer to the eye.</summary>
static class LayersPage
{
    const float LevelDistance = 12;

    public static void Effects(Stage stage) => Show(stage);

    /// <summary>Everything in the window goes with it.</summary>
    public static void Fading(Stage stage) => Show(stage).GetOrAdd<CanvasGroup>().Opacity = 0.5f;

    public static void Dialog(Stage stage)
    {
        Show(stage);
        // Both answers have empty handlers, so choosing one has no effect on the page behind.
        AlterManager.Instance.ShowAlter("Leave the level?", "You will lose a life and the screws in your boxes.", () => { }, () => { }, "Leave", "Stay");
    }

    static SceneObject Show(Stage stage)
    {
        new Template("interface", StartScenes.Interface()).Copy();
        var root = UIRoot2d.Instance!;
        var level = new SceneObject("level", new RectTransform());
        // The plane distance sets how far from the camera the level stands, while the order of -10
        // sorts it below canvases with a higher one.
        level.Add<Canvas>(canvas => (canvas._camera, canvas._planeDistance, canvas._sortingOrder) = (root.UiCam, LevelDistance, -10));
        AddTable(level, -250, 1);
        var window = SceneObject.Dormant("window", RectTransform.Filling());
        var panel = window.AddPanel(height: 1050);
        panel.AddRibbon("Layers");
        panel.AddFree("portrait", RectTransform.At(-190, 330, 150, 150)).Add<Mask>(mask => mask._sprite = Art.Sprite("coin"));
        // The picture is a child of the masked part, which is why the coin's shape cuts it.
        panel.Find("portrait")!.AddPicture("avatar-cat", 150);
        AddGleam(panel.AddFree("chest", RectTransform.At(0, 330, 170, 170)));
        AddSparks(panel.AddFree("cut", RectTransform.At(190, 330, 130, 130)));
        panel.AddSpot(0, 160).AddText("A table in the window");
        var shown = window.Copy(root.GetLayer(UILayer.MidLayer));
        // This table goes into the copy and not into the model, because AddTable also starts its
        // Desktop. At 0.7 it fits into the panel.
        AddTable(shown.Find("panel")!.AddFree("place", RectTransform.At(0, 0, 10, 10)), -80, 0.7f);
        // Follows the table, so that the window is complete when its order is set.
        root.SetOrder(UILayer.MidLayer, shown);
        return shown;
    }

    static void AddTable(SceneObject parent, float y, float scale)
    {
        var table = Art.Once(TableTemplate.Make).Copy(parent.Transform);
        (table.Transform.LocalPosition, table.Transform.LocalScale) = (new(0, y, 0), new(scale));
        table.Get<Desktop>()!.Show(TablePage.Setup(1), new(new(), TablePage.NoLevels, null, new()));
    }

    // A light that runs over the picture and nowhere else.
    static void AddGleam(SceneObject chest)
    {
        chest.Add<Image>(image => image._sprite = Art.Sprite("chest-gold-open"));
        // The same sprite as the image, so the gleam is cut along the outline of the chest.
        chest.Add<Mask>(mask => mask._sprite = Art.Sprite("chest-gold-open"));
        // Turned by 25 degrees, a strip 260 long still spans about 235 in height, more than the
        // 170 of the chest, so its ends stay out of sight.
        var gleam = chest.AddChild("gleam", RectTransform.At(0, 0, 40, 260));
        gleam.Transform.LocalAngles = new(0, 0, -25);
        gleam.Add<Image>(image => image._color = Color.White.WithAlpha(0.7f));
    }

    static void AddSparks(SceneObject window)
    {
        window.Add<Image>(image => image._color = Color.Hex("#22305C"));
        window.Add<Mask>();
        // The particles are measured in small units. Scaled by 100, sizes of 0.2 to 0.4 become 20
        // to 40 in a window of 130.
        var sparks = window.AddChild("sparks", new Transform { _scale = new(100) });
        sparks.Layer = 0;
        // At 40 a second and a life of 1.5 seconds, about 60 sparks are there at a time.
        sparks.Add<Particles>(fx =>
        {
            (fx._isLooping, fx._perSecond, fx._isFlat) = (true, 40, true);
            (fx._life, fx._speed, fx._size, fx._sprites) = (1.5f, new(0.5f, 1.5f), new(0.2f, 0.4f), [Art.Sprite("particle-star")]);
        });
    }
}
