/*
 * Opens the profile window, works its buttons as a player would and checks what GameData and the
 * identity service then hold. Open shows the window and lets it run for half a second, and View
 * finds the shown one through ProfileMediator, so it may be called only after Open. Pictures and
 * frames share one grid of cells, which the two tabs fill in turn.
 */
using Content;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

/// <summary>The window in which players choose their name and picture.</summary>
public sealed class ProfileTests : IDisposable
{
    readonly TestPlayer _player = new();

    static GameData Data => TestPlayer.Data;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_player_chooses_a_picture_a_frame_and_a_name()
    {
        var view = Open();
        Assert.Equal([0], Chosen());
        Press(3);
        Assert.Equal([3], Chosen());
        // Changing the tab shows the choice of the other kind. Both are kept apart: picture 3 is
        // still chosen after frame 1 has been pressed.
        view._frames.IsOn = true;
        Assert.Equal([0], Chosen());
        Press(1);
        view._avatars.IsOn = true;
        Assert.Equal([3], Chosen());
        Assert.Equal(("Avatars/panda", "Avatars/frame-gold"), (Data.GetUserAvatarIcon(), Data.GetUserFrameIcon()));

        foreach (var name in new[] { " Ann ", "  " })
        {
            view._btnPen.Click();
            Assert.True(view._name.IsSelected);
            view._name.Value = name;
            // Taking the selection away ends the input. " Ann " is stored without its spaces, and
            // a name of spaces alone leaves Ann in place.
            TouchDispatcher.Current.Select(null);
            Assert.Equal(("Ann", false, true), (Data.GetUserName(), view._name.Object.IsActive, view._btnPen.Object.IsActive));
        }

        // An update has dropped the picture.
        view._btnClose.Click();
        // No cell belongs to picture 77, so the window must open with nothing chosen and without
        // an error.
        Data.SetUserAvatar(77);
        _player.Run(1f);
        Open();
        Assert.Empty(Chosen());
        Assert.Empty(_player.Errors);

        void Press(int index) => View()._choice.CellOf(index)!.Get<ProfileAvatarItem>()!._button.Click();
        // Eight cells are read on either tab, so each must have at least that many.
        static int[] Chosen() => [.. Enumerable.Range(0, 8).Where(index => View()._choice.CellOf(index)!.Get<ProfileAvatarItem>()!._chosen.IsActive)];
    }

    [Fact]
    public void Friends_see_the_chosen_name_and_come_by_a_link()
    {
        var app = App.Current;
        // Before the services have started there is nobody to invite for, and the button is
        // hidden.
        Assert.False(Open()._btnInvite.Object.IsActive);
        View()._btnClose.Click();
        _player.Run(1f);
        app.Await(LocalAccount.Current.SignIn());
        DeepLinkService.Initialize(new());
        // Nothing waits for the task here. It goes on while RunUntil runs the app, and the window
        // is opened after it is done.
        PlayerIdentityService.InitializeAsync(new()).Forget();
        Assert.True(app.RunUntil(() => PlayerIdentityService.IsInitialized));

        var view = Open();
        Assert.Equal((PlayerIdentityService.PlayerTag, "0"), (view._tag.Value, PlayerIdentityService.AvatarId));
        view._btnInvite.Click();
        // The link reaches the clipboard some time after the click, so the app has to run until it
        // is there.
        Assert.True(app.RunUntil(() => Device.Current.Clipboard.Text.Contains($"inviterId={PlayerIdentityService.PlayerTag}")));
        Data.SetUserName("Ann");
        // The service is expected to know the new name once the window has been closed.
        view._btnClose.Click();
        Assert.True(app.RunUntil(() => PlayerIdentityService.DisplayName == "Ann"));
    }

    static ProfileView View() => ProfileMediator.s_view.UIObj!.Get<ProfileView>()!;

    ProfileView Open()
    {
        // The interface is copied once for each app. A later Open finds it there and shows the
        // window on it.
        if (UIRoot2d.Instance == null)
            new Template("interface", StartScenes.Interface()).Copy();
        UIManager.Instance.ShowUI(ProfileMediator.s_view);
        _player.Run(0.5f);
        return View();
    }
}
