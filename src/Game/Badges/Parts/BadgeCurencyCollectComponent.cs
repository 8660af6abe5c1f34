using Toolbox;

namespace Game;

/// <summary>Pours what was won into the badge as soon as that appears.</summary>
public sealed class BadgeCurencyCollectComponent : BadgeComponentView<BadgeCollectComponentModel>
{
    [Authored] internal UICurrencyCollect _fx = null!;

    /// <summary>From where it comes, if that is known; otherwise from where the template has it.</summary>
    [Authored] internal string _targetId = "";

    AToBAggregator? _aggregator;

    public void Construct(AToBAggregator aggregator) => _aggregator = aggregator;

    protected override void Follow(BadgeCollectComponentModel model) => Pour(model).Forget();

    protected override void Leave(BadgeCollectComponentModel model) { }

    async Task Pour(BadgeCollectComponentModel model)
    {
        model.FireStartColect();
        // Until the badge has its place in the column.
        await Frames.Next(Life);
        if (_aggregator?.GetTargetById(_targetId) is { } source)
        {
            _fx.Transform.Position = source.Position;
            _fx.startTarget = source;
        }
        _fx.Object.SetActive(true);
        _fx.PlayCurrencyFly(model.FireCollectionCompleted);
    }
}
