/*
 * Registers its transform with an AToBAggregator under _id on the first frame, raises the
 * template's event when that id is reported as landed, and undoes both on destruction.
 */
namespace Game;

/// <summary>Makes its object the place where things of a key land, and does what the template says when one has.</summary>
public sealed class AToBTargetSubscriber : Component
{
    [Authored] internal string _id = "";
    [Authored] internal BoundEvent _aToBCompleted = new();

    AToBAggregator? _aToBAggregator;

    public void Construct(AToBAggregator? aggregator = null) => _aToBAggregator = aggregator;

    protected override void OnFirstFrame()
    {
        // An aggregator given through Construct before the first frame takes precedence over the
        // scope's; with neither, the component does nothing.
        if (_aToBAggregator == null)
            ScopeRegistry.Instance.TryResolveInScope(ClientInstaller.SCOPE_NAME, out _aToBAggregator);
        if (_aToBAggregator == null)
            return;
        _aToBAggregator.RegisterTarget(_id, Transform);
        _aToBAggregator.AToBCompleted += OnAToBCompleted;
    }

    protected override void OnDestroyed()
    {
        if (_aToBAggregator == null)
            return;
        // The transform is passed too, so that another target under the same id stays registered.
        _aToBAggregator.UnregisterTarget(_id, Transform);
        _aToBAggregator.AToBCompleted -= OnAToBCompleted;
    }

    void OnAToBCompleted(string id)
    {
        if (id == _id)
            _aToBCompleted.Raise();
    }
}
