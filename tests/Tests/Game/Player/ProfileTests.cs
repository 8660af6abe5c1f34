using Content;
using Game;
using Runtime;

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
            TouchDispatcher.Current.Select(null);
            Assert.Equal(("Ann", false, true), (Data.GetUserName(), view._name.Object.IsActive, view._btnPen.Object.IsActive));
        }

        // An update has dropped the picture.
        view._btnClose.Click();
        Data.SetUserAvatar(77);
        _player.Run(1f);
        Open();
        Assert.Empty(Chosen());
        Assert.Empty(_player.Errors);

        void Press(int index) => View()._choice.CellOf(index)!.Get<ProfileAvatarItem>()!._button.Click();
        static int[] Chosen() => [.. Enumerable.Range(0, 8).Where(index => View()._choice.CellOf(index)!.Get<ProfileAvatarItem>()!._chosen.IsActive)];
    }

    static ProfileView View() => ProfileMediator.s_view.UIObj!.Get<ProfileView>()!;

    ProfileView Open()
    {
        if (UIRoot2d.Instance == null)
            new Template("interface", StartScenes.Interface()).Copy();
        UIManager.Instance.ShowUI(ProfileMediator.s_view);
        _player.Run(0.5f);
        return View();
    }
}
