namespace Kit;

/// <summary>A reward of the pass. Collected, it flies to where the game keeps it.</summary>
public sealed class PassRewardView : OfferRewardView
{
    public override async Task CreateCollectEffect()
    {
        if (!Announce(out var amount) || RewardCollectViewer.Instance is not { } viewer)
            return;
        await (QvoOverrides.PassRewardCustomParticles
            ? viewer.CreateCustomCollectEffect(Model!.SpriteKey, Sprite, amount, Transform.Position)
            : viewer.CreateNewCollectEffect(Sprite, amount, Transform.Position));
    }
}
