namespace Runtime;

/// <summary>
/// Plays a state of the object's animator and tells when it has played to its end. A state that is missing counts as
/// played, so that nobody waits for ever.
/// </summary>
public sealed class AniWrapper : Component
{
    Animator? _animator;
    Action? _onComplete;
    string _state = "";
    float _speed = 1f;

    public string GetCurAniName() => _state;

    /// <param name="forceComplete">Calls back for the state before, if it is still playing; else that callback is dropped.</param>
    public void Play(string aniName, Action? onComplete = null, float normalizedTime = 0f, float? speed = null, bool forceComplete = false)
    {
        if (forceComplete)
            CompleteEarly();
        if (speed is { } value && _animator != null)
            _animator.Speed = value;
        Follow(aniName, onComplete);
        _animator?.Play(aniName, normalizedTime);
    }

    /// <summary>Fades over to a state. The callback for the state before comes first; the same state plays on.</summary>
    public void CrossFade(string aniName, float share, Action? onComplete = null)
    {
        CompleteEarly();
        var isNew = aniName != _state;
        Follow(aniName, onComplete);
        if (isNew)
            _animator?.CrossFade(aniName, share);
    }

    /// <summary>Fades over to a state from a moment of it, also when it is the same one.</summary>
    public void CrossFade(string aniName, float share, float normalizedTime, Action? onComplete = null, bool forceComplete = false)
    {
        if (forceComplete)
            CompleteEarly();
        Follow(aniName, onComplete);
        _animator?.CrossFade(aniName, share, normalizedTime);
    }

    public void StopPlayAni()
    {
        if (_animator is not { Speed: not 0f })
            return;
        _speed = _animator.Speed;
        _animator.Speed = 0f;
    }

    public void ContinuePlayAni()
    {
        if (_animator != null)
            _animator.Speed = _speed;
    }

    protected override void OnCreated() => _animator = Get<Animator>();

    // The animator has taken its step by now.
    protected override void OnLateFrame()
    {
        if (_onComplete != null && HasEnded())
            Complete();
    }

    void Follow(string state, Action? onComplete) => (_state, _onComplete) = (state, onComplete);

    // A state that was left, by a way at its end or because its object was switched off, won't come to its end any more.
    bool HasEnded()
    {
        for (var i = 0; i < _animator?.Layers.Count; i++)
            if (_animator.Layers[i].State == _state)
                return _animator.Layers[i].NormalizedTime >= 1f;
        return true;
    }

    void CompleteEarly()
    {
        if (_animator is { NormalizedTime: < 1f })
            Complete();
    }

    // Forgotten first: the callback may play the next state.
    void Complete()
    {
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
