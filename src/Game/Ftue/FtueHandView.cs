namespace Game;

/// <summary>The hand that points at things.</summary>
public sealed class FtueHandView : FtueView
{
    [Authored] internal SceneObject? _hand;

    Func<Vector3>? _position;

    public override Type ExpectedComponent => typeof(FtueHandComponent);

    public override void Show(FtueViewComponent component)
    {
        if (component is not FtueHandComponent hand || _hand.IsMissing())
            return;
        _position = hand.Position;
        _hand.SetActive(true);
        PointAt(Vector3.Zero);
        Follow();
        _hand.Transform.Rotation = hand.Rotation;
    }

    public override void Hide()
    {
        _position = null;
        _hand.OrNull()?.SetActive(false);
    }

    // After everything has moved.
    protected override void OnLateFrame() => Follow();

    void Follow()
    {
        if (_position == null || _hand is not { IsDestroyed: false, IsActive: true })
            return;
        try
        {
            PointAt(_position());
        }
        catch (Exception)
        {
            // A thing that can't tell its place in this frame leaves the hand where it was.
        }
    }

    // In the plane of the guidance, however far behind it the thing lies.
    void PointAt(Vector3 place)
    {
        var hand = _hand!.Transform;
        hand.Position = place;
        hand.LocalPosition = hand.LocalPosition with { Z = 0 };
        // It reaches in from the middle of the screen, never from beyond its right edge.
        var isBesideEdge = hand.Parent is RectTransform screen && hand.LocalPosition.X > screen.Rect.Width / 4;
        hand.LocalScale = new(isBesideEdge ? -1 : 1, 1, 1);
    }
}
