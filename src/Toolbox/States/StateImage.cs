/*
 * Lets a look keep the color and the sprite of the Image on the same object. TypedStateProperty
 * finds that Image for both properties, and without one nothing is recorded or applied.
 */
namespace Toolbox;

/// <summary>Lets a picture change with the look.</summary>
public sealed class StateImage() : StateComponent(new ImageColorProperty(), new ImageSpriteProperty());

public sealed class ImageColorProperty : TypedStateProperty<Image, Color>
{
    public override string Key => "color";
    protected override void OnApply(Image source, Color value) => source.Color = value;
    protected override Color OnRecord(Image source) => source.Color;
}

public sealed class ImageSpriteProperty : TypedStateProperty<Image, Sprite?>
{
    public override string Key => "sprite";
    protected override void OnApply(Image source, Sprite? value) => source.Sprite = value;
    /// <summary>
    /// Null is recorded too, so such a look takes the sprite away again.
    /// </summary>
    protected override Sprite? OnRecord(Image source) => source.Sprite;
}
