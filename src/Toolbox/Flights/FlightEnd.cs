namespace Toolbox;

/// <summary>The call for which somebody waits at the end of a flight. It comes once, whatever becomes of the flight.</summary>
sealed class FlightEnd
{
    Action? _reached;
    bool _isAhead;

    /// <summary>An earlier flight that never got to its end counts as ended.</summary>
    public void Expect(Action? reached)
    {
        Reach();
        (_reached, _isAhead) = (reached, true);
    }

    /// <summary>Calls somebody else instead, unless it's too late.</summary>
    public void Redirect(Action reached)
    {
        if (_isAhead)
            _reached = reached;
    }

    public void Reach()
    {
        // Forgotten first: the call may start the next flight.
        var reached = _reached;
        (_reached, _isAhead) = (null, false);
        reached?.Invoke();
    }
}
