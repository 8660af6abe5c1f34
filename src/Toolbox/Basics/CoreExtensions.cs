namespace Toolbox;

public static class CoreExtensions
{
    /// <summary>The first that matches; the default of its type when none does.</summary>
    public static T? Find<T>(this T[] array, Predicate<T> match) => Array.Find(array, match);

    public static bool IsInRange<T>(this T[] array, int index) => index >= 0 && index < array.Length;

    /// <summary>Changes the opacity alone, and gives the graphic back.</summary>
    public static T SetAlpha<T>(this T graphic, float alpha) where T : Graphic
    {
        graphic.Opacity = alpha;
        return graphic;
    }

    public static Vector3 ToVector3(this float value) => new(value);
}
