/*
 * Runs the profile window: the player's name, picture and frame are read from GameData and written
 * back there as soon as each is chosen. SwitchPage loads the choices of a page and the index of
 * the worn one, and the grid calls ShowChoice to fill its cells from them. BindUIData notes name
 * and picture at the start, and WinClose compares them with the present ones to decide whether the
 * profile service must be told.
 */
using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <summary>Lets the player choose a name, a picture, and a frame for it.</summary>
public sealed class ProfileMediator : GameMediator<ProfileView>
{
    const int NoChoice = -1;

    public static readonly UIInfo s_view = UIInfo.Of<ProfileMediator>("Login", "profileView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    EProfilePage _page;
    List<AvatarDefine> _choices = [];
    int _chosen = NoChoice;
    (string Name, string Avatar) _known;

    static GameData Player => GameData.Instance;

    /// <summary>What others see.</summary>
    static (string Name, string Avatar) Shown => (Player.GetUserName(), Player.GetUserAvatar().ToString(CultureInfo.InvariantCulture));

    protected override void BindUIData()
    {
        _known = Shown;
        View._tag.Value = QuorvinVireo.Api.GetPlayerTag() ?? "";
        View._btnInvite.Object.SetActive(QuorvinVireo.Api.GetPlayerTag() != null && DeepLinkService.IsConfigured);
        ShowInput(false);
        SwitchPage(EProfilePage.kAvatar);
    }

    protected override void BindUIEvent()
    {
        View._btnClose.Clicked.Add(Close);
        View._btnPen.Clicked.Add(OnClickPen);
        View._btnInvite.Clicked.Add(Invite);
        View._name.Ended.Add(OnEndEdit);
        View._avatars.Changed.Add(() =>
        {
            GameSoundMgr.PlayAudio(GameAudioType.UIClick);
            SwitchPage(View._frames.IsOn ? EProfilePage.kFrame : EProfilePage.kAvatar);
        });
    }

    protected override void WinClose()
    {
        // Tuples compare by value, so a change that was taken back sends nothing. The frame is no
        // part of Shown, and changing it alone sends nothing either.
        if (Shown != _known && PlayerIdentityService.IsInitialized)
            PlayerIdentityService.SetProfileAsync(Shown.Name, Shown.Avatar).Forget();
    }

    void SwitchPage(EProfilePage page)
    {
        // The page starts as kNone, so the first call with kAvatar gets through.
        if (page == _page)
            return;
        _page = page;
        var isFrame = page == EProfilePage.kFrame;
        _choices = Player.FindIconsFromAvatarConfig(isFrame ? 1 : 0);
        // With ids 1, 2 and 3 in the list, id 3 gives index 2 and id 0 gives 0; an unknown id
        // gives -1, which is NoChoice, and no cell is marked.
        _chosen = FindAvatarIndex(isFrame ? Player.GetUserFrame() : Player.GetUserAvatar());
        // ShowChoice reads _page, _choices and _chosen, so they are set before the grid is filled.
        View._choice.Show(_choices.Count, ShowChoice);
        View._choice.JumpTo(0);
    }

    // Who has never chosen wears the first one.
    int FindAvatarIndex(int id) => id < 1 ? 0 : _choices.FindIndex(choice => choice.Id == id);

    void ShowChoice(SceneObject cell, int index) =>
        cell.Get<ProfileAvatarItem>()!.Show(_page, _choices[index], index == _chosen, () => Choose(index));

    void Choose(int index)
    {
        if (index == _chosen)
            return;
        _chosen = index;
        if (_page == EProfilePage.kFrame)
            Player.SetUserFrame(_choices[index].Id);
        else
            Player.SetUserAvatar(_choices[index].Id);
        View._choice.Refresh();
    }

    void OnClickPen()
    {
        View._name.SetSilently(Player.GetUserName());
        ShowInput(true);
        TouchDispatcher.Current.Select(View._name.Object);
    }

    void OnEndEdit()
    {
        // Blanks alone trim to an empty name, which leaves the old one in place; the input closes
        // either way.
        var name = View._name.Value.Trim();
        if (name == "")
            UIUtility.ShowToast("The entered name is invalid.");
        else
            Player.SetUserName(name);
        ShowInput(false);
    }

    void Invite()
    {
        var button = View._btnInvite;
        button.Interactable = false;
        DeepLinkService.GenerateInviteLink(QuorvinVireo.Api.GetPlayerTag()!, link =>
        {
            // The link may come after the window and its button are gone.
            if (button.Exists())
                button.Interactable = true;
            ClipboardHelper.CopyToClipboard(link);
            UIUtility.ShowToast(link == null ? "There is no link right now. Please try again later." : "Link copied! Send it to a friend.");
        });
    }

    void ShowInput(bool isWriting)
    {
        View._name.Object.SetActive(isWriting);
        View._btnPen.Object.SetActive(!isWriting);
        View._user.SetNameVisible(!isWriting);
    }
}
