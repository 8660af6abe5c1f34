using Raylib_cs;

namespace Window;

/// <summary>Tells the engine what the player does with mouse and keys.</summary>
sealed class Hands(Input input, Picture picture, MouseWatch? watch)
{
    // The display numbers them in another order.
    static readonly int[] s_displayButtons = [1, 3, 2];

    readonly int[] _presses = new int[s_displayButtons.Length];
    readonly List<KeyboardKey> _held = [];
    Vector2 _place = new(-1);

    /// <summary>Reads what happened since the last frame.</summary>
    public void Read()
    {
        ReadMouse();
        ReadKeys();
    }

    void ReadMouse()
    {
        var place = ToPixels(Raylib.GetMousePosition());
        if (place != _place)
            input.Move(_place = place);
        watch?.Read();
        for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
        {
            if (Raylib.IsMouseButtonPressed(button))
            {
                input.Press((int)button);
                _presses[(int)button]++;
            }
            if (Raylib.IsMouseButtonReleased(button))
                input.Release((int)button);
            if (watch != null && Raylib.IsMouseButtonUp(button))
                AddMissedClicks((int)button, watch);
        }
        if (Raylib.GetMouseWheelMove() is not 0 and var steps)
            input.TurnWheel(steps);
    }

    void AddMissedClicks(int button, MouseWatch watch)
    {
        if (watch.IsDown(s_displayButtons[button]))
            return;
        var presses = watch.Presses(s_displayButtons[button]);
        for (; _presses[button] < presses && Raylib.IsCursorOnScreen(); _presses[button]++)
        {
            input.Press(button);
            input.Release(button);
        }
        _presses[button] = presses;
    }

    void ReadKeys()
    {
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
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
                input.ReleaseKey((Key)key);
                input.PressKey((Key)key);
            }
        }
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            input.Type(char.ConvertFromUtf32(letter));
    }

    // The window counts from its upper left corner, and in larger units on fine screens.
    Vector2 ToPixels(Vector2 place)
    {
        var scale = picture.ScreenSize / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        return new(place.X * scale.X, picture.ScreenSize.Y - place.Y * scale.Y);
    }
}
