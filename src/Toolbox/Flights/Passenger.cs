namespace Toolbox;

/// <summary>What a flight carries, and where that was before.</summary>
sealed class Passenger
{
    Transform? _thing;
    Transform? _initialParent;

    public void Board(Transform? thing, Transform carrier)
    {
        // What holds the carrier itself can't ride on it.
        if (thing == null || thing == carrier || carrier.IsBelow(thing))
            return;
        (_thing, _initialParent) = (thing, thing.Parent);
        thing.SetParent(carrier);
        thing.LocalPosition = Vector3.Zero;
    }

    public void Leave()
    {
        if (_thing.Exists())
            _thing.SetParent(_initialParent.OrNull());
        _thing = null;
    }
}
