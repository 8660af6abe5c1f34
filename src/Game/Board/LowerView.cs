namespace Game;

/// <summary>
/// Shows what hangs or falls below the picture of the board. On an upright screen the table covers all of that, on a wide
/// one only the middle, and pieces would be cut off beside it.
/// </summary>
public sealed class LowerView : Component
{
    [Authored] internal Camera? _board;

    GameplayContext? _context;
    Camera _eye = null!;

    public void Construct(GameplayContext context) => _context = context;

    protected override void OnCreated() => _eye = Get<Camera>()!;

    protected override void OnLateFrame()
    {
        if (_board is not { } board)
            return;
        var above = board.Viewport;
        _eye.Enabled = _context is { IsEntered: true } && above.Y > 0f && board.Aspect > board.LeastAspect;
        if (!_eye.Enabled)
            return;
        (Transform.Position, Transform.Rotation) = (board.Transform.Position, board.Transform.Rotation);
        _eye.Viewport = above with { Y = 0f, Height = above.Y };
        // The picture above goes on downwards in the same size.
        var size = above.Height / above.Y;
        _eye.Projection = board.Projection * new Matrix4x4(1, 0, 0, 0, 0, size, 0, 0, 0, 0, 1, 0, 0, size + 1, 0, 1);
    }
}
