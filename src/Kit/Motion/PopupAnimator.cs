namespace Kit;

/// <summary>Lets a panel spring open and shut, also while the game stands still.</summary>
public sealed class PopupAnimator : Component
{
    [Authored] internal float _duration = 0.3f;

    /// <summary>Shut, as a share of the size that the panel has by itself.</summary>
    [Authored] internal float _startScale = 0.5f;

    [Authored] internal float _endScale = 1f;

    Vector3 _originalScale = Vector3.One;
    Motion? _animation;

    /// <summary>What was under way is given up, and its callback never called.</summary>
    public void PlayShow(Action? onComplete = null)
    {
        Object.SetActive(true);
        Play(_startScale, _endScale, Ease.OutBack, () => onComplete?.Invoke());
    }

    public void PlayHide(Action? onComplete = null) => Play(_endScale, _startScale, Ease.InBack, () =>
    {
        Object.SetActive(false);
        onComplete?.Invoke();
    });

    public void ShowImmediate()
    {
        Object.SetActive(true);
        Show(_endScale);
    }

    public void HideImmediate()
    {
        Show(_startScale);
        Object.SetActive(false);
    }

    protected override void OnCreated() => _originalScale = Transform.LocalScale;

    void Play(float from, float to, Ease ease, Action onComplete)
    {
        _animation?.Stop();
        Show(from);
        _animation = Motion.Value(from, to, _duration, Show).Eased(ease).Unscaled().Bind(this).Then(onComplete);
        // Without a duration nobody sees it begin.
        if (_duration <= 0f)
            _animation.Finish();
    }

    void Show(float scale) => Transform.LocalScale = _originalScale * scale;
}
