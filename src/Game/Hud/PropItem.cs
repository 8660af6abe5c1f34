using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// What the player has of a booster or of coins. Rewards of that kind fly to its picture, and a press opens the shop.
/// </summary>
public sealed class PropItem : Component
{
    const float RunSeconds = 0.6f;

    [Authored] internal EPropType _propType;
    [Authored] internal Image? _propImg;
    [Authored] internal Button? _propBtn;
    [Authored] internal SceneObject? _countObj;

    /// <summary>Nobody needs to be told that they have none.</summary>
    [Authored] internal bool _hidesZero;

    [Authored] internal Text? _countTxt;
    [Authored] internal Image? _addImg;

    Motion? _run;
    int _count;

    public EPropType PropType => _propType;
    public Image? PropImage => _propImg;

    // Tickets are of the time before there were coins.
    bool IsOfUse => _propType switch
    {
        EPropType.kGold => GameData.Instance.IsGoldEnabled,
        EPropType.kAdRoll or EPropType.kReviveRoll => !GameData.Instance.IsGoldEnabled,
        _ => true,
    };

    /// <summary>The sign that more can be had here.</summary>
    public void ShowAdd(bool show) => _addImg.OrNull()?.Object.SetActive(show);

    /// <summary>Shows a count at once, whatever the player has.</summary>
    public void SetCount(int count)
    {
        _run?.Stop();
        Write(count);
    }

    /// <summary>Runs to what the player has by now.</summary>
    public void RefreshCount(object? data = null)
    {
        var (from, to) = (_count, GameData.Instance.GetPropCount(_propType));
        _run?.Stop();
        if (from != to)
            _run = Motion.Value(0f, 1f, RunSeconds, share => Write(from + (int)Math.Round((to - from) * (double)share))).Eased(Ease.OutCubic).Bind(this);
    }

    protected override void OnEnabled()
    {
        if (!IsOfUse)
        {
            Object.SetActive(false);
            return;
        }
        SetCount(GameData.Instance.GetPropCount(_propType));
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, RefreshCount);
        UIUtility.AddRewardTarget(RewardData.ConvertToRewardType(_propType), _propImg?.Transform);
    }

    protected override void OnDisabled()
    {
        _run?.Stop();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_PROPS, RefreshCount);
        UIUtility.RemoveRewardTarget(RewardData.ConvertToRewardType(_propType), _propImg?.Transform);
    }

    protected override void OnFirstFrame() => _propBtn?.Clicked.Add(OpenShop);

    void Write(int count)
    {
        _count = count;
        _countObj.OrNull()?.SetActive(count > 0 || !_hidesZero);
        _countTxt!.Value = _propType == EPropType.kGold ? GameUtil.FormatCurrencyNum(count) : count.ToString(CultureInfo.InvariantCulture);
    }

    static void OpenShop()
    {
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        ShopMediator.Show();
    }
}
