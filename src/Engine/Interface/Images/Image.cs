/*
 * Builds the mesh of a sprite or plain rectangle and tells the layout what size it prefers.
 * MakeMesh picks one of four ways: a round fill, tiles, nine slices or a single piece. All but the
 * round fill end in AddPiece, which trims each piece to the straight fill and trims its texture
 * part alike. Rectangles count y upwards while texture parts count it downwards, so each
 * conversion between them flips y.
 */
namespace Engine;

public enum ImageKind
{
    /// <summary>Stretched; the border of the sprite, if it has one, keeps its width.</summary>
    Plain,

    /// <summary>Stretched as a whole.</summary>
    Stretched,

    /// <summary>Repeated in its own size.</summary>
    Tiled,
}

/// <summary>From where a partly filled image grows.</summary>
public enum ImageFill { Whole, FromLeft, FromRight, FromBottom, FromTop, Clockwise, Counterclockwise }

/// <summary>Shows a sprite, or a plain colour without one.</summary>
public class Image : Graphic, ILayoutSize
{
    [Authored] internal Sprite? _sprite;
    [Authored] internal ImageKind _kind;
    [Authored] internal bool _keepsAspect;
    [Authored] internal ImageFill _fill;
    [Authored] internal float _fillAmount = 1f;

    /// <summary>Where a round fill begins, in degrees clockwise from the top.</summary>
    [Authored] internal float _fillStart;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            // The preferred size comes from the sprite, so besides the image's own change the
            // layout has to be marked, though only while running.
            Change(ref _sprite, value);
            if (IsRunning)
                LayoutPass.Current.Mark(Rect);
        }
    }

    public ImageKind Kind { get => _kind; set => Change(ref _kind, value); }

    /// <summary>Shows the whole sprite unstretched in the middle.</summary>
    public bool KeepsAspect { get => _keepsAspect; set => Change(ref _keepsAspect, value); }

    public ImageFill Fill { get => _fill; set => Change(ref _fill, value); }

    /// <summary>The share that is shown, from 0 to 1.</summary>
    public float FillAmount { get => _fillAmount; set => Change(ref _fillAmount, Math.Clamp(value, 0f, 1f)); }

    /// <summary>The size of the sprite in units of the design.</summary>
    public Vector2 SpriteSize => _sprite.Exists() ? _sprite.Size * UnitsPerPixel(_sprite) : Vector2.Zero;

    /// <summary>
    /// An empty fill has nothing to draw, so it counts as invisible.
    /// </summary>
    internal override bool IsVisible => base.IsVisible && (_fill == ImageFill.Whole || _fillAmount > 0);

    public float Preferred(LayoutAxis axis)
    {
        if (!_sprite.Exists())
            return 0;
        var border = _sprite.Border * UnitsPerPixel(_sprite);
        // A sliced sprite can stretch its middle, so it asks only for its borders: 10 and 10
        // pixels at 100 pixels per unit make 20. The other kinds ask for the full sprite size.
        return border == Vector4.Zero || _kind != ImageKind.Plain
            ? SpriteSize.On(axis)
            : axis == LayoutAxis.Horizontal ? border.X + border.Z : border.Y + border.W;
    }

    protected override void MakeMesh(FlatMesh mesh, float pixelsPerUnit)
    {
        var sprite = _sprite.OrNull();
        mesh.Use(sprite?.Texture);
        var place = _keepsAspect && sprite != null ? Fitted(Rect.Rect, sprite.Size) : Rect.Rect;
        // A round fill below 1 takes precedence over tiles and slices and stretches the sprite
        // over the place. At 1 it falls through, and the kind counts again.
        if (_fill is ImageFill.Clockwise or ImageFill.Counterclockwise && _fillAmount < 1)
            new RoundFill(mesh, place, UvOf(sprite)).Add(_fillStart, _fillAmount, _fill == ImageFill.Clockwise);
        else if (sprite != null && _kind == ImageKind.Tiled)
            AddTiles(mesh, place, sprite);
        else if (sprite != null && _kind == ImageKind.Plain && !_keepsAspect && sprite.Border != Vector4.Zero)
            AddSlices(mesh, Reached(place), sprite);
        else
            AddPiece(mesh, place, UvOf(sprite), place);
    }

    // A bar keeps its round end, however full it is.
    Rect Reached(Rect place)
    {
        // For a width of 200 filled to 0.5 from the right, the result is the right 100. Whole and
        // round fills keep the full place.
        var (width, height) = (place.Width * _fillAmount, place.Height * _fillAmount);
        return _fill switch
        {
            ImageFill.FromLeft => place with { Width = width },
            ImageFill.FromRight => new(place.Max.X - width, place.Y, width, place.Height),
            ImageFill.FromBottom => place with { Height = height },
            ImageFill.FromTop => new(place.X, place.Max.Y - height, place.Width, height),
            _ => place,
        };
    }

    void AddSlices(FlatMesh mesh, Rect place, Sprite sprite)
    {
        var slices = new SpriteSlices(sprite, place, UnitsPerPixel(sprite));
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var (piece, uv) = slices[row, column];
                // The cut is measured on the full rectangle because the slices already lie in the
                // shortened one. Measured on that, a bar of 200 at 0.5 would be cut to 50 instead
                // of 100.
                AddPiece(mesh, piece, uv, Rect.Rect);
            }
    }

    void AddTiles(FlatMesh mesh, Rect place, Sprite sprite)
    {
        var (size, uv) = (SpriteSize, UvOf(sprite));
        // The loops advance by this size, so zero would never end and a tiny one would make a
        // flood of tiles.
        if (size.X < 1 || size.Y < 1)
            return;
        // Tiles start at the upper left. The small tolerance stops rounding from adding a sliver
        // at the far edge.
        for (var top = place.Max.Y; top > place.Y + 1e-3f; top -= size.Y)
            for (var left = place.X; left < place.Max.X - 1e-3f; left += size.X)
            {
                // The last column and row are cut, not squeezed: tiles of 100 in a width of 250
                // end with one of 50 that shows half the texture width.
                var (width, height) = (Math.Min(size.X, place.Max.X - left), Math.Min(size.Y, top - place.Y));
                AddPiece(mesh, new(left, top - height, width, height), new(uv.X, uv.Y, uv.Width * width / size.X, uv.Height * height / size.Y), place);
            }
    }

    // Cuts away what a straight fill of the whole picture doesn't reach.
    void AddPiece(FlatMesh mesh, Rect place, Rect uv, Rect whole)
    {
        // An empty piece would also divide by zero when the texture scale is worked out below.
        if (place.Width <= 0 || place.Height <= 0)
            return;
        var (min, max) = (place.Min, place.Max);
        if (_fill != ImageFill.Whole && _fillAmount < 1)
        {
            min = Vector2.Max(min, new(
                _fill == ImageFill.FromRight ? whole.Max.X - whole.Width * _fillAmount : min.X,
                _fill == ImageFill.FromTop ? whole.Max.Y - whole.Height * _fillAmount : min.Y));
            max = Vector2.Min(max, new(
                _fill == ImageFill.FromLeft ? whole.X + whole.Width * _fillAmount : max.X,
                _fill == ImageFill.FromBottom ? whole.Y + whole.Height * _fillAmount : max.Y));
            // The piece lies wholly beyond the fill, as later tiles of a nearly empty bar do.
            if (max.X <= min.X || max.Y <= min.Y)
                return;
        }
        // Texture share per unit of the uncut piece, so a cut hides part of the picture without
        // squeezing it. A height of 100 filled to 0.25 from the bottom starts 0.75 down the
        // texture part and takes 0.25 of it.
        var scale = uv.Size / place.Size;
        mesh.AddRect(
            Engine.Rect.FromMinMax(min, max),
            new(uv.X + (min.X - place.X) * scale.X, uv.Y + (place.Max.Y - max.Y) * scale.Y, (max.X - min.X) * scale.X, (max.Y - min.Y) * scale.Y),
            Color.White);
    }

    static Rect Fitted(Rect room, Vector2 size)
    {
        // The smaller ratio wins so that both sides fit: a 50 by 50 sprite in a room of 200 by 100
        // grows to 100 by 100, with 50 free on either side.
        var fitted = size * Math.Min(room.Width / size.X, room.Height / size.Y);
        return new(room.Center.X - fitted.X / 2, room.Center.Y - fitted.Y / 2, fitted.X, fitted.Y);
    }

    static float UnitsPerPixel(Sprite sprite) => 100f / sprite.PixelsPerUnit;

    internal static Rect UvOf(Sprite? sprite) => sprite?.Uv ?? new(0, 0, 1, 1);
}
