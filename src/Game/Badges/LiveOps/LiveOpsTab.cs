using Toolbox;

namespace Game;

/// <summary>
/// Holds badges during a level, so that they leave the board to the player. It opens with its button, and by itself for a
/// moment when a badge in it has something to show.
/// </summary>
public sealed class LiveOpsTab : Component
{
    const float QUICK_OPEN_CLOSE_DURATION = 3f;

    /// <summary>Until it stands, and the player has seen it.</summary>
    const float OpeningSeconds = 0.5f;

    [Authored] internal Animator _animator = null!;
    [Authored] internal RectTransform _content = null!;
    [Authored] internal Button _button = null!;
    [Authored] internal RectTransformSizeMatcher _rectransformSizeMatcher = null!;
    [Authored] internal GridLayout _grid = null!;

    /// <summary>With more badges it has a second column: a higher one would cover what is counted above the tab.</summary>
    [Authored] internal int _mostInColumn = 3;

    /// <summary>A tap beside this and the button closes the tab.</summary>
    [Authored] internal RectTransform _rtForInputClose = null!;
    [Authored] internal RectTransform _rtForButton = null!;

    /// <summary>Around both.</summary>
    [Authored] internal CanvasGroup _group = null!;

    readonly Dictionary<BadgeData, BadgeView> _badgeViews = [];
    bool _isOpen;

    /// <summary>It shows something new, and waits for the player's tap on the button.</summary>
    bool _isForcedOpen;

    double _standsAt;
    Motion? _tween;

    public bool IsOpen => _isOpen;

    public IReadOnlyDictionary<BadgeData, BadgeView> GetBadges() => _badgeViews;
    public bool HasBadge(BadgeData badgeData) => _badgeViews.ContainsKey(badgeData);
    public bool HasBadge(string id) => Find(id) != null;

    public void AddBadge(BadgeData badgeData, BadgeView badgeView)
    {
        RemoveBadge(badgeData);
        _badgeViews[badgeData] = badgeView;
        Object.SetActive(true);
        _animator.Play(_isOpen ? "IdleOpen" : "IdleClose");
        badgeView.Transform.SetParent(_content, keepWorld: false);
        BadgeSpawner.SetPriority(_content, badgeView);
        Listen(badgeData);
        RefreshMark();
        if (badgeData.GetComponentModelByType<BadgeProgressComponentModel>() is { PlayLerpProgress: true })
            ShowProgress();
        if (badgeData.GetComponentModelByType<BadgeLockedComponentModel>() is { IsJustUnlocked: true } && !_isOpen)
        {
            OpenByItself();
            _isForcedOpen = true;
        }
        FitSize().Forget();
    }

    /// <returns>The view, which stays where it is: the caller knows where it belongs.</returns>
    public BadgeView? RemoveBadge(BadgeData? badgeData)
    {
        if (badgeData == null || !_badgeViews.Remove(badgeData, out var view))
            return null;
        StopListening(badgeData);
        RefreshMark();
        if (_badgeViews.Count > 0)
        {
            FitSize().Forget();
            return view;
        }
        _tween?.Stop();
        _isOpen = _isForcedOpen = false;
        Object.SetActive(false);
        return view;
    }

    public BadgeView? RemoveBadge(string id) => RemoveBadge(Find(id));

    protected override void OnEnabled() => _button.Clicked.Add(Toggle);
    protected override void OnDisabled() => _button.Clicked.Remove(Toggle);

    protected override void OnDestroyed()
    {
        foreach (var badge in _badgeViews.Keys)
            StopListening(badge);
    }

    protected override void OnFrame()
    {
        if (!_group.BlocksTouches && App.Current.Clock.UnscaledNow >= _standsAt && !IsPointed())
            _group.BlocksTouches = true;
        if (_isOpen && !_isForcedOpen && Input.Current.WasPressed() && !IsPointed())
            Turn(isOpen: false);
    }

    BadgeData? Find(string id)
    {
        foreach (var badge in _badgeViews.Keys)
            if (badge.Id == id)
                return badge;
        return null;
    }

    void Listen(BadgeData badge)
    {
        if (badge.GetComponentModelByType<BadgeNotificationComponentModel>() is { } notification)
            notification.Updated += OnNotificationUpdated;
        if (badge.GetComponentModelByType<BadgeProgressComponentModel>() is { } progress)
            progress.ProgressUpdated += ShowProgress;
        if (badge.GetComponentModelByType<BadgeLiveopOpenComponentModel>() is { } opening)
            opening.TriggerOpenCloseAnimation += OpenFor;
    }

    void StopListening(BadgeData badge)
    {
        if (badge.GetComponentModelByType<BadgeNotificationComponentModel>() is { } notification)
            notification.Updated -= OnNotificationUpdated;
        if (badge.GetComponentModelByType<BadgeProgressComponentModel>() is { } progress)
            progress.ProgressUpdated -= ShowProgress;
        if (badge.GetComponentModelByType<BadgeLiveopOpenComponentModel>() is { } opening)
            opening.TriggerOpenCloseAnimation -= OpenFor;
    }

    void OnNotificationUpdated(bool _) => RefreshMark();

    void RefreshMark() => _animator.SetFlag(
        "HasNotification", _badgeViews.Keys.Any(static badge => badge.GetComponentModelByType<BadgeNotificationComponentModel>() is { Show: true }));

    void ShowProgress()
    {
        if (!_isOpen)
            OpenFor(QUICK_OPEN_CLOSE_DURATION);
    }

    void OpenFor(float seconds)
    {
        if (_isForcedOpen)
            return;
        if (!_isOpen)
            OpenByItself();
        _tween?.Stop();
        _tween = Motion.After(seconds, () => Turn(isOpen: false)).Bind(this);
    }

    void Toggle() => Turn(!_isOpen);

    // It may slide under a pointer that is about to take a screw. Badges can be tapped once the player has pointed elsewhere.
    void OpenByItself()
    {
        Turn(isOpen: true);
        _group.BlocksTouches = false;
        _standsAt = App.Current.Clock.UnscaledNow + OpeningSeconds;
    }

    /// <summary>Whoever opens or closes it decides anew: nothing that was planned before still happens.</summary>
    void Turn(bool isOpen)
    {
        _tween?.Stop();
        (_isOpen, _isForcedOpen) = (isOpen, false);
        _animator.Play(isOpen ? "Open" : "Close");
    }

    bool IsPointed() => IsPointed(_rtForInputClose) || IsPointed(_rtForButton);

    bool IsPointed(RectTransform area) =>
        Object.GetInParents<Canvas>()?.Camera is { } camera && area.TryFromScreen(camera, Input.Current.Position, out var point) && area.Rect.Contains(point);

    // The layout takes the badge in at the end of the frame.
    async Task FitSize()
    {
        _grid.ConstraintCount = _badgeViews.Count > _mostInColumn ? 2 : 1;
        _rectransformSizeMatcher.ApplySize();
        await Frames.Next(Life);
        _rectransformSizeMatcher.ApplySize();
    }
}
