/*
 * Draws the player's name, picture and frame from GameData whenever the component is enabled, and
 * again on each change event heard while it stays enabled. The events carry no data, so the
 * handlers read the current values themselves. A tap on the button opens the profile window.
 */
using Runtime;

namespace Game;

/// <summary>The player's name and picture, which follow the profile.</summary>
public sealed class UIUserAvatar : Component
{
    [Authored] internal Image? _img_avatar;
    [Authored] internal Image? _img_frame;
    [Authored] internal Text? _lbl_name;

    /// <summary>Opens the profile.</summary>
    [Authored] internal Button? _btn_profit;

    public void SetNameVisible(bool visible) => _lbl_name?.Object.SetActive(visible);

    protected override void OnFirstFrame() => _btn_profit?.Clicked.Add(static () => UIManager.Instance.ShowUI(ProfileMediator.s_view));

    protected override void OnEnabled()
    {
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.USER_NAME_CHANGED, ShowName);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.USER_AVATAR_CHANGED, ShowAvatar);
        ShowName();
        ShowAvatar();
    }

    /// <summary>
    /// Must take off the same two handlers that OnEnabled added; changes missed from here on are
    /// made up for when OnEnabled draws both again.
    /// </summary>
    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.USER_NAME_CHANGED, ShowName);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.USER_AVATAR_CHANGED, ShowAvatar);
    }

    void ShowName()
    {
        if (_lbl_name != null)
            _lbl_name.Value = GameData.Instance.GetUserName();
    }

    void ShowAvatar()
    {
        UIUtility.LoadAddressableSprite(_img_avatar, GameData.Instance.GetUserAvatarIcon());
        UIUtility.LoadAddressableSprite(_img_frame, GameData.Instance.GetUserFrameIcon());
    }
}
