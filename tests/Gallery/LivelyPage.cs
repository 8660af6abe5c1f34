/*
 * Builds a single popup whose contents carry animation components, so that their motions can be
 * watched side by side. Build prepares the window, has Fill put one row after another into the
 * panel, and then copies the finished window into the high layer of the interface. The animators
 * are set up on the window but played on the copy, so whatever is added has to be in place before
 * that copy is made. Build itself starts just the counter and the scaling picture.
 */
using Content;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>What moves by itself in the interface: texts, stars, pictures that drift, and a cursor of the game's own.</summary>
sealed class LivelyPage(SceneObject column)
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("lively");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel(660);
        Bend(panel.AddRibbon("Everything moves", Paint.Purple));
        new LivelyPage(panel).Fill();
        AddCursor(window);
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        shown.GetInChildren<PropScaleTutorial>()!.Play();
        shown.GetInChildren<TextCounterAnimator>()!.Play();
    });

    void Fill()
    {
        var won = column.AddTitle("You found a hidden treasure!", 44, 560, Paint.Gold.Edge());
        won.Object.Add<RichTextSequentialWaveReveal>(reveal => (reveal._textComponents, reveal._totalDuration, reveal._characterDelay) = ([won], 0.5f, 0.035f));
        AddStars(column.AddRow(120, 8));
        AddNumber(column.AddRow(60));
        AddGreys(column.AddRow(110));
        AddPictures(column.AddRow(150, 30));
        AddLoading(column.AddRow(70, 14));
    }

    /// <summary>
    /// The curve climbs from 0 to 1 in the middle and falls back to 0, so with the multiplier of 7
    /// the title arches while its two ends keep their height.
    /// </summary>
    static void Bend(Text title) => title.Object.Add<CurvedRichText>(bent =>
        (bent._curve, bent._curveMultiplier) = (Curve.Through(0, 0, 0.5f, 1, 1, 0), 7));

    static void AddStars(SceneObject row)
    {
        for (var i = 0; i < 3; i++)
        {
            var star = row.AddPicture("star-empty", 110).Object;
            var full = star.AddChild("full", RectTransform.Filling());
            full.Add<Image>(image => image._sprite = Art.Sprite("star"));
            // The pause between loops grows by 0.3 with each star, to 0.6, 0.9 and 1.2, so the
            // three sparks do not flash in step. Each spark is a child of the full picture, so it
            // vanishes with that picture when a star is shown empty.
            AddSpark(full, new(26, 24), i * 0.3f);
        }
        row.Add<StarSet>().Show(2);
    }

    static void AddSpark(SceneObject parent, Vector2 place, float delay) =>
        parent.AddFree("spark", RectTransform.At(place.X, place.Y, 70, 70)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("sparkle"), false))
            .Object.Add<UISparkAnimator>(spark => (spark._duration, spark._delayBetweenLoops, spark._scaleCurve, spark._maxRotation) = (0.9f, 0.6f + delay, Curve.Through(0, 0, 0.4f, 1, 1, 0.2f), 90));

    static void AddNumber(SceneObject row)
    {
        var (fill, label) = row.AddBar(Paint.Green, 500);
        fill._fillAmount = 1f;
        label.Object.Add<TextCounterAnimator>(counter => (counter._texts, counter._startValue, counter._duration) = ([label], 70, 0.8f));
    }

    static void AddGreys(SceneObject row)
    {
        foreach (var isGrey in new[] { false, true })
            row.AddButton("500", Paint.Green, "coin", 230, 100).Object.CanBeGrey(isGrey);
    }

    static void AddPictures(SceneObject row)
    {
        // The part keeps its place in the row while the picture inside it drifts. Floating the
        // part itself would have the row and the animator move the same rectangle.
        var balloon = row.AddPart("balloon", 130, 140).AddPicture("rocket", 120);
        balloon.Object.Add<UIFloating>(floating => floating._rect = balloon.Rect);
        row.AddPicture("gift", 120).Object.Add<RandomSpriteSelector>(pictures => pictures._sprites = [Art.Sprite("gift"), Art.Sprite("gift-blue"), Art.Sprite("chest-gold")]);
        var shine = row.AddPart("shine", 130, 130);
        shine.AddChild("ring", RectTransform.Filling()).Add<AngularGradientAnimator>(gradient =>
            (gradient._sprite, gradient._startColor, gradient._endColor) = (Art.Sprite("white-circle"), Color.Hex("#FFF3B0"), Color.Hex("#FF8A1F")));
        shine.AddPicture("trophy", 96);
        row.AddPicture("hammer", 120).Object.Add<PropScaleTutorial>();
    }

    static void AddLoading(SceneObject row)
    {
        // ToList makes the three dots here, once, and so to the left of the text. Left as a lazy
        // query, they would be added after the text, and again at each further enumeration.
        var dots = Enumerable.Range(0, 3).Select(_ => row.AddPart("dot", 30, 30).AddPicture("dot-on", 30).Rect).ToList();
        var text = row.AddText("", 32, 240);
        text._alignment = Alignment.Left;
        row.Add<UILoadingAnimation>(loading =>
        {
            (loading._loadingText, loading._loadingTextLabel, loading._rectTransforms) = (text, "Loading", dots);
            (loading._waveCurve, loading._waveHeight, loading._scrollSpeed) = (Curve.Through(0, 0, 0.25f, 1, 0.5f, 0, 1, 0), 14, 0.9f);
        });
    }

    static void AddCursor(SceneObject window)
    {
        // The picture lies above the window's contents and must not be touchable, or it would
        // catch the presses meant for what is under it.
        var cursor = window.AddFree("cursor", RectTransform.At(0, 0, 0, 0)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("cursor"), false));
        window.Add<MouseImg>(mouse => (mouse._textureMouse, mouse._mulImg) = (cursor, 0.5f));
    }
}
