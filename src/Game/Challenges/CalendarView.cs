/*
 * Draws the month, the bar of rewards and the start buttons from values that its caller passes in,
 * and reports presses through events. Initialize comes first, as it stores the rewards and
 * connects the buttons. RefreshCalendar then fills the cells and restores the selection, and
 * RefreshProgress places the rewards using the month length stored there. Taking a reward runs the
 * caller's callback and, if that agrees, PlayFlyReward. SelectItem decides which button is seen.
 */
namespace Game;

/// <summary>The lobby's month of challenges: a cell for each day, the rewards for won days, and the button that fits the chosen day.</summary>
public sealed class CalendarView : Component
{
    /// <summary>So many rewards fit on the bar at first; the others follow once these are taken.</summary>
    const int FirstRewards = 3;

    const int DaysPerWeek = 7;

    /// <summary>So long a taken gift stands still. The last one may never have been seen before.</summary>
    const float SecondsToRead = 1.1f;

    [Authored] internal LobbyPage _page = null!;
    [Authored] internal Text _monthLabel = null!;

    /// <summary>Six weeks, each from its Sunday on.</summary>
    [Authored] internal List<CalendarItem> _calendarItems = [];

    [Authored] internal Image _progressFill = null!;
    [Authored] internal List<CalendarReward> _calendarRewards = [];
    [Authored] internal Button _closeButton = null!;
    [Authored] internal Button _startButton = null!;
    [Authored] internal IAPRVButton _videoButton = null!;
    [Authored] internal Button _completeButton = null!;
    [Authored] internal RewardItem _flyReward = null!;

    /// <summary>The way into the level has been seen.</summary>
    [Authored] internal BoundEvent<int, bool> _calendarTransitionFinished = new();

    [Authored] internal float _calendarTransitionDelay = 0.5f;

    IReadOnlyList<ChallengeReward> _rewards = [];
    CalendarItem? _selectedItem;
    /// <summary>
    /// The month shown last; a different one in RefreshCalendar drops the selection.
    /// </summary>
    string _month = "";
    int _currentDay;
    int _maxDay;

    public event Action? ClosePressed;
    public event Action? StartPressed;
    public event Action? VideoRewarded;

    /// <summary>
    /// Null until a cell is selected, so callers must be ready for no day at all.
    /// </summary>
    public int? SelectedDay => _selectedItem?.Day;

    public void Initialize(IReadOnlyList<ChallengeReward> rewards)
    {
        _rewards = rewards;
        _closeButton.Clicked.Add(() => ClosePressed?.Invoke());
        _startButton.Clicked.Add(() => StartPressed?.Invoke());
        _videoButton.AddListener(() => VideoRewarded?.Invoke());
        _flyReward.Object.SetActive(false);
    }

    public void Show(bool isTransition) => _page.Show(isTransition);
    public void Hide() => _page.Hide();
    public void Cleanup() => _flyReward.Transform.StopMotions();

    /// <param name="offset">The empty cells before the first day.</param>
    public void RefreshCalendar(string month, int offset, int currentDay, int maxDay, Predicate<int> isDayCompleted)
    {
        // Another month's choice could lie in the future of this one.
        if (month != _month || _selectedItem?.Day > currentDay)
            _selectedItem = null;
        (_month, _monthLabel.Value, _currentDay, _maxDay) = (month, month, currentDay, maxDay);
        // Rounds up to whole weeks: with 3 empty cells and 31 days, (3 + 31 + 6) / 7 gives 5, so
        // 35 cells stay visible and a sixth week is hidden.
        var weeks = (offset + maxDay + DaysPerWeek - 1) / DaysPerWeek;
        for (var i = 0; i < _calendarItems.Count; i++)
        {
            // With an offset of 3, cell 3 is day 1, while cells 0 to 2 get days below 1 and stay
            // empty.
            var (item, day) = (_calendarItems[i], i - offset + 1);
            item.Object.SetActive(i < weeks * DaysPerWeek);
            if (day < 1 || day > maxDay)
                item.ShowEmpty();
            else
                item.Show(day, day <= currentDay && isDayCompleted(day), day <= currentDay ? () => SelectItem(item, isDayCompleted(day)) : null);
        }
        // Selects again even when the choice is unchanged, since the day may have been won or may
        // no longer be today, and the buttons depend on both.
        if ((_selectedItem ?? _calendarItems.Find(item => item.Day == currentDay)) is { } selected)
            SelectItem(selected, isDayCompleted(selected.Day));
    }

    /// <param name="onRewardClaimed">Gives a reward for so many wins; false when it can't be taken.</param>
    public void RefreshProgress(int completedCount, Predicate<int> isRewarded, Func<ChallengeReward, int, RewardData, bool> onRewardClaimed)
    {
        var areFirstTaken = _rewards.Count > FirstRewards && _rewards.Take(FirstRewards).All(reward => isRewarded(reward.index));
        // The visible rewards run from start up to, but not including, end. With 5 rewards that is
        // 0 to 2 at first, then 3 and 4.
        var (start, end) = areFirstTaken ? (FirstRewards, _rewards.Count) : (0, Math.Min(FirstRewards, _rewards.Count));
        var startNeed = start == 0 ? 0 : _rewards[start - 1].NeedCount(_maxDay);
        // The wins between the start and the end of the bar, at least 1 so that the divisions
        // below hold without rewards. If the third reward needs 15 wins and the last 30, the span
        // is 15, and 20 wins fill 5/15, a third.
        var span = Math.Max(1, (end == 0 ? 0 : _rewards[end - 1].NeedCount(_maxDay)) - startNeed);
        _progressFill.FillAmount = Math.Max(0, completedCount - startNeed) / (float)span;
        for (var i = 0; i < _calendarRewards.Count; i++)
        {
            var marker = _calendarRewards[i];
            marker.Object.SetActive(i >= start && i < end);
            // Also guards the index below: a shown marker lies before end, which never exceeds the
            // number of rewards.
            if (!marker.Object.IsActiveSelf)
                continue;
            var (reward, need) = (_rewards[i], _rewards[i].NeedCount(_maxDay));
            // Measured from the left edge of the fill image with the same span, so the fill
            // arrives at a marker just when its wins are reached.
            marker.Transform.LocalPosition = marker.Transform.LocalPosition with { X = _progressFill.Rect.Rect.X + Math.Max(0, need - startNeed) / (float)span * _progressFill.Rect.Width };
            marker.Show(reward, need, isRewarded(reward.index), completedCount < need ? null : () =>
            {
                // The callback may refresh the bar before it returns and hide this marker, when it
                // was the last of the first group. Its position can still be read.
                if (onRewardClaimed(reward, need, reward.reward))
                    PlayFlyReward(marker.Transform.Position, reward.reward);
            });
        }
    }

    /// <summary>Makes room for a challenge.</summary>
    public void TransitionToLevel()
    {
        _page.Leave();
        Motion.After(_calendarTransitionDelay, () => _calendarTransitionFinished.Raise(1, true)).Bind(this);
    }

    void PlayFlyReward(Vector3 sourcePosition, RewardData data)
    {
        var flight = _flyReward.Transform;
        // A flight still under way would otherwise end by hiding the new gift.
        flight.StopMotions();
        (flight.Position, flight.LocalScale) = (sourcePosition, Vector3.Zero);
        _flyReward.Object.SetActive(true);
        _flyReward.Show(data);
        // Grows for 0.25 s, rests for 1.1 s, then shrinks and moves to the start button in 0.3 s:
        // 1.65 s in all.
        flight.ScaleTo(1f, 0.25f).Then(() =>
        {
            flight.ScaleTo(0.25f, 0.3f).Delay(SecondsToRead);
            flight.MoveTo(_startButton.Transform.Position, 0.3f).Delay(SecondsToRead).Then(() => _flyReward.Object.SetActive(false));
        });
    }

    void SelectItem(CalendarItem item, bool isCompleted)
    {
        // The old cell is cleared before the new one is marked, so that choosing the same cell
        // twice leaves it marked.
        _selectedItem?.SetSelected(false);
        _selectedItem = item;
        item.SetSelected(true);
        // Just one of the three buttons is shown: start for today, video for another day not yet
        // won, complete for a won day.
        _startButton.Object.SetActive(!isCompleted && item.Day == _currentDay);
        _videoButton.Object.SetActive(!isCompleted && item.Day != _currentDay);
        _completeButton.Object.SetActive(isCompleted);
    }
}
