namespace Window.Drawing;

/// <summary>
/// What boards show, and then all at once the first win. A driver finishes a shader when something is drawn with it, and again for
/// each way of drawing and each kind of picture: one that works in software needs a second for all of these together.
/// </summary>
sealed class FirstSights
{
    /// <summary>How many of them the very first picture shows.</summary>
    public const int AtOnce = 6;

    readonly Sight[] _sights;
    int _next;

    public FirstSights()
    {
        // A driver tells pictures apart by their halvings, by what lies beyond their edges, and by whether their sides are powers of two.
        var (page, background) = (MakePicture(3), MakePicture(3, isShownInItsSize: true));
        var (toy, letters) = (MakePicture(4), MakePicture(4, isShownInItsSize: true));
        var pattern = MakePicture(3);
        pattern._repeats = true;
        _sights =
        [
            new("plain", background, IsBatch: true, Tests: false),
            new("plain", page, IsBatch: true, Tests: false),
            new("plain", letters, IsBatch: true, Tests: false),
            new("plain", toy, IsBatch: true, Tests: false),
            new("plastic", null, Writes: true, Blends: false),
            new("plastic", pattern, Writes: true, Blends: false),

            new("xray", null),
            new("additive", page, IsBatch: true, Tests: false),
            new("unlit", null),
            new("matte", null, Writes: true, Blends: false),
            new("plastic", null, Writes: true),
            new("matte", null, Writes: true),
            new("plain", null, IsBatch: true),
            new("plain", page, IsBatch: true),
            new("plain", letters, IsBatch: true),
            new("plain", toy, IsBatch: true),
            new("plain", null, IsBatch: true, Tests: false),
        ];
    }

    public Sight? TakeNext() => _next < _sights.Length ? _sights[_next++] : null;

    static Texture MakePicture(int side, bool isShownInItsSize = false) =>
        Texture.FromPixels("first sight", side, side, new byte[side * side * 4], isShownInItsSize);

    /// <param name="Tests">Whether depths are looked at, and then whether they are written.</param>
    public sealed record Sight(string Shader, Texture? Picture, bool IsBatch = false, bool Tests = true, bool Writes = false, bool Blends = true);
}
