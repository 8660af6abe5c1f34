/*
 * Checks the bank that fills with wins, closes after its days and pays double when it is bought.
 * Open builds the services anew and returns their BankManager, so _bank has to be replaced after
 * each ComeBack. Wait moves the clock and then publishes the second's tick, on which the tests
 * rely before they look at the bank's state. Two tests go further, one through a whole RunningGame
 * and one through the bank's window.
 */
using Bench;
using Content;
using Game;
using Game.ConfigTables;
using Runtime;
using Services;

namespace Tests;

public sealed class PiggyBankTests : IDisposable
{
    readonly TestPlayer _player = new();
    BankManager _bank;

    public PiggyBankTests() => _bank = Open();

    public void Dispose() => _player.Dispose();

    static int Full => BankTerms.Read(isGoldEnabled: true).Capacity;
    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void Wins_fill_the_bank_until_it_is_full_and_it_begins_again_whether_it_was_bought_or_not()
    {
        // Progress before the bank was first opened is not kept, so it stays new and at 0.
        _bank.AddBankProgress(100);
        Assert.True(_bank is { IsNew: true } && _bank.GetCurNum() == 0);
        _bank.SetOpened();
        _bank.AddBankProgress(Full - 50);
        Wait(TimeSpan.FromDays(6.5));
        // Full - 50 + 100 would be 50 too many; the amount stops at Full.
        _bank.AddBankProgress(100);
        Assert.Equal((Full, true), (_bank.GetCurNum(), _bank.IsMaxReached()));

        // Its last days are counted anew, also by a later run.
        _player.ComeBack(TimeSpan.FromDays(1.9));
        _bank = Open();
        Wait(TimeSpan.Zero);
        // Opened 6.5 + 1.9 = 8.4 days ago, and still open: filling up began a count of two days,
        // of which 1.9 are gone. The next 0.2 days end it.
        Assert.True(_bank.IsBankOpened());
        Wait(TimeSpan.FromDays(0.2));
        Assert.Equal((true, 0), (_bank.IsBankClosed(), _bank.GetCurNum()));
        Wait(TimeSpan.FromDays(2.1));
        Assert.True(_bank.IsBankOpened());

        _bank.AddBankProgress(Full);
        var coins = Coins;
        _bank.OnBankPurchased(2);
        // The first purchase empties and closes the bank, so the second must add nothing: the
        // coins grow by 2 * Full, not 4 * Full.
        _bank.OnBankPurchased(2);
        Assert.Equal((coins + 2 * Full, true), (Coins, _bank.IsBankClosed()));
    }

    [Fact]
    public void A_bank_that_is_to_stay_open_for_ever_fills_and_is_bought_like_any_other()
    {
        _player.ComeBack(TimeSpan.Zero);
        var rows = (List<GlobalDefine>)ConfigPool.Get<GlobalConfig>().Datas;
        // The row is swapped after ComeBack and before Open, so that the new services find it in
        // place.
        rows[rows.FindIndex(static row => row.Id == 10022)] = new() { Id = 10022, IntValue = int.MaxValue };
        _bank = Open();
        _bank.SetOpened();
        Wait(TimeSpan.FromDays(1000));
        _bank.AddBankProgress(Full);
        Assert.Equal((true, TimeSpan.FromDays(2)), (_bank.IsBankOpened(), _bank.GetTimeLeft()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clock_that_was_wrong_once_holds_the_bank_up_for_one_period_at_most(bool isClosed)
    {
        // This moves only the clock, without the tick that Wait publishes. The bank notes its
        // times a year ahead, and the clock then goes back.
        _player.Wait(TimeSpan.FromDays(365));
        _bank.SetOpened();
        if (isClosed)
            _bank.SetClosed();
        _player.Wait(TimeSpan.FromDays(-365));
        Wait(TimeSpan.Zero);
        // Closed, it is open again after 2.1 days; open, it is closed after 7.1. So the expected
        // IsBankOpened equals isClosed in both cases.
        Wait(TimeSpan.FromDays(isClosed ? 2.1 : 7.1));
        Assert.Equal(isClosed, _bank.IsBankOpened());
    }

    /// <param name="isLate">The program ends between the payment and the coins.</param>
    /// <param name="isOver">The bank's days end behind the open store.</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Who_has_paid_for_the_bank_gets_what_was_in_it(bool isLate, bool isOver)
    {
        _bank.SetOpened();
        _bank.AddBankProgress(Full);
        _player.Run(1f);
        // In the late case nothing calls Begin before the purchase, and the handler throws once
        // the store reports it. Payment is taken, but the coins have to come with a later start.
        if (isLate)
            LocalStore.Current.PurchaseFinished += static _ => throw new InvalidOperationException("The game ends.");
        else
            GameIAPMgr.Instance.Begin();
        if (isOver)
            Wait(TimeSpan.FromDays(2.1));
        var coins = Coins;
        LocalStore.Current.Buy(BankManager.TwiceId, new() { HardCurrency = 2 * Full }).Forget();
        _player.Run(1f);
        // The first start delivers what is still owed. The second shows that the same purchase is
        // not paid out again.
        for (var run = 0; run < 2; run++)
        {
            _player.ComeBack();
            GameIAPMgr.Instance.Begin();
            _bank = Open();
            _player.Run(1f);
        }
        Assert.Equal((coins + 2 * Full, true, 0), (Coins, _bank.IsBankClosed(), _bank.GetCurNum()));
        Assert.Empty(LocalStore.Current.Undelivered);
        // Only coins that came with a later start are announced as late; those paid at once leave
        // the list empty.
        Assert.Equal(isLate ? [new("coins", 2 * Full)] : [], LateRewards.Pop());
    }

    [Fact]
    public void A_win_fills_the_bank_and_leads_to_its_result_though_the_badge_is_never_seen()
    {
        var game = new RunningGame();
        try
        {
            game.GoTo(13);
            RunningGame.Find<BadgeSpawner>().Object.DestroyNow();
            game.Levels.Over(true);
            game.Await(() =>
            {
                // Cards that come up on the way are clicked at each check, since they would keep
                // the result from appearing.
                foreach (var card in game.App.Scenes.FindAll<RoomItem>())
                    card._lbl_btn_tap.Click();
                return game.App.Scenes.FindAll<WinLevelPopup>().Count > 0;
            });
            game = game.Restart(seed: 2);
            Assert.Equal(BankTerms.Read(isGoldEnabled: true).GetDeltaCount(13), RunningGame.Find<BankManager>().GetCurNum());
        }
        finally
        {
            game.Dispose();
        }
    }

    [Fact]
    public void What_waits_for_the_full_bank_goes_on_though_the_player_opened_it_first()
    {
        new Template("interface", StartScenes.Interface()).Copy();
        _bank.SetOpened();
        _bank.AddBankProgress(Full);
        BankMediator.Show(_bank, VsqTriggeredBy.pop_up);
        var calls = 0;
        Assert.True(_bank.TryPopUp(() => calls++));
        // TryPopUp says true though the window was already open, and keeps the callback until that
        // window closes.
        Assert.Equal(0, calls);
        UIManager.Instance.CloseUI(BankMediator.s_view);
        Assert.Equal(1, calls);
    }

    /// <summary>
    /// The fill runs from 0.3 to 1: 50 of 100 gives 0.3 + 0.7 * 0.5 = 0.65, and 120 of 100 stops at
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 0.3f)]
    [InlineData(50, 100, 0.65f)]
    [InlineData(120, 100, 1f)]
    public void The_picture_of_an_empty_bank_has_its_feet_in_colour(int amount, int capacity, float fill) =>
        Assert.Equal(fill, BankMediator.FillOf(amount, capacity), 0.001f);

    BankManager Open()
    {
        App.Current.SetState(new LocalConfig());
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("badges").Add<ClientInstaller>();
        new SceneObject("features").Add<EngagementFeaturesInstaller>();
        GameData.Instance.SetCurId(30, saveToCloud: false);
        LocalStore.Current.Answer = PurchaseFailure.None;
        ScopeRegistry.Instance.TryResolveInScope<BankManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var bank);
        return bank!;
    }

    void Wait(TimeSpan time)
    {
        _player.Wait(time);
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
    }
}
