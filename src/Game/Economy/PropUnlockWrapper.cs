using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <summary>
/// The place of a booster's button: locked until the player has come far enough, and introduced on the level on which it
/// opens.
/// </summary>
public sealed class PropUnlockWrapper : Component
{
    [Authored] internal EPropType _propType;
    [Authored] internal Button? _btnProp;

    /// <summary>Where won boosters of this kind fly to.</summary>
    [Authored] internal Image? _propIcon;

    [Authored] internal SceneObject? _objNormal;
    [Authored] internal SceneObject? _objLock;
    [Authored] internal Text? _lblUnlockLv;

    Action? _displayed;

    public EPropType PropType => _propType;
    public Button BtnProp => _btnProp!;
    public Image PropIcon => _propIcon!;
    public bool IsUnlock { get; private set; }

    public void SetUnlock(bool unlock)
    {
        IsUnlock = unlock;
        _objNormal.OrNull()?.SetActive(unlock);
        _objLock.OrNull()?.SetActive(!unlock);
        _btnProp?.Interactable = unlock;
    }

    public void RefreshUnlock()
    {
        var level = PropUnlockMgr.Instance.GetUnlockLevel(_propType);
        _lblUnlockLv?.Value = string.Create(CultureInfo.InvariantCulture, $"LEVEL {level}");
        SetUnlock(GameData.Instance.CurId >= level);
    }

    /// <summary>Introduces the booster when it has just opened.</summary>
    /// <param name="callback">Called once, when the player has seen it or there is nothing to see.</param>
    public void TryDisplayUnlock(Action callback)
    {
        var unlocks = PropUnlockMgr.Instance;
        if (unlocks.GetUnlockLevel(_propType) != GameData.Instance.CurId || unlocks.IsUnlockDisplayed(_propType))
        {
            callback();
            return;
        }
        _displayed = callback;
        if (ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME, out var popups))
            popups.CloseAllPopups();
        UIManager.Instance.CloseUI(BaseSettingMediator.s_view);
        UIManager.Instance.CloseUI(BoxMediator.s_view);
        DebugPanel.Instance?.CloseDebugWindow();
        UIManager.Instance.ShowUI(UnlockPropMediator.s_view, data: this);
    }

    /// <param name="use">The player has pressed the booster in the introduction.</param>
    public void OnDisplayOver(bool use)
    {
        if (use && _btnProp.Exists() && GameData.Instance.GetPropCount(_propType) > 0)
        {
            // So that there is something to sweep.
            if (_propType == EPropType.kCleanScrews)
                Desktop.Instance?.HoleQueue.FillCleanScrews();
            _btnProp.Click();
        }
        var displayed = _displayed;
        _displayed = null;
        displayed?.Invoke();
    }

    protected override void OnEnabled() => UIUtility.AddRewardTarget(RewardData.ConvertToRewardType(_propType), _propIcon?.Transform);
    protected override void OnDisabled() => UIUtility.RemoveRewardTarget(RewardData.ConvertToRewardType(_propType), _propIcon?.Transform);
}
