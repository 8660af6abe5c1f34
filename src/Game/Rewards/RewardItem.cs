namespace Game;

/// <summary>The place of one reward in a window: its picture and its amount.</summary>
public sealed class RewardItem : Component
{
    [Authored] internal Image? _icon;
    [Authored] internal Text? _amount;

    public Image? Icon => _icon;
    public Text? Amount => _amount;

    public void Show(RewardData data, string propPrefix = "x", string goldPrefix = "", int goldId = 1)
    {
        if (_icon != null)
            UIUtility.LoadSprite(_icon, RewardData.GetRewardMaterials(data.type, data.num, goldId));
        if (_amount != null)
            _amount.Value = RewardData.GetRewardNumberStr(data.type, data.num, propPrefix, goldPrefix);
    }
}
