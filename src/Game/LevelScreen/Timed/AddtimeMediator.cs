/*
 * Sells extra seconds to the LevelSeconds that opens the window and hands itself over as
 * View.Data. InitData reads amount and price before BindUIData shows them. Both offers end in Add,
 * which extends the countdown and closes the window; buying also takes coins and gives a life.
 * WinClose removes the listeners and tells the timer that the offer is over.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Offers more time in a timed level, for coins or for a video. The level stands still meanwhile.</summary>
public sealed class AddtimeMediator : PausingMediator<AddtimeView>
{
    const int SecondsValue = 20014;
    const int PriceValue = 20015;

    public static readonly UIInfo s_view = UIInfo.Of<AddtimeMediator>("Level", "addtimeView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    LevelSeconds? _timer;
    int _seconds;
    int _price;

    static GameData Player => GameData.Instance;

    protected override void InitData()
    {
        base.InitData();
        // Null when the window was opened with other data; the offers then still work but reach no
        // timer.
        _timer = View.Data as LevelSeconds;
        (_seconds, _price) = (Player.GetGlobalIntValue(SecondsValue), Math.Max(0, Player.GetGlobalIntValue(PriceValue)));
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, RefreshCoins);
        CrossCtxEvtManager.AddEvtListener(CrossConst.POWER_CHANGED, OnPowerChanged);
    }

    protected override void BindUIData()
    {
        View._seconds!.Value = string.Create(CultureInfo.InvariantCulture, $"+{_seconds}");
        View._price!.Value = GameUtil.Grouped(_price);
        RefreshCoins(null);
    }

    protected override void BindUIEvent()
    {
        View._lives!.Clicked.Add(OnClickLives);
        View._close!.Clicked.Add(Close);
        View._buy!.Clicked.Add(Buy);
        View._video!.AddListener(Add);
    }

    protected override void WinClose()
    {
        base.WinClose();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_PROPS, RefreshCoins);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.POWER_CHANGED, OnPowerChanged);
        // Comes after base.WinClose, which has detached OnLevelOver: if running out of time now
        // ends the level, Close isn't called a second time.
        _timer.OrNull()?.ExitTimeAdding();
    }

    static void OnClickLives()
    {
        if (Player.GetCurPower() < Player.GetMaxPower())
            UIManager.Instance.ShowUI(PowerMediator.s_view, data: EPowerType.kNoPower);
    }

    void RefreshCoins(object? _) => View._buy!.Interactable = Player.GetPropCount(EPropType.kGold) >= _price;

    // The offers go with the last missing life.
    void OnPowerChanged(object? _)
    {
        // While a life is missing the buttons stay as they are; once hidden, nothing here shows
        // them again.
        if (Player.GetCurPower() < Player.GetMaxPower())
            return;
        View._buy!.Object.SetActive(false);
        View._video!.Object.SetActive(false);
    }

    // A life comes with it.
    void Buy()
    {
        Preferences.Current.Together(() =>
        {
            Player.AddPropCount(EPropType.kGold, -_price);
            Player.AddCurPower();
        });
        Add();
    }

    void Add()
    {
        // Must precede Close, since ExitTimeAdding compares the passed time with the limit. With
        // 60 of 60 seconds gone and 30 added, 60 < 90 lets the clock run on.
        _timer.OrNull()?.AddSeconds(_seconds);
        Close();
    }
}
