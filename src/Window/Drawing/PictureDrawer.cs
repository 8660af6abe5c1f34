using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// Draws what the cameras see, one over the other. What rests comes from pictures: those of still things among others that move,
/// and one of all that lies below the first thing that moves.
/// </summary>
sealed class PictureDrawer : IScreen, IDisposable
{
    const double SecondsBetweenShaders = 0.25;

    readonly Picture _picture;
    readonly GraphicsMemory _memory = new();
    readonly ShaderSet _surfaceShaders = new(ShaderSet.Surfaces, "plastic");
    readonly CameraDrawer _drawer;
    readonly List<KeptPicture> _kept = [];
    readonly RestingPicture _resting;
    readonly ExpectedPictures _expected;
    DrawTarget _screen = DrawTarget.Window(1, 1);

    /// <summary>Where pictures are drawn that are kept; finer than the screen, as they lack its smooth edges.</summary>
    DrawTarget? _board;

    bool _hasBegun;
    bool _isUpToDate;
    double _preparedAt;

    public PictureDrawer(Picture picture, ExpectedPictures expected)
    {
        (_picture, _expected) = (picture, expected);
        _drawer = new(picture, _memory, _surfaceShaders);
        _resting = new(_surfaceShaders);
    }

    /// <summary>Does what takes long at its first use, and loads the pictures that are ready. Scenes may change meanwhile.</summary>
    public void Prepare(DrawTarget screen)
    {
        _screen = screen;
        _drawer.Prepare(screen);
        _resting.Prepare(screen);
        ShowResting();
        OpenBoard(screen.Width, screen.Height);
        while (TryLoadNext())
        {
        }
    }

    /// <summary>Draws every camera, those without a texture onto this target; false when it would only be the last picture again.</summary>
    /// <param name="isLate">The frame has taken long already and shouldn't take on what the next ones can do.</param>
    /// <param name="isNeeded">Draws the same again, too.</param>
    public bool DrawAll(DrawTarget screen, bool isLate = false, bool isNeeded = true)
    {
        _screen = screen;
        // One picture a frame, before it is seen: all at once would be felt.
        if (!isLate && _hasBegun && !TryLoadNext() && _resting.IsFresh && Raylib.GetTime() - _preparedAt > SecondsBetweenShaders)
        {
            _drawer.PrepareNext(screen);
            _preparedAt = Raylib.GetTime();
        }
        _hasBegun = true;
        ForgetLeftPictures();
        var cameras = _picture.Cameras;
        _isUpToDate = !FindResting(cameras) || isNeeded;
        if (_isUpToDate)
            Draw(cameras, DrawResting(cameras), cameras.Count);
        _drawer.EndFrame();
        _memory.EndFrame();
        return _isUpToDate;
    }

    public void Draw(Camera camera)
    {
        if (!_drawer.Look(camera))
            return;
        if (_drawer.List.HasStillThings && camera.IsOnScreen && KeptFor(camera) == null)
            _kept.Add(new(camera, _surfaceShaders));
        var target = _drawer.Open(camera, _screen);
        _drawer.Clear(camera);
        _drawer.DrawStillThings(camera, target);
        _drawer.DrawOthers(camera, target);
        CameraDrawer.Finish();
    }

    public void Expect(Texture texture) => _expected.Expect(texture);

    public bool MakeShader(string name) => ShaderSet.Has(ShaderSet.Surfaces, name) && _surfaceShaders[name].Id != 0;

    public byte[] Read(Texture? target, Rect area)
    {
        if (target.Exists())
            return DrawTarget.Of(target, _memory).Read(area);
        // What is shown already may have left the place where the next picture is drawn.
        if (!_isUpToDate)
            DrawAll(_screen, isLate: true);
        return _screen.Read(area);
    }

    public void Dispose()
    {
        foreach (var kept in _kept)
            kept.Dispose();
        _board?.Dispose();
        _resting.Dispose();
        _drawer.Dispose();
        _surfaceShaders.Dispose();
        _memory.Dispose();
    }

    bool TryLoadNext()
    {
        if (_expected.Take() is not { } next)
            return false;
        DrawnTexture.Of(next, _memory, out _);
        return true;
    }

    /// <summary>Looks which of the first cameras show what they did in the last frame; true when all do.</summary>
    bool FindResting(IReadOnlyList<Camera> cameras)
    {
        _resting.BeginNotes();
        var i = 0;
        while (i < cameras.Count && cameras[i].IsOnScreen && (!_drawer.Look(cameras[i]) || _resting.Note(_drawer.List, _drawer.Fingerprint(cameras[i]), i)))
            i++;
        return _resting.EndNotes() && i == cameras.Count && (_resting.IsFresh || _resting.Cameras == 0);
    }

    /// <summary>Draws the first cameras from their copy, as far as nothing moves before them, and tells how many they are.</summary>
    int DrawResting(IReadOnlyList<Camera> cameras)
    {
        if (_resting.IsFresh)
        {
            ShowResting();
            return _resting.Cameras;
        }
        if (!_resting.IsCalm)
            return 0;
        Draw(cameras, 0, _resting.Cameras);
        _resting.Take(_screen);
        return _resting.Cameras;
    }

    void ShowResting()
    {
        CameraDrawer.BeginSolid();
        Rlgl.DisableDepthTest();
        _screen.Open(_screen.Area);
        _resting.Show();
        CameraDrawer.Finish();
    }

    void Draw(IReadOnlyList<Camera> cameras, int first, int end)
    {
        for (var i = first; i < end; i++)
            if (KeptFor(cameras[i]) is { } kept)
            {
                Draw(kept, cameras, first, i);
                first = i + 1;
            }
        for (; first < end; first++)
            Draw(cameras[first]);
    }

    KeptPicture? KeptFor(Camera camera)
    {
        foreach (var kept in _kept)
            if (kept.Eye == camera)
                return kept;
        return null;
    }

    void ForgetLeftPictures()
    {
        for (var i = _kept.Count - 1; i >= 0; i--)
        {
            if (_kept[i].Eye.IsOnScreen)
                continue;
            _kept[i].Dispose();
            _kept.RemoveAt(i);
        }
    }

    /// <summary>Draws these cameras, from the kept picture as far as nothing has moved.</summary>
    void Draw(KeptPicture kept, IReadOnlyList<Camera> cameras, int first, int last)
    {
        if (!IsCalm(kept, cameras, first, last))
        {
            for (var i = first; i <= last; i++)
                Draw(cameras[i]);
            return;
        }
        if (!kept.IsFresh)
            Keep(kept, cameras, first, last);
        Show(kept, isLowest: first == 0);
        _drawer.DrawOthers(kept.Eye, _drawer.Open(kept.Eye, _screen));
        CameraDrawer.Finish();
    }

    /// <summary>Looks through these cameras, and at last through that of the kept picture.</summary>
    bool IsCalm(KeptPicture kept, IReadOnlyList<Camera> cameras, int first, int last)
    {
        for (var i = first; i <= last; i++)
        {
            if (!cameras[i].IsOnScreen || !_drawer.Look(cameras[i]))
                return false;
            kept.Note(_drawer.Fingerprint(cameras[i], onlyStill: i == last));
        }
        kept.EndNotes(_drawer.List.HasStillThings);
        return kept.IsCalm;
    }

    void Keep(KeptPicture kept, IReadOnlyList<Camera> cameras, int first, int last)
    {
        var screen = _screen;
        _screen = OpenBoard(screen.Width, screen.Height);
        for (var i = first; i < last; i++)
            Draw(cameras[i]);
        _drawer.Look(kept.Eye);
        _drawer.Open(kept.Eye, _screen);
        _drawer.Clear(kept.Eye);
        _drawer.DrawStillThings(kept.Eye, _screen);
        CameraDrawer.BeginSolid();
        kept.Show(_screen, CameraDrawer.Fit(Matrix4x4.Identity, kept.Renew(screen.Width, screen.Height)));
        CameraDrawer.Finish();
        _screen = screen;
    }

    DrawTarget OpenBoard(int width, int height)
    {
        if ((_board?.Width, _board?.Height) != (width, height))
        {
            _board?.Dispose();
            _board = new(width, height, null);
        }
        _board!.Clear();
        return _board;
    }

    void Show(KeptPicture kept, bool isLowest)
    {
        CameraDrawer.BeginSolid();
        _screen.Open(_screen.Area);
        _drawer.ClearDepths();
        if (!isLowest)
        {
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        }
        kept.Show(CameraDrawer.Fit(Matrix4x4.Identity, _screen));
    }
}
