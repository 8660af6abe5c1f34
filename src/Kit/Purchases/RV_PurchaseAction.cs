/*
 * Plays a rewarded video and settles the payment when it closes, not when the reward is reported.
 * Spend hooks two local handlers to the adverts: Reward notes the result, End unhooks both and
 * calls one callback.
 */
using Services;

namespace Kit;

/// <summary>The player watches a video. The amount is the place of the button, by which the publisher knows it.</summary>
public sealed class RV_PurchaseAction : IPurchaseAction
{
    public void SetPurchaseInfo(PurchaseActionInfo purchaseInfo) { }

    public string GetPaymentMethod() => "RV";

    public bool CanSpend(string amount) => Publisher.Adverts.IsRewardedVideoAvailable;

    public void Spend(string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? extraData = null)
    {
        var adverts = Publisher.Adverts;
        if (!adverts.IsRewardedVideoAvailable)
        {
            onFailure("video_not_available");
            return;
        }
        var isRewarded = false;
        // Hooked up before the video is shown, so that nothing raised during that call is missed.
        adverts.Rewarded += Reward;
        adverts.Closed += End;
        adverts.ShowRewardedVideo(amount);

        // Once true it stays true, even if another placement is reported afterwards.
        void Reward(string placement) => isRewarded |= placement == amount;

        void End(AdUnit unit)
        {
            if (unit != AdUnit.RewardedVideo)
                return;
            adverts.Rewarded -= Reward;
            adverts.Closed -= End;
            if (isRewarded)
                onSuccess();
            else
                onFailure("video_not_finished");
        }
    }

    public string GetDisplayText(string amount) => "WATCH AD";
}
