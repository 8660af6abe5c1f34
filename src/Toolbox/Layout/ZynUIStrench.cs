namespace Toolbox;

/// <summary>Covers the screen in the proportions of the design: what is too much on two sides lies beyond them.</summary>
public sealed class ZynUIStrench : Component
{
    /// <summary>The size, in whole units, that covers a screen on which the design fits in.</summary>
    public static Vector2 CoverSize(Vector2 design, Vector2 screen)
    {
        var (across, upright) = (design.X * screen.Y, design.Y * screen.X);
        if (across < upright)
        {
            var width = MathF.Floor(upright / screen.Y);
            return new(width, MathF.Truncate(design.Y * width / design.X));
        }
        var height = MathF.Floor(across / screen.X);
        return across > upright ? new(MathF.Truncate(design.X * height / design.Y), height) : design;
    }

    /// <summary>The size that covers the present screen, on the canvas in which this lies.</summary>
    internal static Vector2 CoverSizeAt(Component place)
    {
        var canvas = place.Object.GetInParents<Canvas>(includeInactive: true)!.Root;
        return CoverSize(canvas.DesignSize, canvas.Camera!.PixelArea.Size);
    }

    protected override void OnCreated()
    {
        if (Transform is RectTransform rect)
            rect.Size = CoverSizeAt(this);
    }
}
