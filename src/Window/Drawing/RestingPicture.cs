using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// What the first cameras show together while nothing moves before them: copied from the screen, and from then on one picture
/// below all that still moves, like a window over a resting board.
/// </summary>
sealed class RestingPicture(ShaderSet shaders) : IDisposable
{
    /// <summary>
    /// In frames. What moves in steps, like falling things, often looks the same in two; a longer wait would draw all that a
    /// window has brought to rest in every frame of its opening.
    /// </summary>
    const int Calm = 2;

    readonly WholeView _sheet = new();

    /// <summary>A number for what each camera showed in the last frame, together with those below it.</summary>
    readonly List<int> _looks = [];

    int _noted;
    int _look;
    bool _isEmpty;
    int _calmFrames;
    (int Cameras, int Look) _resting;
    (int Cameras, int Look) _before;
    (int Cameras, int Look) _held;
    uint _copy;
    (int Width, int Height) _size;

    /// <summary>How many of the first cameras can be drawn from a copy.</summary>
    public int Cameras => _resting.Cameras;

    /// <summary>Whether the copy shows what these cameras do.</summary>
    public bool IsFresh => Cameras > 0 && _held == _resting;

    /// <summary>Whether a copy would be of use for a while.</summary>
    public bool IsCalm => Cameras > 0 && _calmFrames >= Calm;

    public void BeginNotes() => (_look, _noted, _isEmpty, _before, _resting) = (0, 0, true, _resting, default);

    /// <summary>True when the cameras that were noted are as many as in the last frame.</summary>
    public bool EndNotes()
    {
        _calmFrames = _resting == _before ? _calmFrames + 1 : 0;
        var isWhole = _noted == _looks.Count;
        _looks.RemoveRange(_noted, _looks.Count - _noted);
        return isWhole;
    }

    /// <summary>Takes note of what a camera shows; false when that isn't as it was in the last frame.</summary>
    /// <param name="look">Another number as soon as its picture changes.</param>
    /// <param name="below">How many cameras are drawn before it.</param>
    public bool Note(DrawList list, int look, int below)
    {
        // Where things stand still among others that move, their own picture takes in what lies below.
        if (list.HasStillThings)
            _resting = default;
        // The uppermost camera shows the interface. It hardly ever rests: a copy with it would be of no use a moment later.
        else if (!_isEmpty && list.Items.Length > 0)
            _resting = (below, _look);
        _look = HashCode.Combine(_look, look);
        _isEmpty &= list.Items.Length == 0;
        if (!IsAsBefore())
            return false;
        if (list.HasSolidThings)
            _resting = (below + 1, _look);
        return true;
    }

    /// <summary>Does what takes long at the first copy. Nothing of use is on the screen yet.</summary>
    public void Prepare(DrawTarget screen)
    {
        Take(screen);
        _held = default;
    }

    /// <summary>Copies the screen, on which these cameras and no others have drawn.</summary>
    public void Take(DrawTarget screen)
    {
        if (_size != (screen.Width, screen.Height))
        {
            Rlgl.UnloadTexture(_copy);
            (_copy, _size) = (screen.MakeTexture(), (screen.Width, screen.Height));
        }
        _held = screen.TryCopyTo(_copy) ? _resting : default;
    }

    /// <summary>Puts the copy onto the open target.</summary>
    public void Show()
    {
        var shader = shaders["kept"];
        Rlgl.EnableShader(shader.Id);
        // A copy has its rows as the screen had them.
        Rlgl.SetUniformMatrix(shader.Lens, Matrix4x4.CreateScale(1, -1, 1));
        Rlgl.DisableBackfaceCulling();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(_copy);
        _sheet.Draw();
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(_copy);
        _sheet.Dispose();
    }

    bool IsAsBefore()
    {
        var place = _noted++;
        if (place < _looks.Count && _looks[place] == _look)
            return true;
        _looks.RemoveRange(place, _looks.Count - place);
        _looks.Add(_look);
        return false;
    }
}
