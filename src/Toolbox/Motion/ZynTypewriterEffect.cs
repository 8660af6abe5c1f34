namespace Toolbox;

/// <summary>Writes the text of the label beside it letter by letter.</summary>
public sealed class ZynTypewriterEffect : Component
{
    /// <summary>Raised at the end, like <see cref="OnEffectEnd"/>.</summary>
    [Authored] internal BoundEvent customEvt = new();
    [Authored] internal int charsPerSecond;

    Text _text = null!;
    string _words = "";
    float _timer;
    int _lastCharCount;
    bool _isActive;

    public Action? OnEffectStart { get; set; }
    public Action? OnEffectEnd { get; set; }

    /// <summary>Comes with each letter that another one follows in its line.</summary>
    public Action? OnUpDate { get; set; }

    public BoundEvent CustomEvt => customEvt;

    /// <summary>Takes the text that the label has now.</summary>
    public void ReloadText()
    {
        _text = Get<Text>()!;
        _words = _text.Value;
    }

    /// <summary>Writes the text that the label has now, from where it has got to.</summary>
    public void OnStart()
    {
        ReloadText();
        _isActive = true;
    }

    /// <summary>Shows the whole text at once.</summary>
    public void OnFinish()
    {
        (_isActive, _timer, _lastCharCount) = (false, 0f, 0);
        _text.Value = _words;
        // Whoever fails there doesn't keep the end from the others.
        App.Current.Journal.Guard(customEvt.Raise);
        OnEffectEnd?.Invoke();
    }

    protected override void OnFirstFrame()
    {
        OnEffectStart?.Invoke();
        OnStart();
        _text.Value = "";
        charsPerSecond = Math.Max(1, charsPerSecond);
    }

    protected override void OnFrame()
    {
        if (!_isActive)
            return;
        _timer += App.Current.Clock.Delta;
        var count = (int)(_timer * charsPerSecond);
        if (count <= _lastCharCount)
            return;
        _lastCharCount = count;
        if (count > _words.Length || count == _words.Length && OnUpDate != null)
        {
            OnFinish();
            return;
        }
        _text.Value = Written(count);
        if (OnUpDate != null && _words[count] is not ('\n' or '\r'))
            OnUpDate();
    }

    // A tag that isn't complete yet would be read as text.
    string Written(int count)
    {
        var tag = _words.LastIndexOf('<', count - 1);
        return _words[..(tag >= 0 && _words.IndexOf('>', tag) >= count ? tag : count)];
    }
}
