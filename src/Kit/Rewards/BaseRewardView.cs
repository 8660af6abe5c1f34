namespace Kit;

/// <summary>One reward on the screen, with two ways to leave it.</summary>
public abstract class BaseRewardView : Component
{
    /// <param name="key">Names the reward to those that it flies to.</param>
    public abstract void Load(string text, string key, Sprite? icon);

    public abstract void SetRewardIconScale(float newScale);

    /// <summary>Collects it where it stands.</summary>
    public abstract Task FadeCollectAsync();

    /// <summary>Collects it by a flight to the target.</summary>
    public abstract Task AtoBCollect(Transform? target);

    /// <summary>Back to the look before it was collected.</summary>
    public abstract void ResetAnimaState();

    public void FadeCollect() => FadeCollectAsync().Forget();
}
