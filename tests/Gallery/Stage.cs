using System.Runtime.CompilerServices;
using Content.Painting;

namespace Gallery;

/// <summary>An empty interface on which a page builds itself, with the game's pictures and letters at hand.</summary>
sealed class Stage
{
    static readonly TimeSpan s_patience = TimeSpan.FromMinutes(1);

    readonly Dictionary<string, Sprite> _sprites = [];

    public Stage(App app)
    {
        App = app;
        Font.Default = Font.FromBytes("bold", Fonts.Bold);
        Heavy = Font.FromBytes("heavy", Fonts.ExtraBold);
        Camera = new SceneObject("camera").Add<Camera>(c => (c._isOrthographic, c._background) = (true, new(0.35f, 0.6f, 0.9f)));
        Canvas = new SceneObject("canvas", new RectTransform()).Add<Canvas>(c => c._camera = Camera);
    }

    public App App { get; }
    public Camera Camera { get; }
    public Canvas Canvas { get; }
    public SceneObject Root => Canvas.Object;
    public Font Heavy { get; }

    /// <summary>Runs frames until this is so. Content comes beside them, in its own time.</summary>
    public void Await(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        if (!SpinWait.SpinUntil(IsSo, s_patience))
            throw new TimeoutException("Never came: " + what);

        bool IsSo()
        {
            App.Step();
            return condition();
        }
    }

    /// <summary>One of the painted pictures.</summary>
    public Sprite Sprite(string name)
    {
        if (_sprites.TryGetValue(name, out var sprite))
            return sprite;
        var picture = Pictures.All[name];
        var texture = Texture.FromPng(name, picture.Width, picture.Height, picture.ToPng(), picture.Repeats);
        sprite = Engine.Sprite.Of(texture, picture.Border);
        sprite._pixelsPerUnit = picture.PixelsPerUnit;
        return _sprites[name] = sprite;
    }
}
