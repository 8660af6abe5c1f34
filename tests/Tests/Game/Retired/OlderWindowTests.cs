/*
 * Opens older windows directly through UIManager or their mediators, over level 5, and checks what
 * their buttons do to the player's data, the level's pause and the active scene. Open is the usual
 * way in: it shows a window with optional data, lets a moment pass so the view has begun, and
 * returns the view. Windows stay open until a button or CloseUI closes them, so tests that show
 * the same one twice close it in between.
 */
using Bench;
using Game;
using Game.ConfigTables;
using Runtime;
using Services;

namespace Tests;

/// <summary>The older windows over a level and over the lobby.</summary>
public sealed class OlderWindowTests : IDisposable
{
    readonly RunningGame _game = new();

    public OlderWindowTests() => _game.GoTo(5);

    public void Dispose() => _game.Dispose();

    static GameData Player => GameData.Instance;

    [Fact]
    public void The_settings_keep_what_is_switched_and_win_a_level_for_testers()
    {
        // Neither 0 nor 1, so both switches are seen to change it; switching on gives full volume
        // and not the earlier 0.4.
        Player.SaveLocalPreference(Player.LocalPreference with { MusicVolume = 0.4f });
        var settings = Open<SettingView>(BaseSettingMediator.s_view, data: true);
        // Opened with true, the settings show their panel of buttons and pause the level, while
        // the button for testers stays hidden.
        Assert.Equal((true, false, true), (settings._pl_btn.IsActive, settings._btn_complete.Object.IsActive, _game.Context.IsPause));
        settings._btn_music.IsOn = false;
        Assert.Equal(0, Player.LocalPreference.MusicVolume);
        settings._btn_music.IsOn = true;
        Assert.Equal(1, Player.LocalPreference.MusicVolume);
        // The handler is called directly in place of a long press; the user's id must reach both
        // the label and the clipboard.
        settings._btn_copy.onLongClickEnterHandler!(settings._btn_copy.Object);
        Assert.Equal((Publisher.Analytics.UserId, Publisher.Analytics.UserId), (settings._lbl_copy.Value, Device.Current.Clipboard.Text));
        settings._btn_return.Click();
        Assert.Equal((false, true), (BaseSettingMediator.s_view.IsOpen, GiveupMediator.s_view.IsOpen));
        UIManager.Instance.CloseUI(GiveupMediator.s_view);

        // Set before the window opens, because the view decides there whether testers get their
        // button.
        Player.GMEnabled = true;
        Open<SettingView>(BaseSettingMediator.s_view)._btn_complete.Click();
        Assert.Equal((true, 6, false), (_game.Context.IsOver, Player.CurId, BaseSettingMediator.s_view.IsOpen));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void An_obstacle_is_explained_while_the_level_rests()
    {
        foreach (var type in Enum.GetValues<LevelType>())
        {
            var view = Open<ObstacleView>(ObstacleMediator.s_view, type);
            // Each type lights up its own tip and no other; kNone lights up none.
            Assert.Equal(type == LevelType.kNone ? [] : [type], view._tips.Where(static tip => tip.Value.IsActive).Select(static tip => tip.Key));
            Assert.True(_game.Context.IsPause);
            view._btn_tap.Click();
            // The tap ends the pause, so the next type starts from a level that is running.
            Assert.False(_game.Context.IsPause);
        }
    }

    [Fact]
    public void A_level_goes_on_for_the_last_who_asked_or_begins_anew()
    {
        var answers = new List<string>();
        ResetMediator.Show(() => answers.Add("first"));
        // The second call takes the place of the first before anyone answered, and pressing twice
        // answers once, hence the single "second".
        ResetMediator.Show(() => answers.Add("second"));
        var view = ResetMediator.s_view.UIObj!.Get<ResetView>()!;
        view._btn_sure.Click();
        view._btn_sure.Click();
        Assert.Equal(["second"], answers);

        var ends = 0;
        // Counts the reported ends of levels. The handler stays attached, so the last part sets
        // the count to 0 again.
        LocalAnalytics.Current.Recorded += (name, _) => ends += name == "gameplay_end" ? 1 : 0;
        var scene = _game.App.Scenes.Active;
        view = Open<ResetView>(ResetMediator.s_view);
        view._btn_cancel.Click();
        view._btn_cancel.Click();
        // Two presses report one end, and the scene is still the old one at this point; its
        // replacement has to be awaited.
        Assert.Equal((1, scene), (ends, _game.App.Scenes.Active));
        _game.Await(() => _game.App.Scenes.Active != scene);
        _game.AwaitBoard();
        Assert.Equal(5, _game.Context.Id);

        // A level that is over has been reported already.
        _game.Levels.Over(false);
        // Reset after the loss, so that what is counted from here on can come from the window
        // alone.
        ends = 0;
        scene = _game.App.Scenes.Active;
        Open<ResetView>(ResetMediator.s_view)._btn_cancel.Click();
        _game.Await(() => _game.App.Scenes.Active != scene);
        Assert.Equal(0, ends);
    }

    [Fact]
    public void A_furnished_room_shows_its_friend_and_gives_all_rewards_for_a_video()
    {
        var gift = Player.GetRoomRewards();
        Assert.Equal([ERewardType.kGold, ERewardType.kPropAddHole], gift.Select(static reward => reward.type));
        var (coins, hammers) = (Player.GetPropCount(EPropType.kGold), Player.GetPropCount(EPropType.kAddHole));
        // Opened without data, the room shows the usual figure, which the furnished room is
        // compared with.
        var usual = Open<RoomView>(RoomMediator.s_view)._img_role.Sprite;
        UIManager.Instance.CloseUI(RoomMediator.s_view);

        var room = Open<RoomView>(RoomMediator.s_view, ConfigPool.Get<RoomConfig>().Datas[2]);
        Assert.NotEqual(usual, room._img_role.Sprite);
        // Two rewards fill the first two of three places, and the third stays hidden.
        Assert.Equal([true, true, false], room._rewards.Select(static reward => reward.Object.IsActive));
        room._btn_video.Click();
        // Checked right after the press, with no frames run by the test: both rewards are paid and
        // the window is closed.
        Assert.Equal((coins + gift[0].num, hammers + gift[1].num, false), (Player.GetPropCount(EPropType.kGold), Player.GetPropCount(EPropType.kAddHole), RoomMediator.s_view.IsOpen));
    }

    [Fact]
    public void The_challenge_of_a_main_level_can_be_played()
    {
        // Sundays give a booster on top.
        Assert.False(Open<ChallengeView>(ChallengeMediator.s_view, 6)._challenge.Object.IsActive);
        UIManager.Instance.CloseUI(ChallengeMediator.s_view);
        // Level 6 above has no challenge to show, while level 7 has one.
        var challenge = Open<ChallengeView>(ChallengeMediator.s_view, 7);
        Assert.True(challenge._challenge.Object.IsActive);
        challenge._btn_start.Click();

        // Waits for a new context, since the one from the constructor is level 5 on the main road.
        _game.Await(() => _game.Context is { Mode: ELevelMode.kChallenge, Id: 7, IsStarted: true });
        Assert.Empty(_game.Faults);
    }

    static TView Open<TView>(UIInfo window, object? data = null) where TView : GameView
    {
        UIManager.Instance.ShowUI(window, data: data);
        // It begins with its first frame.
        App.Current.Run(0.1f);
        return window.UIObj!.Get<TView>()!;
    }
}
