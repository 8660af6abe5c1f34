namespace Toolbox;

/// <summary>Which way a flat picture lies in the world.</summary>
public enum ViewAxis
{
    /// <summary>It lies on the ground.</summary>
    kXZ,

    /// <summary>It stands upright.</summary>
    kXY,
}

/// <summary>Tells the colour of a picture under a place in the world: what a brush or a finger is over.</summary>
public sealed class PixelCatcher : Component
{
    [Authored] internal ViewAxis _viewAxis = ViewAxis.kXY;

    /// <summary>They stand on two corners of the picture.</summary>
    [Authored] internal Transform? _leftBottomTrans;
    [Authored] internal Transform? _rightTopTrans;

    /// <summary>Beyond the picture the texture decides: it repeats itself, or its edge goes on.</summary>
    public Color GetPixelFromTexture2D(Texture target, Vector3 pos)
    {
        if (_leftBottomTrans.IsMissing() || _rightTopTrans.IsMissing())
            return Color.Black;
        var size = Flat(_rightTopTrans.Position - _leftBottomTrans.Position);
        var place = Flat(_leftBottomTrans.InversePoint(pos)) * _leftBottomTrans.WorldScale.X;
        var pixel = place * new Vector2(target.Width, target.Height) / size;
        return target.GetPixel((int)pixel.X, (int)pixel.Y);
    }

    Vector2 Flat(Vector3 place) => _viewAxis == ViewAxis.kXZ ? new(place.X, place.Z) : new(place.X, place.Y);
}
