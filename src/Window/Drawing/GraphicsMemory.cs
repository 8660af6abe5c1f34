namespace Window.Drawing;

/// <summary>
/// What lies on the graphics card. Each piece hangs on the asset it was made of and goes when that is destroyed
/// or no longer referred to by anybody.
/// </summary>
sealed class GraphicsMemory : IDisposable
{
    const int FramesBetweenSweeps = 120;

    readonly List<(WeakReference<object> Owner, IDisposable Piece)> _pieces = [];
    int _frames;

    public void Keep(object owner, IDisposable piece) => _pieces.Add((new(owner), piece));

    public void EndFrame()
    {
        if (++_frames % FramesBetweenSweeps != 0)
            return;
        for (var i = _pieces.Count - 1; i >= 0; i--)
        {
            var (owner, piece) = _pieces[i];
            if (owner.TryGetTarget(out var alive) && alive is not EngineObject { IsDestroyed: true })
                continue;
            piece.Dispose();
            _pieces[i] = _pieces[^1];
            _pieces.RemoveAt(_pieces.Count - 1);
        }
    }

    public void Dispose()
    {
        foreach (var (_, piece) in _pieces)
            piece.Dispose();
        _pieces.Clear();
    }
}
