using Runtime;

namespace Toolbox;

/// <summary>How much larger the interface is than its design, on the present screen.</summary>
public static class SizeHelper
{
    static Canvas Interface => UIRoot2d.Instance!.Canvas;

    public static float WidthFac() => Interface.Rect.Width / Interface.DesignSize.X;
    public static float HightFac() => Interface.Rect.Height / Interface.DesignSize.Y;
}
