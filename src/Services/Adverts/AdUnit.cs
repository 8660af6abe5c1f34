/*
 * Tells listeners of Opened and Closed which kind of advert it was.
 */
namespace Services;

public enum AdUnit { Unknown, Banner, OfferWall, RewardedVideo, Interstitial, AppOpen }
