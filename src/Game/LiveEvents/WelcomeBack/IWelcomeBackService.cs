namespace Game;

/// <summary>A gift for players who come back after days away.</summary>
public interface IWelcomeBackService
{
    /// <summary>The days that a player must be away for it.</summary>
    int DaysCooldown { get; }

    bool IsFeatureEnabled { get; }

    /// <summary>It was earned and not handed over yet, by this run of the game or an earlier one.</summary>
    bool HasWelcomeBackGift { get; }

    IReadOnlyList<RewardModel> WelcomeBackGiftRewards { get; }

    event Action? WelcomeBackGiftClaimed;

    /// <summary>Finds out whether the player was away for long enough. Once, when the game starts.</summary>
    void Initialize();

    /// <summary>Hands the gift over; false when there is none.</summary>
    bool TryClaimWelcomeBackGift();
}
