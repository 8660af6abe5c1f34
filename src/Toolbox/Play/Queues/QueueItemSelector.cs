using Runtime;

namespace Toolbox;

/// <summary>
/// Shows one of several things while the others wait in a row. At each step the first of the row flies to the show, the
/// others move up, and the one that was shown goes to the end of the row.
/// </summary>
public sealed class QueueItemSelector : Component
{
    [Authored] internal Transform? _showPoint;
    [Authored] internal Transform? _seatsPoint;

    /// <summary>From each seat to the next.</summary>
    [Authored] internal Vector3 _spacePos;
    [Authored] internal Vector3 _spaceAngles;

    /// <summary>How far the flight to the show swings out at half the way.</summary>
    [Authored] internal Vector3 _showMidOffset;
    [Authored] internal float _showMoveDuration = 0.3f;
    [Authored] internal float _switchMoveDuration = 0.3f;

    /// <summary>How much later than the one before each thing moves up.</summary>
    [Authored] internal float _switchMoveDelay = 0.1f;

    /// <summary>How a thing swings aside while it moves up: how far, and how much of it at each moment.</summary>
    [Authored] internal Vector3 _queueSwitchOffset;
    [Authored] internal Curve _queueSwitchCurve = new(new(0, 0), new(1, 0));

    readonly List<Seat> _seats = [];
    readonly List<QueueItem> _queue = [];
    readonly PendingCall _completed = new();
    QueueItem? _last;
    Transform? _show;

    /// <summary>What is shown.</summary>
    public QueueItem? Item { get => field.OrNull(); private set; }

    /// <summary>Told as soon as another one is on its way to the show.</summary>
    public Action<QueueItem>? OnItemChanged { get; set; }

    /// <summary>Begins anew, with copies of the bundle's templates of these names in the row. Names that it doesn't have are passed over.</summary>
    public void CreateItems(string forder, string[] items)
    {
        Clear();
        CreateShow();
        foreach (var name in items)
        {
            if (AssetBundleManager.Create(forder, name) is not { } copy)
                continue;
            copy.Name = name;
            var item = copy.GetOrAdd<QueueItem>();
            _queue.Add(item);
            CreateSeat(_seats.Count);
            MoveItemToSeat(item, _seats.Count - 1, isTweening: false);
        }
    }

    /// <summary>Makes the place where things are shown.</summary>
    public void CreateShow() => _show = _showPoint!.Object.AddChild("ani").Transform;

    /// <summary>Makes the next seat of the row.</summary>
    public void CreateSeat(int index)
    {
        var seat = _seatsPoint!.Object.AddChild($"seat_{index}");
        (seat.Transform.LocalPosition, seat.Transform.LocalAngles) = (_spacePos * index, _spaceAngles * index);
        _seats.Add(new(seat.AddChild("ani").Transform));
    }

    /// <summary>Lets the first of the row take the place of what is shown.</summary>
    /// <param name="onShow">Called when it has arrived.</param>
    /// <param name="onComplete">Called when the row has come to rest, too, or the next step begins.</param>
    public void MoveTopToShow(bool isTweening, Action? onShow = null, Action? onComplete = null)
    {
        _completed.Expect(onComplete);
        if (_queue.Count == 0)
        {
            onShow?.Invoke();
            _completed.Come();
            return;
        }
        _last = Item;
        Item = _queue[0];
        _queue.RemoveAt(0);
        if (_last != null)
        {
            _last.Transform.SetParent(Transform);
            _last.Object.SetActive(false);
            _queue.Add(_last);
        }
        MoveItemToShow(Item, isTweening, () =>
        {
            onShow?.Invoke();
            MoveUp(isTweening);
        });
        OnItemChanged?.Invoke(Item);
    }

    public void MoveItemToShow(QueueItem item, bool isTweening, Action? onComplete = null)
    {
        item.Object.StopMotions();
        item.SeatIndex = -1;
        item.Transform.SetParent(_show);
        item.Object.SetActive(true);
        if (!isTweening)
        {
            item.OnMoveToShow(false, 0f);
            Settle(item.Transform);
            onComplete?.Invoke();
            return;
        }
        item.OnMoveToShow(true, _showMoveDuration);
        item.Transform.RotateLocalTo(Vector3.Zero, _showMoveDuration / 2f);
        item.Transform.ScaleTo(1f, _showMoveDuration / 2f);
        var middle = _show!.Point(item.Transform.LocalPosition / 2f + _showMidOffset);
        item.Transform.MoveThrough(_showMoveDuration, middle, _show.Position).Eased(Ease.Linear).Finally(() =>
        {
            // Also when the next step cuts it short: the row still has to move up.
            if (item.Exists())
                onComplete?.Invoke();
        });
    }

    /// <summary>Does nothing, and calls nobody, when there is no such seat.</summary>
    /// <param name="tweenDelay">In real seconds.</param>
    public void MoveItemToSeat(QueueItem item, int index, bool isTweening, float tweenDelay = 0f, Action? onComplete = null)
    {
        if (index < 0 || index >= _seats.Count)
            return;
        var seat = _seats[index];
        seat.Swing?.Stop();
        seat.Point.LocalPosition = Vector3.Zero;
        item.Waiting?.Stop();
        item.SeatIndex = index;
        item.Transform.SetParent(seat.Point);
        if (isTweening)
        {
            item.Waiting = Motion.After(tweenDelay, () => SlideToSeat(item, seat, onComplete)).Unscaled().Bind(item);
            return;
        }
        item.Object.StopMotions();
        item.OnMoveToSeat(false, 0f);
        Settle(item.Transform);
        onComplete?.Invoke();
    }

    void Clear()
    {
        (Item, _last) = (null, null);
        _completed.Come();
        _show.OrNull()?.Object.Destroy();
        foreach (var item in _queue)
            item.Object.Destroy();
        foreach (var seat in _seats)
            seat.Point.Parent.OrNull()?.Object.Destroy();
        _seats.Clear();
        _queue.Clear();
    }

    void SlideToSeat(QueueItem item, Seat seat, Action? onComplete)
    {
        seat.Swing = Motion.Value(0f, 1f, _switchMoveDuration, share => seat.Point.LocalPosition = _queueSwitchOffset * _queueSwitchCurve.At(share))
            .Eased(Ease.Linear).Bind(seat.Point);
        item.Object.StopMotions();
        item.OnMoveToSeat(true, _switchMoveDuration);
        item.Transform.ScaleTo(1f, _switchMoveDuration);
        item.Transform.RotateLocalTo(Vector3.Zero, _switchMoveDuration);
        item.Transform.MoveLocalTo(Vector3.Zero, _switchMoveDuration).Then(() => onComplete?.Invoke());
    }

    // Those that were shown before are still hidden.
    void MoveUp(bool isTweening)
    {
        for (var i = 0; i < _queue.Count; i++)
        {
            var (item, delay, onComplete) = (_queue[i], i * _switchMoveDelay, _queue[i] == _last ? _completed.Come : (Action?)null);
            if (item.Object.IsActiveSelf)
            {
                MoveItemToSeat(item, i, isTweening, delay, onComplete);
                continue;
            }
            item.Waiting?.Stop();
            item.Waiting = Motion.After(delay, () => Return(item, onComplete)).Unscaled().Bind(item);
        }
        if (_last == null)
            _completed.Come();
    }

    // It grows out of nothing in its seat.
    void Return(QueueItem item, Action? onComplete)
    {
        var index = _queue.IndexOf(item);
        item.Transform.SetParent(_seats[index].Point);
        Settle(item.Transform);
        item.Transform.LocalScale = Vector3.Zero;
        item.Object.SetActive(true);
        MoveItemToSeat(item, index, isTweening: true, onComplete: onComplete);
    }

    static void Settle(Transform item) =>
        (item.LocalPosition, item.LocalRotation, item.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    sealed class Seat(Transform point)
    {
        public Transform Point => point;
        public Motion? Swing { get; set; }
    }
}
