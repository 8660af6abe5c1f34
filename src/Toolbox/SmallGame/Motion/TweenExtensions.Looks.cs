/*
 * Tweens the looks and sound of engine objects: sprites, materials, renderers, cameras and audio
 * sources. Each method reads the present value as the start, gives Of a setter and a course to the
 * end value, and passes the time to Start. The start is read at the call, so a change made during
 * a delay is overwritten by the first step. The property block variants write through OwnMaterial;
 * without one they start from a default and their writes do nothing.
 */
namespace Toolbox;

// What is seen and heard in the world.
public static partial class TweenExtensions
{
    /// <summary>
    /// The static lambda is handed the sprite and captures nothing; the material variants have to
    /// capture their id, so theirs can't be static.
    /// </summary>
    public static TweenCase DOCustomColor(this SpriteRenderer sprite, Color resultValue, TweenTime time) =>
        Of(sprite, sprite.Color, static (sprite, value) => sprite.Color = value, Course.To(resultValue)).Start(time);

    /// <summary>
    /// Goes through Opacity and doesn't assign Color itself.
    /// </summary>
    public static TweenCase DOCustomFade(this SpriteRenderer sprite, float resultValue, TweenTime time) =>
        Of(sprite, sprite.Opacity, static (sprite, value) => sprite.Opacity = value, Course.To(resultValue)).Start(time);

    /// <summary>Changes a colour of everything that wears the material.</summary>
    public static TweenCase DOCustomColor(this Material material, string colorID, Color resultValue, TweenTime time) =>
        Of(material, material.GetColor(colorID), (material, value) => material.Set(colorID, value), Course.To(resultValue)).Start(time);

    /// <summary>Changes a number of everything that wears the material.</summary>
    public static TweenCase DOCustomFloat(this Material material, string floatId, float resultValue, TweenTime time) =>
        Of(material, material.GetNumber(floatId), (material, value) => material.Set(floatId, value), Course.To(resultValue)).Start(time);

    /// <summary>Changes a colour of this renderer alone.</summary>
    public static TweenCase DOCustomPropertyBlockColor(this SurfaceRenderer renderer, string colorID, Color resultValue, TweenTime time) =>
        Of(renderer, renderer.OwnMaterial()?.GetColor(colorID) ?? default,
            (renderer, value) => renderer.OwnMaterial()?.Set(colorID, value), Course.To(resultValue)).Start(time);

    /// <summary>Changes a number of this renderer alone.</summary>
    public static TweenCase DOCustomPropertyBlockFloat(this SurfaceRenderer renderer, string floatId, float resultValue, TweenTime time) =>
        Of(renderer, renderer.OwnMaterial()?.GetNumber(floatId) ?? 0f,
            (renderer, value) => renderer.OwnMaterial()?.Set(floatId, value), Course.To(resultValue)).Start(time);

    /// <summary>Of a camera without perspective.</summary>
    public static TweenCase DOCustomSize(this Camera camera, float resultValue, TweenTime time) =>
        Of(camera, camera.OrthographicSize, static (camera, value) => camera.OrthographicSize = value, Course.To(resultValue)).Start(time);

    /// <summary>
    /// The counterpart of DOCustomSize for a camera with perspective.
    /// </summary>
    public static TweenCase DOCustomFieldOfView(this Camera camera, float resultValue, TweenTime time) =>
        Of(camera, camera.FieldOfView, static (camera, value) => camera.FieldOfView = value, Course.To(resultValue)).Start(time);

    /// <summary>
    /// At 0 the source is only silent. Nothing here stops it, so a fade-out that should also stop
    /// it needs that in its completion callback.
    /// </summary>
    public static TweenCase DOCustomVolume(this AudioSource source, float resultValue, TweenTime time) =>
        Of(source, source.Volume, static (source, value) => source.Volume = value, Course.To(resultValue)).Start(time);
}
