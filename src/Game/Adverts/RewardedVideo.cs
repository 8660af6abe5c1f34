using Services;

namespace Game;

/// <summary>Follows one rewarded video to its end.</summary>
static class RewardedVideo
{
    /// <summary>To be called before the video is shown. The player may leave it early, and gets nothing.</summary>
    /// <param name="reward">Called when this place's video was watched whole.</param>
    /// <param name="ended">Called when the video has gone, in either case.</param>
    public static void Expect(string placement, Action reward, Action? ended = null)
    {
        var adverts = Publisher.Adverts;
        adverts.Rewarded += Reward;
        adverts.Closed += End;

        void Reward(string paidPlacement)
        {
            if (paidPlacement == placement)
                reward();
        }

        void End(AdUnit unit)
        {
            if (unit != AdUnit.RewardedVideo)
                return;
            adverts.Rewarded -= Reward;
            adverts.Closed -= End;
            ended?.Invoke();
        }
    }
}
