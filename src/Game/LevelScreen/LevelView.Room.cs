namespace Game;

/// <summary>The piece of furniture that comes with the level.</summary>
public sealed partial class LevelView
{
    [Authored] internal UIUnlockRole? _unlockRole;

    /// <summary>The room into which it moves.</summary>
    [Authored] internal RoomItem? _roomItem;

    public bool IsUnlockRoleVisible => _unlockRole is { Object.IsActive: true };

    public void ShowUnlockRole(CollectDefine item, float progress)
    {
        _unlockRole?.Show(item);
        UpdateUnlockRoleProgress(progress);
    }

    public void UpdateUnlockRoleProgress(float progress) => _unlockRole?.Progress(show: true, progress);
    public void HideUnlockRole() => _unlockRole?.Object.SetActive(false);

    public CollectDefine? GetUnlockCollect() => _unlockRole?.GetCollect();
    public Vector3 GetUnlockRoleWorldPos() => _unlockRole?.Transform.Position ?? Vector3.Zero;

    /// <summary>Lets the piece fly into its room. The callback comes in any case, once.</summary>
    public void StartRoomUnlockAnimation(int curId, Action callback)
    {
        if (_unlockRole == null || _roomItem == null)
            callback();
        else
            _unlockRole.UnlockRoomItem(curId, _roomItem, callback);
    }

    public void HideRoomPreview() => _roomItem?.Object.SetActive(false);

    /// <summary>The result comes over the fading room; between them the bright board would flash.</summary>
    public void FadeRoomPreview()
    {
        if (_roomItem is { Object.IsActive: true })
            _roomItem.Object.Get<Animator>()!.SetTrigger("Leave");
    }
}
