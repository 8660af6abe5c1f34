namespace Engine;

/// <summary>
/// What the player does in this frame. The window, or a test, reports events at any time; each frame takes as many as
/// don't contradict each other, so that a quick press and release is seen as both.
/// </summary>
public sealed class Input
{
    const int ButtonCount = 3;

    readonly Queue<Happening> _coming = new();
    readonly Switch[] _buttons = new Switch[ButtonCount];
    readonly Dictionary<Key, Switch> _keys = [];
    readonly List<Key> _changedKeys = [];
    readonly List<Touch> _fingers = [];
    readonly List<Touch> _touches = [];
    readonly WheelPinch _wheelPinch = new();
    Vector2 _mirror;

    public Input() => App.Current.Loop.Add(Phase.Begin, TakeFrame);

    public static Input Current => App.Current.State<Input>();

    /// <summary>The mouse, or the first finger, in pixels from the lower left corner of the screen.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Whether the system draws its arrow where the mouse is. Off for a game that draws its own.</summary>
    public bool ShowsCursor { get; set; } = true;

    /// <summary>How far that moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>Steps of the wheel in this frame, upwards above 0.</summary>
    public float WheelSteps { get; private set; }

    /// <summary>The letters typed in this frame.</summary>
    public string Typed { get; private set; } = "";

    /// <summary>All fingers on the screen, those just lifted too. The mouse is one while its button is held.</summary>
    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>Whether something has happened that no frame has taken yet.</summary>
    internal bool HasNews => _coming.Count > 0;

    public bool IsDown(int button = 0) => _buttons[button].IsDown;
    public bool WasPressed(int button = 0) => _buttons[button] is { IsDown: true, HasChanged: true };
    public bool WasReleased(int button = 0) => _buttons[button] is { IsDown: false, HasChanged: true };

    public bool IsDown(Key key) => _keys.GetValueOrDefault(key).IsDown;
    public bool WasPressed(Key key) => _keys.GetValueOrDefault(key) is { IsDown: true, HasChanged: true };
    public bool WasReleased(Key key) => _keys.GetValueOrDefault(key) is { IsDown: false, HasChanged: true };

    public void Move(Vector2 position) => _coming.Enqueue(new(Kind.Move, Position: position));
    public void Press(int button = 0) => _coming.Enqueue(new(Kind.Press, button));
    public void Release(int button = 0) => _coming.Enqueue(new(Kind.Release, button));
    public void TurnWheel(float steps) => _coming.Enqueue(new(Kind.Wheel, Position: new(0, steps)));

    /// <summary>Once when it goes down, and again each time a held key repeats itself.</summary>
    public void PressKey(Key key) => _coming.Enqueue(new(Kind.KeyDown, (int)key));
    public void ReleaseKey(Key key) => _coming.Enqueue(new(Kind.KeyUp, (int)key));
    public void Type(string text) => _coming.Enqueue(new(Kind.Type, Text: text));

    /// <summary>A finger, numbered from 1, touches the screen.</summary>
    public void PutFinger(int id, Vector2 position) => _coming.Enqueue(new(Kind.FingerDown, id, position));
    public void MoveFinger(int id, Vector2 position) => _coming.Enqueue(new(Kind.FingerMove, id, position));
    public void LiftFinger(int id) => _coming.Enqueue(new(Kind.FingerUp, id));

    void TakeFrame()
    {
        var before = Position;
        ForgetChanges();
        while (_coming.TryPeek(out var next) && TryTake(next))
            _coming.Dequeue();
        if (_fingers.Count > 0)
            Position = _fingers[0].Position;
        Delta = Position - before;
        CollectTouches(before);
    }

    void ForgetChanges()
    {
        for (var i = 0; i < ButtonCount; i++)
            _buttons[i].HasChanged = false;
        foreach (var key in _changedKeys)
            _keys[key] = _keys[key] with { HasChanged = false };
        _changedKeys.Clear();
        for (var i = _fingers.Count - 1; i >= 0; i--)
            if (_fingers[i].IsDown)
                _fingers[i] = _fingers[i] with { Delta = Vector2.Zero, Phase = TouchPhase.Stationary };
            else
                _fingers.RemoveAt(i);
        WheelSteps = 0;
        if (Typed.Length > 0)
            Typed = "";
    }

    // False for what has to wait for the next frame.
    bool TryTake(in Happening next)
    {
        switch (next.Kind)
        {
            case Kind.Move:
                // A press belongs to the place where it happened.
                if (_buttons[0].HasChanged)
                    return false;
                Position = next.Position;
                return true;
            case Kind.Press or Kind.Release:
                return TryTurn(ref _buttons[next.Id], next.Kind == Kind.Press);
            case Kind.Wheel:
                WheelSteps += next.Position.Y;
                return true;
            case Kind.KeyDown or Kind.KeyUp:
                // Who lets go of Ctrl a moment after pressing C means both.
                if (next.Kind == Kind.KeyUp && _changedKeys.Exists(changed => _keys[changed].IsDown))
                    return false;
                var key = _keys.GetValueOrDefault((Key)next.Id);
                if (key.IsDown && next.Kind == Kind.KeyDown)
                    key.HasChanged = true;
                else if (!TryTurn(ref key, next.Kind == Kind.KeyDown))
                    return false;
                _keys[(Key)next.Id] = key;
                _changedKeys.Add((Key)next.Id);
                return true;
            case Kind.Type:
                Typed += next.Text;
                return true;
            default:
                return TryTakeFinger(next);
        }
    }

    static bool TryTurn(ref Switch state, bool isDown)
    {
        if (state.IsDown == isDown)
            return true;
        if (state.HasChanged)
            return false;
        state = new() { IsDown = isDown, HasChanged = true };
        return true;
    }

    bool TryTakeFinger(in Happening next)
    {
        var id = next.Id;
        var index = _fingers.FindIndex(finger => finger.Id == id);
        if (next.Kind == Kind.FingerDown)
        {
            // The first finger presses the button, and may have to wait until that has been seen to be up.
            if (index >= 0 || !_fingers.Exists(static finger => finger.IsDown) && !TryTurn(ref _buttons[0], true))
                return false;
            _fingers.Add(new(id, next.Position, Vector2.Zero, TouchPhase.Began));
            return true;
        }
        if (index < 0)
            return true;
        var finger = _fingers[index];
        if (finger.Phase == TouchPhase.Began)
            return false;
        if (next.Kind == Kind.FingerUp && index == 0 && !TryTurn(ref _buttons[0], false))
            return false;
        _fingers[index] = next.Kind == Kind.FingerMove
            ? finger with { Position = next.Position, Delta = finger.Delta + next.Position - finger.Position, Phase = TouchPhase.Moved }
            : finger with { Phase = TouchPhase.Ended };
        return true;
    }

    void CollectTouches(Vector2 before)
    {
        _touches.Clear();
        _touches.AddRange(_fingers);
        if (_fingers.Count > 0)
            return;
        var button = _buttons[0];
        if (button.IsDown || button.HasChanged)
            AddMouse(button, before);
        else
            _wheelPinch.Add(_touches, Position, WheelSteps, App.Current.State<Picture>().ScreenSize.Y);
    }

    void AddMouse(Switch button, Vector2 before)
    {
        var phase = button.HasChanged ? button.IsDown ? TouchPhase.Began : TouchPhase.Ended
            : Position != before ? TouchPhase.Moved : TouchPhase.Stationary;
        _touches.Add(new(Touch.Mouse, Position, phase == TouchPhase.Began ? Vector2.Zero : Position - before, phase));
        if (!IsDown(Key.A))
            return;
        // The other finger of the pinch lies opposite, seen from the middle of the screen.
        var mirror = App.Current.State<Picture>().ScreenSize - Position;
        _touches.Add(new(Touch.Mirror, mirror, phase == TouchPhase.Began ? Vector2.Zero : mirror - _mirror, phase));
        _mirror = mirror;
    }

    enum Kind { Move, Press, Release, Wheel, KeyDown, KeyUp, Type, FingerDown, FingerMove, FingerUp }

    readonly record struct Happening(Kind Kind, int Id = 0, Vector2 Position = default, string Text = "");

    record struct Switch(bool IsDown, bool HasChanged);
}
