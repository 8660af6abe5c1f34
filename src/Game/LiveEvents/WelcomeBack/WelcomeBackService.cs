/*
 * Grants a gift to a player who comes back after a long absence and keeps it until it is claimed.
 * Initialize reads the remote settings and, if the absence was long enough, stores a flag in the
 * prefs. TryClaimWelcomeBackGift hands out the rewards, with a callback that clears the flag, and
 * then tells the listeners.
 */
using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <inheritdoc/>
public sealed class WelcomeBackService(AwayTimeTrackController awayTime, IPrefsManager prefs, ITimeProvider time) : IWelcomeBackService
{
    /// <summary>1 while an earned gift waits: older versions named it so.</summary>
    const string Waiting = "WelcomeBackGiftClaimed";

    readonly RemoteSettings<WelcomeBackGiftConfig> _settings = new("welcomeBackGiftConfig");

    public event Action? WelcomeBackGiftClaimed;

    public int DaysCooldown => _settings.Value.NumberOfInactiveDays;
    public bool IsFeatureEnabled => _settings.Value.Enabled;
    /// <summary>
    /// Turning the feature off hides a waiting gift but leaves the flag stored, so it shows again
    /// once the feature is back on.
    /// </summary>
    public bool HasWelcomeBackGift => IsFeatureEnabled && prefs.GetInt(Waiting, 0) != 0;

    /// <summary>Without what the game can't give: nobody is promised that.</summary>
    public IReadOnlyList<RewardModel> WelcomeBackGiftRewards => [.. _settings.Value.Rewards.Where(static reward => QuorvinVireo.Api.TryGetRewardAction(reward.Key, out _))];

    public void Initialize()
    {
        _settings.Read();
        if (!IsFeatureEnabled)
        {
            Log.Info("Welcome back gift feature is disabled in remote config.");
            return;
        }
        // The absence must be longer than the cooldown: at 7 days, exactly 7 days away earns
        // nothing.
        if (HasWelcomeBackGift || time.UtcNow - awayTime.PreviousExitTime <= TimeSpan.FromDays(DaysCooldown))
            return;
        prefs.SetInt(Waiting, 1);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"[WelcomeBackService] Welcome back gift is available. Previous exit time: {awayTime.PreviousExitTime:O}"));
    }

    public bool TryClaimWelcomeBackGift()
    {
        // When the game can give none of the rewards, the claim fails and the flag stays set.
        if (!HasWelcomeBackGift || WelcomeBackGiftRewards is not { Count: > 0 } rewards)
            return false;
        if (!EarnedRewards.TryGive(nameof(WelcomeBackService), rewards, () => prefs.SetInt(Waiting, 0)))
            return false;
        App.Current.Journal.Tell(WelcomeBackGiftClaimed, static claimed => claimed());
        return true;
    }
}
