namespace Toolbox;

/// <summary>The fingers on the screen that began beside the interface.</summary>
sealed class FreeFingers
{
    readonly HashSet<int> _blocked = [];
    readonly List<Touch> _fingers = [];

    public int Count => _fingers.Count;

    /// <summary>How far the middle of all fingers has moved in this frame, in pixels.</summary>
    public Vector2 Move { get; private set; }

    public Vector2 Center { get; private set; }

    /// <summary>How far apart they were before, against now.</summary>
    public float PinchRatio { get; private set; } = 1f;

    public void Read()
    {
        _fingers.Clear();
        var touches = Input.Current.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Phase == TouchPhase.Began && TouchDispatcher.Current.IsInterfaceAt(touches[i].Position))
                _blocked.Add(touches[i].Id);
            if (!touches[i].IsDown)
                _blocked.Remove(touches[i].Id);
            else if (!_blocked.Contains(touches[i].Id))
                _fingers.Add(touches[i]);
        }
        (Center, Move, PinchRatio) = (Vector2.Zero, Vector2.Zero, 1f);
        if (_fingers.Count > 0)
            Measure();
    }

    void Measure()
    {
        foreach (var finger in _fingers)
            (Center, Move) = (Center + finger.Position / _fingers.Count, Move + finger.Delta / _fingers.Count);
        var (now, before) = (0f, 0f);
        foreach (var finger in _fingers)
        {
            now += Vector2.Distance(finger.Position, Center);
            before += Vector2.Distance(finger.Position - finger.Delta, Center - Move);
        }
        if (now > 0f && before > 0f)
            PinchRatio = before / now;
    }
}
