namespace Toolbox;

/// <summary>Covers the left or the right half of what <see cref="ZynUIStrench"/> covers.</summary>
public sealed class ZynHalfUIStrench : Component
{
    [Authored] internal bool isLeft;

    protected override void OnCreated()
    {
        var whole = ZynUIStrench.CoverSizeAt(this);
        ((RectTransform)Transform).Size = whole with { X = whole.X * 0.5f };
        Transform.LocalPosition = new(whole.X * (isLeft ? -0.25f : 0.25f), 0f, 0f);
    }
}
