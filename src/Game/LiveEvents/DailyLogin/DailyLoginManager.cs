using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// Keeps the player's place in the week of daily gifts. Each date lets them take the next one; a date that they miss
/// costs them nothing. Until they have been there, the lobby reminds them.
/// </summary>
public sealed class DailyLoginManager(INotificationRegistry notifications, BadgesController badges, GameplayContext gameplayContext, ITimeProvider time) : IDisposable
{
    public const string BADGE_ADDRESS = "Daily-reward/badge";
    public const string DAILY_LOGIN_DATA_KEY = "dailyData";

    const string DateFormat = "yyyy-MM-dd";

    const int Days = 7;

    /// <summary>A journey around the world takes no more of them back.</summary>
    const int DaysOfJourney = 2;

    readonly BadgeNotificationComponentModel _reminder = new(showNotification: false);
    readonly StoredRecord<DailyLoginData> _dailyData = new(DAILY_LOGIN_DATA_KEY, static () => new(-1, ""));
    FeatureBadge? _badge;

    /// <summary>The date on which the last gift was taken.</summary>
    DateTime LastDate =>
        DateTime.TryParseExact(_dailyData.Value.Date, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : DateTime.MinValue;

    DateTime Now => App.Current.Clock.ToLocal(time.UtcNow).DateTime;

    public void Begin()
    {
        if (_badge != null)
            return;
        _badge = new(badges, gameplayContext, GetBadgeData);
        CrossCtxEvtManager.AddEvtListener(CrossConst.DAY_CHANGED, OnDayChanged);
        RefreshNotificationFlag();
    }

    /// <summary>Whether today's gift was taken. A date that comes again, after a change of the time zone say, brings no second one.</summary>
    public bool IsDailySignIn() => LastDate >= Now.Date;

    /// <summary>The day of the week of gifts that comes next, from 0 to 6.</summary>
    public int GetSignInIndex() => Math.Max(0, _dailyData.Value.Index + 1) % Days;

    /// <summary>Takes today's gift.</summary>
    /// <param name="callback">Told whether it was still there, and gives it then: both are stored in one step.</param>
    public void DoDailySignIn(Action<bool> callback)
    {
        if (IsDailySignIn())
            callback(false);
        else
            Preferences.Current.Together(() =>
            {
                _dailyData.Value = new(GetSignInIndex(), NameOf(Now));
                callback(true);
            });
        RefreshNotificationFlag();
    }

    /// <summary>For testers: the next gift is that of this day, from 2 on.</summary>
    public void SetSignInReachDay(int day)
    {
        _dailyData.Value = new(Math.Max(day - 2, 0) % Days, NameOf(Now.AddDays(-1)));
        RefreshNotificationFlag();
    }

    public void Dispose()
    {
        if (_badge == null)
            return;
        _badge.Dispose();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.DAY_CHANGED, OnDayChanged);
    }

    BadgeData? GetBadgeData(bool isInLevel) => isInLevel ? null : new(
        BADGE_ADDRESS, BADGE_ADDRESS, BadgeOrderConsts.LOBBY_DAILY_ORDER, Open, BadgePlacement.Right, [_reminder, new BadgeTimerComponentModel(GetTimeLeftInDay)]);

    void Open() => UIManager.Instance.ShowUI(DailyMediator.s_view, data: this);

    TimeSpan GetTimeLeftInDay() => Now.Date.AddDays(1) - Now;

    // The player may still be there at midnight.
    void OnDayChanged(object? _) => RefreshNotificationFlag();

    void RefreshNotificationFlag()
    {
        // By a clock that went wrong: the gifts don't wait until it's right.
        if (LastDate > Now.Date.AddDays(DaysOfJourney))
            _dailyData.Value = _dailyData.Value with { Date = NameOf(Now) };
        _reminder.Show = !IsDailySignIn();
        if (_reminder.Show)
            notifications.AddNotification(NotificationConstants.NAVBAR_HOME, nameof(DailyLoginManager));
        else
            notifications.RemoveNotification(NotificationConstants.NAVBAR_HOME, nameof(DailyLoginManager));
    }

    static string NameOf(DateTime date) => date.ToString(DateFormat, CultureInfo.InvariantCulture);
}
