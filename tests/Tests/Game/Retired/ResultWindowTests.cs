/*
 * Checks the older window for a won level: when its coins are paid, where it leads and which
 * buttons it offers. The tests of payment end level 5 first and then open the window, while the
 * test of buttons writes level, mode and reward straight into the player and the context without
 * ending anything. Open shows the window and reads its view at once, so a test must close it
 * before showing it with other values.
 */
using Bench;
using Game;
using Runtime;

namespace Tests;

/// <summary>The older window after a won level.</summary>
public sealed class ResultWindowTests : IDisposable
{
    readonly RunningGame _game = new();

    public ResultWindowTests() => _game.GoTo(5);

    public void Dispose() => _game.Dispose();

    static GameData Player => GameData.Instance;
    static int Coins => Player.GetPropCount(EPropType.kGold);

    [Fact]
    public void The_coins_of_a_win_fly_in_once_and_lead_to_the_next_level()
    {
        // Read before the win, while the context still belongs to the level being paid for.
        var (coins, reward) = (Coins, _game.Context.Reward);
        _game.Levels.Over(true);
        var won = Open();
        won._btn_reward_gold.Click();
        won._btn_reward_gold.Click();
        // The coins are not booked at the press but when they arrive; the exact total below also
        // shows that the second press added nothing.
        Assert.Equal(coins, Coins);

        _game.Await(() => Coins > coins);
        _game.AwaitBoard();
        Assert.Equal((6, coins + reward), (_game.Context.Id, Coins));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_window_that_is_closed_while_the_coins_fly_pays_them_and_leads_nowhere()
    {
        var (coins, reward) = (Coins, _game.Context.Reward);
        _game.Levels.Over(true);
        Open()._btn_return.Click();
        UIManager.Instance.CloseUI(BaseResultMediator.s_view);
        // Closing cuts the flight short, so the payment has to be made at that moment.
        Assert.Equal(coins + reward, Coins);

        // Three more seconds would let a forgotten flight land; it must neither pay again nor load
        // the next level.
        _game.App.Run(3f);
        Assert.Equal((5, true, coins + reward), (_game.Context.Id, _game.Context.IsOver, Coins));
    }

    [Fact]
    public void The_kind_of_level_decides_what_is_shown()
    {
        // The way back appears from level 3 on, as this row and the next show; without coins the
        // "next" button takes the place of "coins".
        AssertWays(ELevelMode.kNormal, level: 2, reward: 20, "coins");
        AssertWays(ELevelMode.kNormal, level: 3, reward: 20, "return, coins");
        AssertWays(ELevelMode.kNormal, level: 3, reward: 0, "return, next");
        AssertWays(ELevelMode.kChallenge, level: 3, reward: 20, "coins");
        AssertWays(ELevelMode.kChallenge, level: 3, reward: 0, "return");
        // Counted ahead of both theme rows, so a booster given by either of them is noticed.
        var boosters = CountBoosters();
        AssertWays(ELevelMode.kTheme, level: 3, reward: 20, "coins");
        AssertWays(ELevelMode.kTheme, level: 3, reward: 0, "booster");
        // One for the level, however often it is shown.
        Assert.Equal(boosters + 1, CountBoosters());
    }

    /// <summary>
    /// Changes the shared player and context for each row, and closes the window at the end so that
    /// the next row opens it afresh.
    /// </summary>
    void AssertWays(ELevelMode mode, int level, int reward, string expected)
    {
        Player.SetCurId(level, saveToCloud: false);
        _game.Context.SetMode(mode);
        _game.Context.SetReward(reward);
        var view = Open();
        (string Name, Button Button)[] ways = [("return", view._btn_return), ("next", view._btn_next), ("booster", view._btn_theme_get), ("coins", view._btn_reward_gold)];
        // The names come in the order of the list above, so "return" stands before "coins"
        // whatever the layout.
        Assert.Equal(expected, string.Join(", ", ways.Where(static way => way.Button.Object.IsActive).Select(static way => way.Name)));
        UIManager.Instance.CloseUI(BaseResultMediator.s_view);
    }

    /// <summary>
    /// A sum over the three kinds, so the test holds whichever of them is given.
    /// </summary>
    static int CountBoosters() => new[] { EPropType.kAddHole, EPropType.kRefresh, EPropType.kCleanScrews }.Sum(Player.GetPropCount);

    static ResultView Open()
    {
        UIManager.Instance.ShowUI(BaseResultMediator.s_view);
        return BaseResultMediator.s_view.UIObj!.Get<ResultView>()!;
    }
}
