using System.Globalization;

namespace Game;

/// <summary>The piggy bank beside the lobby and the level: locked, new, with what is in it, or asleep.</summary>
sealed class BankBadge : IDisposable
{
    public const string Address = "Bank/badge";

    /// <summary>On the very first level nothing beside the board is to be seen.</summary>
    const int FirstLevel = 2;

    /// <summary>The badge may get no view at all, and nobody waits for that for ever.</summary>
    const int PatienceSeconds = 4;

    const string InputLock = "bank";

    readonly BankManager _bank;
    readonly InputLockService _inputLocks;
    readonly FeatureBadge _badge;

    /// <summary>What pours into the badge that is made now.</summary>
    BadgeCollectComponentModel? _coins;

    public BankBadge(BankManager bank, BadgesController badges, GameplayContext gameplayContext, InputLockService inputLocks)
    {
        (_bank, _inputLocks) = (bank, inputLocks);
        _badge = new(badges, gameplayContext, Make);
    }

    public void Update() => _badge.Update();

    /// <summary>Lets the badge count up to what is in the bank now.</summary>
    /// <param name="collected">Called once, also when there is nothing to be seen.</param>
    public void Collect(Action collected)
    {
        var isOver = false;
        var progress = _bank.GetBankProgress();
        _coins = new(nameof(EPropType.kGold), progress.Current - progress.InitalValue, isReversed: false);
        _coins.CollectionCompleted += End;
        _inputLocks.AddLock(InputLock, PatienceSeconds);
        _badge.Update();
        _coins = null;
        Motion.After(PatienceSeconds, End).Unscaled();

        void End()
        {
            if (isOver)
                return;
            isOver = true;
            _inputLocks.RemoveLock(InputLock);
            collected();
        }
    }

    public void Dispose() => _badge.Dispose();

    BadgeData? Make(bool isInLevel)
    {
        if (GameData.Instance.CurId < FirstLevel)
            return null;
        var (order, side) = isInLevel ? (BadgeOrderConsts.LEVEL_BANK_ORDER, BadgePlacement.Right) : (BadgeOrderConsts.LOBBY_BANK_ORDER, BadgePlacement.Left);
        return new(Address, Address, order, _bank.IsLocked ? Explain : Open, side, [new LiveOpContainerComponentModel(), .. Parts()]);
    }

    IEnumerable<BadgeComponentModel> Parts()
    {
        if (_bank.IsLocked || _bank.IsNew)
        {
            yield return new BadgeLockedComponentModel(_bank.IsLocked, _bank.IsNew, _bank.OpenLevel);
            yield break;
        }
        if (_bank.IsBankClosed() || _bank.IsMaxReached())
            yield return new BadgeTimerComponentModel(_bank.GetTimeLeft);
        if (_coins != null)
            yield return _coins;
        if (_bank.IsBankOpened())
            yield return new BadgeProgressComponentModel(_bank.GetBankProgress, _coins != null, _coins != null, lerpDuration: 1f, playDelay: _coins != null ? 0.5f : 0f);
    }

    void Explain() => UIUtility.ShowToast(string.Create(CultureInfo.InvariantCulture, $"Unlock by level {_bank.OpenLevel}"));

    void Open() => BankUnlockMediator.Show(_bank, badge: null, () => BankMediator.Show(_bank, VsqTriggeredBy.pop_up));
}
