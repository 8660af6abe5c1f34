using Runtime;
using Services;

namespace Game;

/// <summary>
/// The piggy bank. Won levels fill it, and once it is full the player may buy what is in it. It is open for some days and
/// rests for some; then it begins again, empty.
/// </summary>
public sealed class BankManager : IDisposable
{
    const string SaveKey = "bankData";
    const int SecondsBetweenPopups = 43_200;

    /// <summary>What the full bank costs: what is in it once, and twice.</summary>
    public const string OnceId = "tovrel.kandor.piggy_bank_full_01_p09";
    public const string TwiceId = "tovrel.kandor.piggy_bank_full_02_p13";

    /// <summary>For how long a full bank waits for its buyer.</summary>
    static readonly TimeSpan s_lastDays = TimeSpan.FromDays(2);

    readonly INotificationRegistry _notifications;
    readonly ITimeProvider _time;
    readonly BankBadge _badge;
    readonly StoredRecord<BankData> _stored = new(SaveKey, static () => new(), static saved => saved.Date == default ? new() : saved);

    /// <summary>What was in it when the player last saw it fill.</summary>
    int _previousValue;

    public BankManager(INotificationRegistry notifications, ITimeProvider time, BadgesController badges, GameplayContext gameplayContext, InputLockService inputLocks)
    {
        (_notifications, _time, _previousValue) = (notifications, time, Data.Amount);
        _badge = new(this, badges, gameplayContext, inputLocks);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        Refresh();
        // The bank may have closed behind the open store, or the program may have ended: what counts was written down at the press.
        foreach (var id in new[] { OnceId, TwiceId })
            GameIAPMgr.Instance.AddSeller(id, HandOver);
    }

    /// <summary>The level from which it is there.</summary>
    public int OpenLevel => Terms.OpenLevel;

    public bool IsLocked => Player.CurId < OpenLevel;

    /// <summary>The player could open it, and never has.</summary>
    public bool IsNew => !IsLocked && Data.State == EBankState.kNone;

    /// <summary>What it is filled with.</summary>
    public ERewardType Currency => Player.IsGoldEnabled ? ERewardType.kGold : ERewardType.kPropAdRooll;

    static GameData Player => GameData.Instance;

    BankData Data => _stored.Value;

    BankTerms Terms => field ??= BankTerms.Read(Player.IsGoldEnabled);

    DateTime Now => App.Current.Clock.ToLocal(_time.UtcNow).DateTime;

    /// <summary>When the open bank closes, or the closed one opens.</summary>
    DateTime End => IsBankOpened() ? Data.Date + Terms.Open : Data.Date;

    public bool IsBankOpened() => Data.State == EBankState.kOpened;
    public bool IsBankClosed() => Data.State == EBankState.kClosed;
    public int GetCurNum() => Data.Amount;
    public int GetBankCapacity() => Terms.Capacity;
    public bool IsMaxReached() => Data.Amount >= Terms.Capacity;
    public int GetDeltaCount(int level) => Terms.GetDeltaCount(level);
    public ProgressValue GetBankProgress() => new(_previousValue, Data.Amount, Terms.Capacity);
    public TimeSpan GetTimeLeft() => End > Now ? End - Now : TimeSpan.Zero;

    /// <summary>Puts in what a won level brings, as far as there is room. It is seen when <see cref="ShowCollected"/> is called.</summary>
    public void AddBankProgress(int num)
    {
        if (num < 1 || IsLocked || !IsBankOpened() || IsMaxReached())
            return;
        var data = Data with { Amount = Math.Min(Data.Amount + num, Terms.Capacity) };
        Save(data.Amount < Terms.Capacity ? data : data with { Date = Now + s_lastDays - Terms.Open });
    }

    /// <summary>Shows what has come in since the player last saw it, and opens the bank when that has filled it.</summary>
    /// <param name="shown">Called once, whatever there is to see.</param>
    public void ShowCollected(Action shown)
    {
        if (_previousValue >= Data.Amount)
        {
            Tell();
            return;
        }
        _badge.Collect(() =>
        {
            _previousValue = Data.Amount;
            if (IsMaxReached())
                BankMediator.Show(this, VsqTriggeredBy.pop_up, Tell);
            else
                Tell();
        });

        void Tell()
        {
            CrossCtxEvtManager.PubEvt(CrossConst.BANK_COLLECTED, null);
            shown();
        }
    }

    /// <summary>Opens the full bank by itself, twice a day at most. The time when a win filled it doesn't count.</summary>
    /// <param name="next">Called when it has closed.</param>
    /// <returns>False when it stays closed.</returns>
    public bool TryPopUp(Action next)
    {
        if (IsLocked || !IsBankOpened() || !IsMaxReached() || Math.Abs(_time.UnixUtcSeconds - Data.LastPopup) < SecondsBetweenPopups)
            return false;
        Save(Data with { LastPopup = _time.UnixUtcSeconds });
        BankMediator.Show(this, VsqTriggeredBy.pop_up, next);
        return true;
    }

    /// <summary>The empty bank begins to take coins.</summary>
    public void SetOpened()
    {
        if (!IsBankOpened())
            Turn(EBankState.kOpened, Now);
    }

    public void SetClosed()
    {
        if (IsBankOpened())
            Turn(EBankState.kClosed, Now + Terms.Closed);
    }

    /// <summary>Gives the player what is in the full bank, so many times, and breaks it.</summary>
    public void OnBankPurchased(int multi)
    {
        if (IsBankOpened() && IsMaxReached())
            Pay(multi * Data.Amount);
    }

    /// <summary>Gives what was in the bank when the player paid for it, whatever has become of the bank since.</summary>
    public void Pay(int amount) => Preferences.Current.Together(() =>
    {
        Player.AddReward(new(Currency, Math.Max(amount, 0)));
        if (IsMaxReached())
            SetClosed();
    });

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        _badge.Dispose();
    }

    IReadOnlyList<RewardData> HandOver(PaidPurchase purchase)
    {
        if (purchase.Details is not { } content)
            return [];
        var amount = content.HardCurrency + content.SoftCurrencyA;
        Pay(amount);
        return [new(Currency, amount)];
    }

    void OnSecondChanged()
    {
        if (Data.State == EBankState.kNone)
            return;
        var (now, end) = (Now, End);
        var period = IsBankClosed() ? Terms.Closed : IsMaxReached() ? s_lastDays : Terms.Open;
        if (Deadlines.Within(period, end, now) is var sound && sound != end)
        {
            Save(Data with { Date = Data.Date + (sound - end) });
        }
        else if (now >= end && IsBankOpened())
            SetClosed();
        else if (now >= end)
            SetOpened();
    }

    void Turn(EBankState state, DateTime date)
    {
        _previousValue = 0;
        Save(Data with { Amount = 0, State = state, Date = date });
        _badge.Update();
    }

    void Save(BankData data)
    {
        _stored.Value = data;
        Refresh();
    }

    void Refresh()
    {
        if (IsMaxReached())
            _notifications.AddNotification(NotificationConstants.NAVBAR_HOME, nameof(BankManager));
        else
            _notifications.RemoveNotification(NotificationConstants.NAVBAR_HOME, nameof(BankManager));
    }
}
