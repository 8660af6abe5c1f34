using Runtime;

namespace Game;

/// <summary>A picture or a frame that the player can choose. Frames are shown around the player's own picture.</summary>
public sealed class ProfileAvatarItem : GameView
{
    [Authored] internal SceneObject _chosen = null!;
    [Authored] internal Button _button = null!;
    [Authored] internal Image _icon = null!;
    [Authored] internal Image _frame = null!;

    public void Show(EProfilePage page, AvatarDefine choice, bool isChosen, Action choose)
    {
        _chosen.SetActive(isChosen);
        _frame.Object.SetActive(page == EProfilePage.kFrame);
        UIUtility.LoadAddressableSprite(_icon, page == EProfilePage.kFrame ? GameData.Instance.GetUserAvatarIcon() : choice.UserAvatar);
        if (page == EProfilePage.kFrame)
            UIUtility.LoadAddressableSprite(_frame, choice.UserAvatar);
        _button.Clicked.RemoveAll();
        _button.Clicked.Add(choose);
    }
}
