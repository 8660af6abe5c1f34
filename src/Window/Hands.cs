using Raylib_cs;

namespace Window;

/// <summary>Tells the engine what the player does with mouse and keys.</summary>
sealed class Hands(Input input, Picture picture, MouseWatch? watch)
{
    // The display numbers them in another order.
    static readonly int[] s_displayButtons = [1, 3, 2];

    readonly bool[] _isDown = new bool[s_displayButtons.Length];
    readonly List<MouseWatch.Turn> _turns = [];
    readonly List<KeyboardKey> _held = [];
    Vector2 _place = new(-1);

    /// <summary>When the player last did something, by the window's time.</summary>
    public double LastMove { get; private set; } = Raylib.GetTime();

    /// <summary>Reads what happened since the last frame.</summary>
    public void Read()
    {
        ReadMouse();
        ReadKeys();
        if (input.HasNews)
            LastMove = Raylib.GetTime();
    }

    void ReadMouse()
    {
        watch?.Take(_turns);
        foreach (var turn in _turns)
            if (Array.IndexOf(s_displayButtons, turn.Button) is >= 0 and var button && (_isDown[button] || Raylib.IsCursorOnScreen()))
                Turn(button, turn.IsDown, turn.Place - Raylib.GetWindowPosition());
        // Some displays tell nothing, or a little later.
        for (var button = 0; button < _isDown.Length && _turns.Count == 0; button++)
            Turn(button, Raylib.IsMouseButtonDown((MouseButton)button), Raylib.GetMousePosition());
        MoveTo(Raylib.GetMousePosition());
        // The simpler question also answers to a wheel or a touchpad that goes sideways.
        if (Raylib.GetMouseWheelMoveV().Y is not 0 and var steps)
            input.TurnWheel(steps);
    }

    void Turn(int button, bool isDown, Vector2 place)
    {
        if (_isDown[button] == isDown)
            return;
        _isDown[button] = isDown;
        MoveTo(place);
        if (isDown)
            input.Press(button);
        else
            input.Release(button);
    }

    void MoveTo(Vector2 place)
    {
        if (ToPixels(place) is var pixels && pixels != _place)
            input.Move(_place = pixels);
    }

    void ReadKeys()
    {
        // Ahead of the keys, some of which wait for later frames: enter would end the text without its last letters.
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            input.Type(char.ConvertFromUtf32(letter));
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            // Twice within a frame: it was up in between.
            if (_held.Remove((KeyboardKey)pressed))
                input.ReleaseKey((Key)pressed);
            input.PressKey((Key)pressed);
            _held.Add((KeyboardKey)pressed);
        }
        for (var i = _held.Count - 1; i >= 0; i--)
        {
            var key = _held[i];
            if (Raylib.IsKeyUp(key))
            {
                input.ReleaseKey((Key)key);
                _held.RemoveAt(i);
            }
            else if (key is >= KeyboardKey.Backspace and <= KeyboardKey.Up && Raylib.IsKeyPressedRepeat(key))
            {
                // Held down, the keys that edit a text go on working.
                input.PressKey((Key)key);
            }
        }
    }

    // The window counts from its upper left corner, and in larger units on fine screens.
    Vector2 ToPixels(Vector2 place)
    {
        var scale = picture.ScreenSize / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        return new(place.X * scale.X, picture.ScreenSize.Y - place.Y * scale.Y);
    }
}
