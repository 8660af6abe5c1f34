namespace Kit;

/// <summary>
/// The milestones of a season below each other, and the bar that climbs along them. Only the rows in sight exist, however
/// long the season is.
/// </summary>
public sealed class PassPillarView : Component
{
    /// <summary>Where a row's marker stands in it, from the top.</summary>
    public const float MarkerHeight = 0.5f;

    [Authored] internal RecyclingGrid _rows = null!;
    [Authored] internal float _barFillHeightDuration = 1f;

    PassWindowView _window = null!;
    PassMilestonesModel _milestones = null!;
    Motion? _climb;

    /// <summary>The bar's end, in rows.</summary>
    float _height;

    /// <summary>So many rows look reached; while the bar climbs, the player may have reached more.</summary>
    int _shownUnlocked;

    /// <summary>The keys up to which rewards look as if they were reached.</summary>
    int _shownPoints;

    public void Init(PassMilestonesModel milestones, int points, PassWindowView window)
    {
        (_milestones, _window) = (milestones, window);
        _climb?.Stop();
        (_height, _shownUnlocked, _shownPoints) = (GetHeightForPoints(points), milestones.GetUnlockedCount(points), points);
        _rows.Show(milestones.MilestonesCount, Fill);
    }

    /// <summary>How high the bar is, in rows. Each milestone has one, whatever its keys.</summary>
    public float GetHeightForPoints(int points)
    {
        var unlocked = _milestones.GetUnlockedCount(points);
        // Behind the last milestone the bar leads on to the bonus.
        if (unlocked == _milestones.MilestonesCount)
            return unlocked;
        var share = _milestones.GetLeftValuePoints(points) / (float)Math.Max(1, _milestones.GetRightValuePoints(points));
        return unlocked == 0 ? share * MarkerHeight : unlocked - 1 + MarkerHeight + share;
    }

    /// <summary>Brings the next reward into sight, below the one before it. The last two come together with the bonus behind them.</summary>
    public void ShowReward(int points)
    {
        var (reward, last) = (_milestones.GetFirstAvailableToClaimRewardIndex(points), _milestones.MilestonesCount - 1);
        _rows.JumpTo(reward < last - 1 ? Math.Max(0, reward - 1) : last);
    }

    /// <summary>Lets the rows in sight pop up.</summary>
    public void Appear()
    {
        var delay = 0f;
        for (var i = 0; i < _milestones.MilestonesCount; i++)
            if (RowOf(i) is { } row)
                row.Appear(delay += 0.08f);
    }

    /// <summary>Lets the bar climb, and opens the rewards that it comes to.</summary>
    public Motion Climb(int points)
    {
        _climb?.Stop();
        _climb = Motion.Value(_height, GetHeightForPoints(points), _barFillHeightDuration, ShowHeight).Eased(Ease.OutCubic).Unscaled().Bind(this);
        return _climb.Then(() =>
        {
            _shownPoints = points;
            Refresh();
        });
    }

    /// <summary>A tier was bought, or something was claimed elsewhere.</summary>
    public void Refresh()
    {
        for (var i = 0; i < _milestones.MilestonesCount; i++)
            RowOf(i)?.UpdateView(_shownPoints);
    }

    PassRowView? RowOf(int index) => _rows.CellOf(index)?.Get<PassRowView>();

    void Fill(SceneObject cell, int index)
    {
        var row = cell.Get<PassRowView>()!;
        row.Init(_milestones.Milestones[index], index + 1, _shownPoints, _window);
        row.Marker.UpdateMarker(_height - index);
    }

    void ShowHeight(float height)
    {
        for (var i = Math.Max(0, (int)_height); i <= (int)height; i++)
            RowOf(i)?.Marker.UpdateMarker(height - i);
        _height = height;
        while (_shownUnlocked < _milestones.MilestonesCount && height >= _shownUnlocked + MarkerHeight)
        {
            _shownPoints = _milestones.Milestones[_shownUnlocked].BarRequired;
            RowOf(_shownUnlocked++)?.UpdateView(_shownPoints);
        }
    }
}
