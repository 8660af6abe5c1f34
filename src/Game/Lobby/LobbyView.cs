using System.Globalization;

namespace Game;

/// <summary>The lobby's home screen: the way into the next level, the counters, and the rewards that fly to the play button.</summary>
public sealed class LobbyView : Component
{
    [Authored] internal LobbyPage _page = null!;
    [Authored] internal Button _settingsButton = null!;
    [Authored] internal Button _startButton = null!;
    [Authored] internal Text _startLevelLabel = null!;

    /// <summary>In place of the other one before a hard level.</summary>
    [Authored] internal Button _hardStartButton = null!;

    [Authored] internal Text _hardStartLevelLabel = null!;
    [Authored] internal SceneObject _hardStartContainer = null!;
    [Authored] internal LevelSegmentedProgressBar _levelProgressBar = null!;

    /// <summary>One for each reward that can fly at once.</summary>
    [Authored] internal List<RewardItem> _flyRewards = [];

    /// <summary>Celebrates a finished room.</summary>
    [Authored] internal SceneObject _roomFx = null!;

    [Authored] internal Text _finishedRoomLabel = null!;

    public event Action? SettingsPressed;
    public event Action? StartPressed;

    Button StartButton => _hardStartContainer.IsActive ? _hardStartButton : _startButton;

    public void Initialize()
    {
        _settingsButton.Clicked.Add(() => SettingsPressed?.Invoke());
        _startButton.Clicked.Add(() => StartPressed?.Invoke());
        _hardStartButton.Clicked.Add(() => StartPressed?.Invoke());
        foreach (var item in _flyRewards)
            item.Object.SetActive(false);
    }

    public void Cleanup()
    {
        foreach (var item in _flyRewards)
            item.Transform.StopMotions();
    }

    public void Show(bool playAppearAnimation)
    {
        _roomFx.SetActive(false);
        _page.Show(playAppearAnimation);
    }

    public void Hide() => _page.Hide();

    public void ShowProgressBar() => _levelProgressBar.Show();

    /// <param name="room">The name of the one that has been finished.</param>
    public void PlayRoomEffect(string? room)
    {
        _finishedRoomLabel.Value = $"{room} complete!";
        _roomFx.SetActive(true);
    }

    public void RefreshLevel(int currentLevelId, bool isHard)
    {
        _startButton.Object.SetActive(!isHard);
        _hardStartContainer.SetActive(isHard);
        _startLevelLabel.Value = _hardStartLevelLabel.Value = string.Create(CultureInfo.InvariantCulture, $"Level {currentLevelId}");
    }

    /// <summary>Shows rewards that fly to the play button; more than there is room for don't.</summary>
    public void PlayRewards(IReadOnlyList<RewardData>? rewards)
    {
        for (var i = 0; i < Math.Min(_flyRewards.Count, rewards?.Count ?? 0); i++)
            PlayReward(_flyRewards[i], rewards![i]);
    }

    /// <summary>The level begins; the lobby goes.</summary>
    public void Leave() => _page.Leave();

    void PlayReward(RewardItem item, RewardData data)
    {
        var flight = item.Transform;
        flight.StopMotions();
        (flight.LocalPosition, flight.LocalScale) = (Vector3.Zero, Vector3.Zero);
        item.Object.SetActive(true);
        item.Show(data);
        flight.ScaleTo(1f, 0.25f).Then(() =>
        {
            flight.ScaleTo(0f, 0.25f).Delay(0.3f);
            flight.MoveTo(StartButton.Transform.Position, 0.3f).Delay(0.25f).Then(() => item.Object.SetActive(false));
        });
    }
}
