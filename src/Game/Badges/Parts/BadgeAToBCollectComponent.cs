using Toolbox;

namespace Game;

/// <summary>Lets a thing fly between the badge and the place where such things are counted.</summary>
public sealed class BadgeAToBCollectComponent : BadgeComponentView<BadgeCollectComponentModel>
{
    /// <summary>Flies by an <see cref="AtoB"/> or an <see cref="AtoBController"/>, and may show what with a <see cref="PropIconChanger"/>.</summary>
    [Authored] internal Template _atoBPrefab = null!;

    /// <summary>The counters' key, to which the kind is added: "booster_kAddHole" of "booster".</summary>
    [Authored] internal string _targetId = "";

    [Authored] internal float _duration = 1f;
    [Authored] internal BoundEvent _startCollect = new();
    [Authored] internal BoundEvent _endCollect = new();

    AToBAggregator? _aggregator;
    LobbyCanvas? _lobbyCanvas;

    public void Construct(AToBAggregator aggregator, LobbyCanvas lobbyCanvas) => (_aggregator, _lobbyCanvas) = (aggregator, lobbyCanvas);

    protected override void Follow(BadgeCollectComponentModel model) => model.StartCollect += Fly;
    protected override void Leave(BadgeCollectComponentModel model) => model.StartCollect -= Fly;

    void Fly(Vector3? point)
    {
        var model = _data!;
        var id = $"{_targetId}_{model.PropType}";
        _startCollect.Raise();
        if ((point ?? _aggregator?.GetTargetById(id)?.Position) is not { } there || _lobbyCanvas.IsMissing())
        {
            Land();
            return;
        }
        var (from, to) = model.IsReversed ? (there, Transform.Position) : (Transform.Position, there);
        var flight = _atoBPrefab.Copy(_lobbyCanvas.AToBsParent);
        flight.Transform.Position = from;
        flight.Get<PropIconChanger>()?.ChangeIcon(model.PropType);
        if (flight.Get<AtoB>() is { } carrier)
            carrier.Play(flight.Transform, from, to, _duration, Arrive);
        else if (flight.Get<AtoBController>() is { } follower)
            follower.Play(new(null, from, to, Quaternion.Identity, Vector3.One, AtoBMethod.Time, _duration), Arrive);
        else
            Arrive();

        void Arrive()
        {
            flight.Destroy();
            Land();
        }

        void Land()
        {
            _aggregator?.FireAToBCompleted(id);
            model.FireCollectionCompleted();
            _endCollect.Raise();
        }
    }
}
