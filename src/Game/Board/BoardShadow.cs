namespace Game;

/// <summary>The board's soft shadow on the background: as wide as what still stands, below it however near it is, and gone with the last piece.</summary>
public sealed class BoardShadow : Component
{
    /// <summary>How fast it follows, as a share a second: a piece that falls takes its part of the shadow along softly.</summary>
    const float Speed = 7f;

    /// <summary>That of the eye before it comes nearer or goes away.</summary>
    [Authored] internal float _fieldOfView;

    GameplayContext? _context;
    float _size;
    float _depth;

    public void Construct(GameplayContext context) => _context = context;

    protected override void OnCreated() => _depth = ((RectTransform)Transform).AnchoredPosition.Y;

    protected override void OnEnabled() => Show(0f);

    protected override void OnLateFrame()
    {
        StayBelow();
        var wanted = SeenWidth() / ((RectTransform)Transform).Rect.Width;
        if (MathF.Abs(wanted - _size) > 0.001f)
            Show(_size + (wanted - _size) * (1f - MathF.Exp(-Speed * App.Current.Clock.Delta)));
    }

    // It hangs from the point to which the eye looks, and around which the board grows. What is left of the board comes to
    // that point by and by, and takes its ground along.
    void StayBelow()
    {
        if (Camera.Main is not { } eye)
            return;
        var (rect, depth) = ((RectTransform)Transform, _depth * HalfHeight(_fieldOfView) / HalfHeight(eye.FieldOfView));
        if (_context?.LevelArea.OrNull()?.Transform is { Parent: { } pivot } board && rect.Parent is RectTransform sheet)
            depth += board.LocalPosition.Y * eye.Projection.M22 / Vector3.Distance(eye.Transform.Position, pivot.Position) * sheet.Rect.Height * (1f - rect.AnchorMax.Y);
        if (MathF.Abs(rect.AnchoredPosition.Y - depth) > 0.1f)
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = depth };
    }

    static float HalfHeight(float fieldOfView) => MathF.Tan(float.DegreesToRadians(fieldOfView / 2f));

    void Show(float size)
    {
        _size = size;
        Transform.LocalScale = new(size, MathF.Sqrt(size), 1f);
    }

    // In the units of the sheet on which it lies.
    float SeenWidth()
    {
        // In the lobby it stands in a room.
        if (_context is not { IsEntered: true } || _context.LevelArea.OrNull()?.FindRange() is not { } range || Camera.Main is not { } eye || Transform.Parent is not RectTransform sheet)
            return 0f;
        var half = eye.Transform.Right * (range.Size.X / 2f);
        return (eye.WorldToViewport(range.Center + half).X - eye.WorldToViewport(range.Center - half).X) * sheet.Rect.Width;
    }
}
