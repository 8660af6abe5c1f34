namespace Kit;

/// <summary>A reward whose own picture flies to the player's things, in place of a swarm: for offers of which one is chosen.</summary>
public sealed class DecoyOfferRewardView : OfferRewardView
{
    const float Swollen = 1.5f, Settled = 1.2f;
    const float SwellTime = 0.2f, SettleTime = 0.15f, FlightTime = 0.5f;

    /// <summary>Ends when the picture has taken off.</summary>
    public override async Task CreateCollectEffect()
    {
        var target = QuorvinVireo.Api.CollectRewardHolder.OrNull() ?? RewardCollectViewer.Instance?.Target;
        if (!Announce(out _) || _image == null || target == null)
            return;
        var copy = _image.Object.Copy(_image.Transform.Parent);
        copy.Name = "RewardCopy";
        copy.Get<Image>()!.IsTouchable = false;
        // Its window may be closing already.
        if (RewardCollectViewer.Instance is { } viewer)
            copy.Transform.SetParent(viewer.Transform, keepWorld: true);
        var size = copy.Transform.LocalScale;
        _ = Motion.Sequence()
            .Append(copy.Transform.ScaleTo(size * Swollen, SwellTime).Eased(Ease.OutBack))
            .Append(copy.Transform.ScaleTo(size * Settled, SettleTime).Eased(Ease.OutQuad))
            .Append(copy.Transform.MoveTo(target.Position, FlightTime).Eased(Ease.InCubic))
            .Join(copy.Transform.ScaleTo(0f, FlightTime).Eased(Ease.InCubic))
            .Then(copy.Destroy)
            .Bind(copy);
        await Frames.Seconds(SwellTime + SettleTime);
    }
}
