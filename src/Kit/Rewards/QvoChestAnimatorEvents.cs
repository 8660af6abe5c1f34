namespace Kit;

/// <summary>Passes on what the clips of a chest call.</summary>
public sealed class QvoChestAnimatorEvents : Component
{
    public event Action? PlayGetRewardEffectEvent;
    public event Action? OpenChestEffectEvent;

    public void PlayGetRewardEffect() => PlayGetRewardEffectEvent?.Invoke();

    public void PlayOpenChestEffect() => OpenChestEffectEvent?.Invoke();
}
