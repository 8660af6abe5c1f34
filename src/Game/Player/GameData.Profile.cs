using Runtime;

namespace Game;

/// <summary>The player's name and picture.</summary>
public sealed partial class GameData
{
    const string AvatarAddress = "userAvatarIconAddress";
    const string ProfileChanged = "profileChanged";
    const int Avatar = 0;
    const int Frame = 1;

    public string GetUserName() => Stored.GetText("userName") is not "" and var name ? name : "Player";

    public void SetUserName(string name)
    {
        if (name == GetUserName())
            return;
        Stored.Together(() =>
        {
            Stored.SetText("userName", name);
            NoteChange();
        });
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.USER_NAME_CHANGED);
    }

    public int GetUserAvatar() => Stored.GetInt("userAvatar");

    public void SetUserAvatar(int id)
    {
        if (id == GetUserAvatar())
            return;
        Stored.Together(() =>
        {
            Stored.SetInt("userAvatar", id);
            Stored.SetText(AvatarAddress, GetUserAvatarIcon(id));
            NoteChange();
        });
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.USER_AVATAR_CHANGED);
    }

    /// <summary>The address of the player's picture.</summary>
    public string GetUserAvatarIcon()
    {
        if (Stored.GetText(AvatarAddress) == "")
            Stored.SetText(AvatarAddress, GetUserAvatarIcon(GetUserAvatar()));
        return Stored.GetText(AvatarAddress);
    }

    public string GetUserAvatarIcon(int avatarId) => GetIconFromAvatarConfig(Avatar, avatarId);

    public int GetUserFrame() => Stored.GetInt("userFrame");

    public void SetUserFrame(int id)
    {
        if (id == GetUserFrame())
            return;
        Stored.Together(() =>
        {
            Stored.SetInt("userFrame", id);
            NoteChange();
        });
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.USER_AVATAR_CHANGED);
    }

    public string GetUserFrameIcon() => GetIconFromAvatarConfig(Frame, GetUserFrame());

    /// <summary>The address of a face, type 0, or a frame, type 1. An unknown one looks like the first.</summary>
    public string GetIconFromAvatarConfig(int iconType, int iconId)
    {
        var icons = FindIconsFromAvatarConfig(iconType);
        return (icons.LastOrDefault(icon => icon.Id == iconId) ?? icons.FirstOrDefault())?.UserAvatar ?? "";
    }

    /// <summary>Null while nothing was chosen.</summary>
    CloudProfile? Profile =>
        new CloudProfile(GetUserName(), GetUserAvatar(), GetUserFrame(), Stored.GetInt(ProfileChanged)) is var profile && profile != new CloudProfile("Player", 0, 0, 0) ? profile : null;

    /// <summary>Takes over what the player has chosen on another device.</summary>
    void Wear(CloudProfile? profile)
    {
        if (profile == null || profile == Profile)
            return;
        Stored.Together(() =>
        {
            SetUserName(profile.Name);
            SetUserAvatar(profile.Avatar);
            SetUserFrame(profile.Frame);
            Stored.SetInt(ProfileChanged, profile.Changed);
        });
    }

    // The latest choice counts, also in the minute of the one that the cloud knows, or when that was made by a clock that was ahead.
    void NoteChange()
    {
        var now = (int)(App.Current.Clock.UtcNow.ToUnixTimeSeconds() / 60);
        Stored.SetInt(ProfileChanged, Math.Max(now, (_cloudBooks.Value.Copy.Profile?.Changed ?? 0) + 1));
        SocialManager.Instance.MarkGameDataDirty(isInAdvance: false);
    }

    public List<AvatarDefine> FindIconsFromAvatarConfig(int iconType) =>
        [.. ConfigPool.Get<AvatarConfig>().Datas.Where(icon => icon.AvatarType == iconType)];
}
