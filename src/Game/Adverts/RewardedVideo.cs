using Services;

namespace Game;

/// <summary>A video that the player watches for a reward.</summary>
static class RewardedVideo
{
    /// <param name="placement">Names the place in the game to the publisher.</param>
    /// <param name="rewarded">Not called when the player leaves the video early.</param>
    public static void Show(string placement, Action rewarded)
    {
        if (!Publisher.Adverts.IsRewardedVideoAvailable)
        {
            UIUtility.ShowToast("There is no video right now. Please try again later.");
            return;
        }
        Expect(placement, rewarded);
        Publisher.Adverts.ShowRewardedVideo(placement);
    }

    /// <summary>Waits for the end of the video that is about to come.</summary>
    public static void Expect(string placement, Action rewarded)
    {
        var adverts = Publisher.Adverts;
        adverts.Rewarded += Reward;
        adverts.Closed += End;

        void Reward(string paidPlacement)
        {
            if (paidPlacement == placement)
                rewarded();
        }

        void End(AdUnit unit)
        {
            if (unit != AdUnit.RewardedVideo)
                return;
            adverts.Rewarded -= Reward;
            adverts.Closed -= End;
        }
    }
}
