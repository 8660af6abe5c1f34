namespace Toolbox;

/// <summary>Plays a row of pictures as a film, on the picture beside it.</summary>
public sealed class ZynFrameImg : Component
{
    [Authored] internal float fps = 15f;
    [Authored] internal bool playOnAwake;
    [Authored] internal Sprite[] sprites = [];
    [Authored] internal bool playOnce;

    Image? _img;
    float _curTime;
    int _frameLength;
    int _curIndex;
    bool _isPlaying;

    Image? Img => _img ??= Get<Image>();

    /// <summary>Takes all its pictures into the film. Needed before the first <see cref="Play"/>, unless it plays by itself.</summary>
    public void SetUp() => _frameLength = sprites.Length;

    public void Play() => _isPlaying = true;
    public void Pause() => _isPlaying = false;

    public void Stop()
    {
        (_isPlaying, _curIndex) = (false, 0);
        Show();
    }

    protected override void OnFirstFrame()
    {
        if (!playOnAwake)
            return;
        SetUp();
        Play();
    }

    protected override void OnFrame()
    {
        if (!_isPlaying)
            return;
        Show();
        _curTime += App.Current.Clock.Delta;
        // Sums of frame times miss each other by a little.
        if (_curIndex >= _frameLength || _curTime + 1e-5f < 1f / fps)
            return;
        _curTime = 0f;
        if (++_curIndex < _frameLength)
            return;
        _curIndex = 0;
        _isPlaying = !playOnce;
    }

    void Show()
    {
        if (_curIndex < sprites.Length)
            Img?.Sprite = sprites[_curIndex];
    }
}
