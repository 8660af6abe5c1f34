namespace Engine;

/// <summary>The nine pieces of a stretched sprite whose border keeps its width, by row from the top and by column.</summary>
readonly struct SpriteSlices
{
    readonly Vector4 _x, _y, _u, _v;

    public SpriteSlices(Sprite sprite, Rect place, float unitsPerPixel)
    {
        var border = sprite.Border * unitsPerPixel;
        // Narrower than both its edges together, the edges shrink.
        var shrinkX = Math.Min(1f, place.Width / Math.Max(1e-6f, border.X + border.Z));
        var shrinkY = Math.Min(1f, place.Height / Math.Max(1e-6f, border.Y + border.W));
        border *= Math.Min(shrinkX, shrinkY);
        var uv = sprite.Uv;
        var share = sprite.Border * new Vector4(uv.Width / sprite.Size.X, uv.Height / sprite.Size.Y, uv.Width / sprite.Size.X, uv.Height / sprite.Size.Y);
        _x = new(place.X, place.X + border.X, place.Max.X - border.Z, place.Max.X);
        _y = new(place.Max.Y, place.Max.Y - border.W, place.Y + border.Y, place.Y);
        _u = new(uv.X, uv.X + share.X, uv.Max.X - share.Z, uv.Max.X);
        _v = new(uv.Y, uv.Y + share.W, uv.Max.Y - share.Y, uv.Max.Y);
    }

    public (Rect Place, Rect Uv) this[int row, int column] =>
    (
        Rect.FromMinMax(new(_x[column], _y[row + 1]), new(_x[column + 1], _y[row])),
        Rect.FromMinMax(new(_u[column], _v[row]), new(_u[column + 1], _v[row + 1]))
    );
}
