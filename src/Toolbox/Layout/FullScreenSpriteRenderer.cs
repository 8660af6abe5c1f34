namespace Toolbox;

/// <summary>Scales the sprite beside it until it covers the view of the main camera.</summary>
public sealed class FullScreenSpriteRenderer : Component
{
    protected override void OnFirstFrame()
    {
        var (eye, size) = (Camera.Main!, Get<SpriteRenderer>()!.Sprite!.WorldSize);
        var height = eye.OrthographicSize * 2f;
        var scale = Transform.LocalScale;
        var factor = Math.Max(height * eye.Aspect / (size.X * scale.X), height / (size.Y * scale.Y));
        Transform.LocalScale = scale * new Vector3(factor, factor, 1f);
    }
}
