namespace Game;

/// <summary>Places its visible children in a centred row, at once or by a short move.</summary>
public abstract class LayoutQueue : Component
{
    [Authored] internal Vector3 _space;

    /// <summary>From this many on they stand closer together; 0 is never.</summary>
    [Authored] internal int _narrowCount;
    [Authored] internal Vector3 _narrowSpace;
    [Authored] internal float _duration = 0.2f;

    public void Layout(bool tween)
    {
        var count = CountVisible();
        var step = _narrowCount > 0 && count >= _narrowCount ? _narrowSpace : _space;
        var place = step * (-0.5f * (count - 1));
        foreach (var child in Transform.Children)
        {
            child.StopMotions();
            if (!child.Object.IsActiveSelf)
            {
                // Where it belongs once it appears, so that it doesn't come sliding through the others.
                child.LocalPosition = place - step / 2f;
                continue;
            }
            if (tween)
                child.MoveLocalTo(place, _duration);
            else
                child.LocalPosition = place;
            place += step;
        }
    }

    private protected int CountVisible()
    {
        var count = 0;
        foreach (var child in Transform.Children)
            if (child.Object.IsActiveSelf)
                count++;
        return count;
    }
}
