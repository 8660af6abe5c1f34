using System.Globalization;
using Runtime;

namespace Game;

/// <summary>The card on which a won piece moves into its room.</summary>
public sealed class RoomItem : GameView
{
    [Authored] internal Text _lbl_name = null!;
    [Authored] internal Image _pb_yellow = null!;
    [Authored] internal Text _lbl_step = null!;

    /// <summary>The piece that moves in.</summary>
    [Authored] internal Image _img_collect = null!;

    [Authored] internal UIUnlockRoom _unlock_room = null!;

    /// <summary>Announces a new room.</summary>
    [Authored] internal SceneObject _bg_tit = null!;

    /// <summary>Invites to go on.</summary>
    [Authored] internal Button _lbl_btn_tap = null!;

    /// <summary>What flies into the room flies in here.</summary>
    [Authored] internal Transform _flights = null!;

    /// <param name="isThere">Whether the piece that comes has arrived.</param>
    public void Show(RoomDefine room, string comingFurniture, IReadOnlyCollection<string> furniture, bool isThere)
    {
        Object.SetActive(true);
        _lbl_name.Value = room.Name;
        _unlock_room.Refresh(0, room, 0, comingFurniture, furniture, isThere);
        var (unlocked, total) = GameData.Instance.GetUnlockFurnituresCount(room.Id);
        _lbl_step.Value = string.Create(CultureInfo.InvariantCulture, $"{unlocked}/{total}");
        _pb_yellow.FillAmount = total == 0 ? 0 : unlocked / (float)total;
    }
}
