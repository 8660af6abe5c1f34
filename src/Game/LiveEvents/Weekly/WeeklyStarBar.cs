using Kit;
using Toolbox;

namespace Game;

/// <summary>The stars of the week, and the chests on their way: each stands where its stars fill the bar to.</summary>
public sealed class WeeklyStarBar : Component
{
    /// <summary>Shares of the bar in a second.</summary>
    const float FillSpeed = 0.8f;

    [Authored] internal ProgressBarWithText _bar = null!;
    [Authored] internal MilestoneChestView[] _chests = [];

    /// <summary>Hidden; each stream of stars is a copy of it.</summary>
    [Authored] internal UICurrencyCollect _flight = null!;

    IReadOnlyList<WeeklyChest> _milestones = [];
    int _allStars;

    public void Load(IReadOnlyList<WeeklyChest> chests, int allStars)
    {
        (_milestones, _allStars) = (chests, Math.Max(1, allStars));
        foreach (var (view, chest) in _chests.Zip(chests))
        {
            var place = (RectTransform)view.Transform;
            place.AnchorMin = place.AnchorMax = new(Math.Min(1f, (float)chest.Stars / _allStars), 0.5f);
            place.AnchoredPosition = Vector2.Zero;
        }
    }

    public void Show(int stars)
    {
        _bar.SetProgress(stars, stars, _allStars, speed: 0f);
        ShowChests(stars);
    }

    public async Task Fill(int from, int to)
    {
        await _bar.SetProgress(from, to, _allStars, FillSpeed);
        ShowChests(to);
    }

    /// <summary>Stars fly from a place, each to the chest that it counts for.</summary>
    /// <param name="first">The number of stars before them.</param>
    /// <param name="last">The number with them.</param>
    public Task Fly(Vector3 from, int first, int last) => Task.WhenAll(_chests.Select((chest, i) =>
    {
        var begin = i == 0 ? 0 : _milestones[i - 1].Stars;
        var end = i == _chests.Length - 1 ? int.MaxValue : _milestones[i].Stars;
        return Fly(from, chest._closedRoot!, Math.Min(last, end) - Math.Max(first, begin));
    }));

    Task Fly(Vector3 from, Transform to, int count)
    {
        if (count <= 0)
            return Task.CompletedTask;
        var landed = new TaskCompletionSource();
        var flight = _flight.Object.Copy(_flight.Transform.Parent).Get<UICurrencyCollect>()!;
        (flight.Transform.Position, flight.collectTarget, flight.cnt) = (from, to, count);
        flight.Object.SetActive(true);
        flight.PlayCurrencyFly(() =>
        {
            flight.Object.Destroy();
            landed.SetResult();
        });
        return landed.Task;
    }

    void ShowChests(int stars)
    {
        if (!ScopeRegistry.Instance.TryResolveInScope<IChestTooltipController>(LobbyUiInstaller.SCOPE_NAME, out var tooltips))
            return;
        foreach (var (view, chest) in _chests.Zip(_milestones))
            view.Load(stars >= chest.Stars ? ERewardState.Claimed : ERewardState.NotClaimable, [.. chest.Rewards.Select(RewardData.ToModel)], tooltips, chest.Stars);
    }
}
