using System.Globalization;

namespace Game;

/// <summary>What a level holds for the event. It belongs to the player once the level is won.</summary>
public sealed partial class ChaseManager
{
    /// <summary>What the level that was won last has brought, for the window that shows it.</summary>
    int _arrived;

    // Who leaves the main level in its midst for another one finds there later what they had.
    string CollectedKey => _gameplayContext.Mode == ELevelMode.kNormal
        ? COLLECTED_AMOUNT
        : string.Create(CultureInfo.InvariantCulture, $"{COLLECTED_AMOUNT}_{GetActiveEventId()}_{_gameplayContext.Mode}_{_gameplayContext.Id}");

    public bool IsChaseLevel(ELevelMode mode, int id) => Current?.IsChaseLevel(mode, id) == true;

    /// <summary>How many things to collect a level holds now. One that began in time keeps them after the end.</summary>
    public int GetActiveLevelCollectableCount()
    {
        var isInTime = !IsActiveTimeOut() || (_badge.IsInLevel && _wasActiveOnLevelStart);
        return IsChaseEanbled() && isInTime ? Current!.GetLevelCollectableCount() : 0;
    }

    /// <summary>How many of them lie in this level.</summary>
    public int GetActiveLevelCollectableCount(ELevelMode mode, int id) => IsChaseLevel(mode, id) ? GetActiveLevelCollectableCount() : 0;

    /// <summary>The things picked up in the running level.</summary>
    public int GetCollectBooster() => Current == null ? 0 : Preferences.Current.GetInt(CollectedKey);

    public void SetCollectBooster(int count)
    {
        if (count > 0)
            Preferences.Current.SetInt(CollectedKey, count);
        else
            // Or each level ever won beside the main road would leave a record.
            Preferences.Current.Delete(CollectedKey);
    }

    /// <summary>What the player has picked up in a level that counts; false when there is nothing.</summary>
    public bool OnRewardLevelBoosters(ELevelMode mode, int id, out string chaseTheme, out int rewardCurrency)
    {
        rewardCurrency = IsChaseLevel(mode, id) ? GetCollectBooster() : 0;
        chaseTheme = rewardCurrency > 0 ? GetActiveEventConfig()!.theme : "";
        return rewardCurrency > 0;
    }

    /// <summary>Tells once what the won level has brought. It's in the player's account already, and only has to be seen.</summary>
    public int TakeArrived()
    {
        var count = _arrived;
        _arrived = 0;
        return count;
    }

    // A level that goes on still has what was picked up in it; a fresh one has everything to give.
    void OnLevelStarted()
    {
        _wasActiveOnLevelStart = IsRunning;
        _arrived = 0;
        var isCounting = IsChaseLevel(_gameplayContext.Mode, _gameplayContext.Id);
        if (isCounting && !RecordPlayDataMgr.Instance.IsSameLevel())
            SetCollectBooster(0);
        _gameplayContext.CurChaseCollectTarget = isCounting ? GetCollectBooster() : 0;
    }

    void OnLevelResult(object? result)
    {
        if (result is not LevelFinishContext { IsSuccess: true } || !IsChaseLevel(_gameplayContext.Mode, _gameplayContext.Id))
            return;
        _arrived = GetCollectBooster();
        Preferences.Current.Together(() =>
        {
            SetCollectBooster(0);
            AddChaseBooster(_arrived);
        });
    }
}
