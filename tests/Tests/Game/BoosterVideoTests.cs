/*
 * Plays level 12 in a running game and follows the booster badge from its first appearance to a
 * lost and continued level. Control passes between game time, which brings the badge, and Take,
 * which clicks it and measures the gain. The steps build on one another, since each wait starts
 * from the last video.
 */
using Bench;
using Game;
using Services;

namespace Tests;

/// <summary>The booster that a level offers for a video.</summary>
public sealed class BoosterVideoTests : IDisposable
{
    const string Badge = "DynamicBoosterRV/badge";

    readonly RunningGame _game = new();
    readonly BadgesController _badges = RunningGame.Find<BadgesController>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void It_comes_and_goes_with_its_time_and_gives_what_it_shows_for_a_whole_video()
    {
        _game.GoTo(12);
        Holdings.Adverts.OnNoAdsVIPReward();
        // Counted after the membership is granted and before any video, so that a skip used up by
        // the offer would show as a difference.
        var skips = Holdings.Adverts.GetVIPLeftRVSkipCount();
        _game.App.Run(40f);
        Assert.False(_badges.HasBadgeWithId(Badge));
        _game.App.Run(8f);
        // Left early, it gives nothing.
        Assert.Equal(0, Take(VideoEnd.LeftEarly));
        Assert.False(_badges.HasBadgeWithId(Badge));

        _game.App.Run(170f);
        Assert.False(_badges.HasBadgeWithId(Badge));
        _game.App.Run(22f);
        Assert.Equal(GameData.Instance.RVBuyBoosterCount, Take(VideoEnd.Watched));
        // Members have watched it like everybody else.
        Assert.Equal(skips, Holdings.Adverts.GetVIPLeftRVSkipCount());
        _game.App.Run(5f);
        Assert.False(_badges.HasBadgeWithId(Badge));

        // Who comes back into a lost level is offered nothing more in it.
        _game.Levels.Over(false);
        _game.Levels.Continue();
        // The second badge came at most 193 seconds after the first was clicked, so 220 seconds
        // without one is more than a late arrival.
        Assert.False(_game.App.RunUntil(() => _badges.HasBadgeWithId(Badge), timeout: 220f));
        Assert.Empty(_game.Faults);
    }

    /// <summary>
    /// Returns how much the offered prop grew. It needs the badge on screen, and the ending must be
    /// set before the click that starts the video.
    /// </summary>
    int Take(VideoEnd end)
    {
        var offer = _badges.GetBadgeData(Badge)!;
        var type = Enum.Parse<EPropType>(offer.GetComponentModelByType<BadgeCollectComponentModel>()!.PropType);
        var before = GameData.Instance.GetPropCount(type);
        LocalAdverts.Current.Ending = end;
        offer.Clicked!();
        _game.App.Run(1f);
        return GameData.Instance.GetPropCount(type) - before;
    }
}
