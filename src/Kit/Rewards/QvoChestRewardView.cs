using System.Globalization;

namespace Kit;

/// <summary>The reward that has just come out of a chest.</summary>
public sealed class QvoChestRewardView : Component
{
    [Authored] internal Image? _image;
    [Authored] internal Text? _text;

    /// <summary>The parameter that is shown, if the reward has it.</summary>
    [Authored] internal string _parameterName = CallToAction.AMOUNT;

    public void Init(CallToAction reward)
    {
        _image!.Sprite = QvoExtensions.ToSprite(reward.Sprite);
        _text!.Value = Convert.ToString(reward.Parameters?.GetValueOrDefault(_parameterName), CultureInfo.InvariantCulture) ?? "";
    }
}
