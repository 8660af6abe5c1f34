using System.Globalization;

namespace Game;

/// <summary>
/// The piece of furniture that comes with the level: it fills with colour as the board empties, and flies into its room
/// when the level is won.
/// </summary>
public sealed class UIUnlockRole : Component
{
    [Authored] internal Text _txtProgress = null!;
    [Authored] internal Image _imgRole = null!;

    /// <summary>The same picture without its colours, behind.</summary>
    [Authored] internal Image _imgRoleGray = null!;

    /// <summary>What it stands on while it fills.</summary>
    [Authored] internal SceneObject? _card;

    [Authored] internal SceneObject? _showFxObj;
    [Authored] internal float _moveDelay = 0.5f;
    [Authored] internal float _moveDuration = 0.5f;
    [Authored] internal float _showScale = 1f;
    [Authored] internal float _showDuration = 0.5f;

    Transform? _home;
    Vector3 _initPos;
    Vector3 _initScale;
    CollectDefine? _collect;
    Motion? _displayTween;
    Action? _callback;

    public CollectDefine? GetCollect() => _collect;
    public Sprite? GetSprite() => _imgRole.Sprite;

    public void Show(CollectDefine data)
    {
        Show(data.Icon);
        _collect = data;
    }

    public void Show(DecorateDefine data) => Show(data.Icon);

    /// <param name="progress">The share of the level that's done.</param>
    public void Progress(bool show, float progress)
    {
        // The last screws land when it's on its way.
        if (_callback != null)
            return;
        _txtProgress.Object.SetActive(show);
        _card?.SetActive(show);
        if (!show)
            return;
        _imgRole.FillAmount = progress;
        _txtProgress.Value = string.Create(CultureInfo.InvariantCulture, $"{MathF.Floor(progress * 100)}%");
    }

    /// <summary>Lets the piece fly into its room. The callback comes in any case, once.</summary>
    /// <param name="lv">The level that was won.</param>
    public void UnlockRoomItem(int lv, RoomItem item, Action callback)
    {
        Finish();
        Progress(false, 0);
        _imgRole.FillAmount = 1f;
        var player = GameData.Instance;
        var coming = player.GetLevelUnlockFurnitureName(lv);
        var (room, furniture) = player.ParseRoomProgress(lv);
        if (!Object.IsActive || _collect == null || room == null)
        {
            callback();
            return;
        }
        item._lbl_btn_tap.Object.SetActive(false);
        item._bg_tit.SetActive(player.GetUnlockingNewRoom(room.Id));
        item._img_collect.Sprite = GetSprite();
        item.Show(room, coming, furniture, isThere: false);
        if (item._unlock_room.FindFurniture(_collect.Icon) is not { } place)
        {
            item.Object.SetActive(false);
            callback();
            return;
        }
        _callback = callback;
        FlyTo(place, item._flights, () =>
        {
            item.Show(room, coming, furniture, isThere: true);
            Transform.LocalScale = Vector3.Zero;
            Linger(item);
        });
    }

    public void ShowFxObj(bool show)
    {
        // Off first, so that it begins anew.
        _showFxObj?.SetActive(false);
        _showFxObj?.SetActive(show);
    }

    public void ResetPosAndScale()
    {
        Transform.SetParent(_home, keepWorld: false);
        (Transform.LocalPosition, Transform.LocalScale) = (_initPos, _initScale);
    }

    protected override void OnCreated()
    {
        (_home, _initPos, _initScale) = (Transform.Parent, Transform.LocalPosition, Transform.LocalScale);
        ShowFxObj(false);
    }

    protected override void OnDisabled()
    {
        _collect = null;
        if (!App.Current.IsQuitting)
            Finish();
    }

    void Show(string icon)
    {
        Object.SetActive(true);
        Finish();
        ResetPosAndScale();
        ShowFxObj(false);
        // Alone: with the set "rooms" the pictures of all rooms would come, into every level.
        UIUtility.LoadSprite(_imgRole, icon);
        _imgRoleGray.Sprite = _imgRole.Sprite;
    }

    void FlyTo(Transform place, Transform sky, Action arrived)
    {
        Transform.SetParent(sky, keepWorld: true);
        ShowFxObj(true);
        Transform.ScaleTo(_initScale * _showScale, _moveDuration).Delay(_moveDelay);
        Transform.MoveTo(place.Position with { Z = Transform.Position.Z }, _moveDuration).Delay(_moveDelay).Then(arrived);
    }

    // Who has never decorated takes a look at the room for as long as they like.
    void Linger(RoomItem item)
    {
        if (!GameData.Instance.GetUnlockDecorateFirst())
        {
            _displayTween = Motion.After(_showDuration, Finish).Unscaled();
            return;
        }
        GameData.Instance.SetUnlockDecorateFirst();
        item._lbl_btn_tap.Object.SetActive(true);
        item._lbl_btn_tap.Clicked.RemoveAll();
        item._lbl_btn_tap.Clicked.Add(Finish);
    }

    void Finish()
    {
        Object.StopMotions();
        _displayTween?.Stop();
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }
}
