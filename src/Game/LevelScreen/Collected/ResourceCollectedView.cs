using System.Globalization;

namespace Game;

/// <summary>Counts what the player collects on the board for one event. It shows itself when it appears.</summary>
public sealed class ResourceCollectedView : Component
{
    [Authored] internal Image? _resourceIcon;
    [Authored] internal Text? _amount;
    [Authored] internal Animator? _animator;
    [Authored] internal string _collectTrigger = "Collect";
    [Authored] internal string _appearTrigger = "Appear";

    /// <summary>Where collected things fly to.</summary>
    public RectTransform? ResourceTransform => _resourceIcon?.Rect;

    public void Collect(int current, int max, bool playCollect)
    {
        _amount!.Value = string.Create(CultureInfo.InvariantCulture, $"{current}/{max}");
        if (playCollect)
            PlayCollectAnim();
    }

    public void PlayAppear() => Trigger(_appearTrigger);
    public void PlayCollectAnim() => Trigger(_collectTrigger);

    public Task SetIconAsync(string iconAddress) => UIUtility.LoadAddressableSpriteAsync(_resourceIcon, iconAddress, isUseNull: false);

    void Trigger(string name)
    {
        if (name.Length > 0)
            _animator?.SetTrigger(name);
    }
}
