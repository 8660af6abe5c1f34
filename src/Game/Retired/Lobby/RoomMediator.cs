/*
 * Shows a room's role picture and rewards, and hands the rewards over once the video button
 * reports back. InitData fetches the list once into _rewards, so that what BindUIData shows and
 * what OnVideoWatched adds come from the same list. The close button adds nothing.
 */
using Runtime;

namespace Game;

/// <summary>Celebrates a furnished room, whose row it gets, and gives its rewards for a video.</summary>
public sealed class RoomMediator : GameMediator<RoomView>
{
    public static readonly UIInfo s_view = UIInfo.Of<RoomMediator>("Login", "roomView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    const string RolePrefix = "role_";

    IReadOnlyList<RewardData> _rewards = [];

    protected override void InitData() => _rewards = GameData.Instance.GetRoomRewards();

    protected override void BindUIData()
    {
        if (View.Data is RoomDefine room)
            ShowRole(room);
        for (var i = 0; i < View._rewards.Length; i++)
        {
            // Places without a reward are hidden: with two rewards and three places, the last one
            // goes.
            View._rewards[i].Object.SetActive(i < _rewards.Count);
            if (i < _rewards.Count)
                View._rewards[i].Show(_rewards[i]);
        }
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Close);
        View._btn_video.AddListener(OnVideoWatched);
    }

    protected override void WinClose() => CrossCtxEvtManager.PubEvt(CrossConst.SHOW_ROOM_FINISHED, null);

    void ShowRole(RoomDefine room)
    {
        // Takes the first piece of this room whose icon name starts with the prefix; without one
        // the picture stays as it is.
        var role = ConfigPool.Get<CollectConfig>().Datas.FirstOrDefault(piece => piece.RoomId == room.Id && piece.Icon.StartsWith(RolePrefix, StringComparison.Ordinal));
        if (role != null)
            UIUtility.LoadSpriteFromAtlas(View._img_role, role.Icon, "Customer", "rooms");
    }

    // Also those for which there was no place.
    void OnVideoWatched()
    {
        GameData.Instance.AddRewards(_rewards);
        Close();
    }
}
