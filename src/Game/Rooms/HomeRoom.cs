namespace Game;

/// <summary>
/// The player's room behind the lobby, with the toy of the next level on a podium in its middle. Room and toy are seen
/// through the same lens: they stay together in every window, and on the way into the level.
/// </summary>
public sealed class HomeRoom : Component
{
    const float UnfoldSeconds = 0.5f, FoldSeconds = 0.35f;

    /// <summary>How fast the podium follows the toy's foot, as a share a second.</summary>
    const float PodiumSpeed = 8f;

    /// <summary>How high it is at least, over the rugs. Of a half-played toy a piece may hang lower.</summary>
    const float LowestPodium = 0.2f;

    /// <summary>Everything that is seen, off while the room is left.</summary>
    [Authored] internal SceneObject _stage = null!;

    /// <summary>Around the toy. It grows with toys that are seen from further away.</summary>
    [Authored] internal Transform _ground = null!;

    /// <summary>From where toys of the usual size are seen.</summary>
    [Authored] internal float _usualDistance;

    /// <summary>Where rooms stand. Its scale makes them as large as toys need them.</summary>
    [Authored] internal Transform _place = null!;

    [Authored] internal UIUnlockRoom _room = null!;

    /// <summary>Its origin is the middle of its top.</summary>
    [Authored] internal Transform _podium = null!;

    /// <summary>Draws the room, below the eye of the board.</summary>
    [Authored] internal Camera _eye = null!;

    // Nothing of a room is nearer or farther than this; the depths between are told apart more finely.
    [Authored] internal float _near = 10f;
    [Authored] internal float _far = 300f;

    GameplayContext? _context;
    GameplayCameraController? _view;
    Vector3 _size;
    bool _isCovered;
    bool _rests;
    Action? _celebrated;

    /// <summary>That of the latest play scene; the one before still stands when it comes.</summary>
    public static HomeRoom? Instance => App.Current.State<Latest>().Room.OrNull();

    /// <summary>Whether it's there, or on its way.</summary>
    public bool IsShown { get; private set; }

    public void Construct(GameplayContext context, GameplayCameraController view) => (_context, _view) = (context, view);

    /// <summary>Unfolds the room with the furniture that the player has. One that stands there already only takes in what is new.</summary>
    public void Show()
    {
        Refresh();
        if (IsShown)
            return;
        IsShown = true;
        _stage.SetActive(true);
        Follow();
        if (_isCovered)
        {
            _isCovered = false;
            return;
        }
        _place.StopMotions();
        _place.LocalScale = _size * 0.01f;
        _place.ScaleTo(_size, UnfoldSeconds).Eased(Ease.OutBack);
    }

    /// <summary>Takes the room away at once: something lies over it. It'll stand there when that goes.</summary>
    public void Cover()
    {
        if (!IsShown)
            return;
        (IsShown, _isCovered) = (false, true);
        _place.StopMotions();
        _place.LocalScale = _size;
        _stage.SetActive(false);
    }

    /// <summary>Folds the room away.</summary>
    public void Leave()
    {
        if (!IsShown)
            return;
        IsShown = false;
        _place.StopMotions();
        _place.ScaleTo(0.01f, FoldSeconds).Eased(Ease.InBack).Then(() => _stage.SetActive(false));
    }

    /// <summary>Shows what the player has won since, and marks the place of what the next level brings.</summary>
    public void Refresh()
    {
        var player = GameData.Instance;
        var (room, furniture) = player.ParseRoomProgress(player.CurId - 1);
        if (room != null)
            _room.Refresh(0, room, 0, player.GetLevelUnlockFurnitureName(player.CurId), furniture, preview: false);
    }

    /// <summary>Congratulates the player on a room that has just been finished, whose pieces come in once more.</summary>
    /// <param name="shown">Called when they have.</param>
    public bool TryShowCompleted(Action shown)
    {
        if (!GameData.Instance.IsShowRoomCompleted || !IsShown || _room.Object.GetInChildren<RoomBuilder>() is not { } room)
            return false;
        GameData.Instance.IsShowRoomCompleted = false;
        _celebrated = shown;
        room.DisplayRoomFurnitures(() => TakeWaiting()?.Invoke());
        return true;
    }

    /// <summary>For who leaves the room in the middle of that: what waits for its end, to be called when the player is back.</summary>
    public Action? TakeWaiting()
    {
        var waiting = _celebrated;
        _celebrated = null;
        return waiting;
    }

    protected override void OnCreated()
    {
        App.Current.State<Latest>().Room = this;
        _size = _place.LocalScale;
        _stage.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        if (!_stage.IsActive)
            return;
        // Whichever way the level was opened.
        if (_context is { IsEntered: true })
            Leave();
        Follow();
        if (_context?.LevelArea.OrNull() is { } toy)
            Carry(toy);
        if (_context != null && _context.IsCovered != _rests)
            Rest(_context.IsCovered);
    }

    /// <summary>Lets what goes round for ever stand still, or go on. What is just arriving comes to its end.</summary>
    void Rest(bool rests)
    {
        _rests = rests;
        foreach (var animator in _stage.GetAllInChildren<Animator>(includeInactive: true))
            if (animator.Clip is null or { IsLooping: true })
                animator.Enabled = !rests;
    }

    void Follow()
    {
        if (_view?.CameraData.CMBrain.OrNull()?.Camera is not { } eye)
            return;
        (_eye.Transform.Position, _eye.Transform.Rotation) = (eye.Transform.Position, eye.Transform.Rotation);
        // The board's eye fills a part of the screen; this one shows the whole screen with that part in the same place.
        var part = eye.Viewport;
        var lens = eye.Projection * new Matrix4x4(
            part.Width, 0, 0, 0, 0, part.Height, 0, 0, 0, 0, 1, 0, part.X * 2 + part.Width - 1, part.Y * 2 + part.Height - 1, 0, 1);
        (lens.M33, lens.M43) = (_far / (_far - _near), -_near * _far / (_far - _near));
        _eye.Projection = lens;
    }

    // Toys are held at their middle; low ones need a higher podium.
    void Carry(LevelArea toy)
    {
        if (toy.CMCam.OrNull() is { } view)
            _ground.LocalScale = new(view.Transform.LocalPosition.Length() / _usualDistance);
        if (toy.FindRange() is not { } range)
            return;
        var top = Math.Max(LowestPodium, (range.Min.Y / _ground.LocalScale.Y - _place.LocalPosition.Y) / _size.Y);
        var current = _podium.LocalPosition;
        if (MathF.Abs(top - current.Y) > 0.001f)
            _podium.LocalPosition = current with { Y = float.Lerp(current.Y, top, Math.Min(1f, PodiumSpeed * App.Current.Clock.Delta)) };
    }

    sealed class Latest
    {
        public HomeRoom? Room;
    }
}
