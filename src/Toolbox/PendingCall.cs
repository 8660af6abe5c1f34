namespace Toolbox;

/// <summary>The call for which somebody waits at the end of something. It comes once, whatever becomes of that.</summary>
public sealed class PendingCall
{
    Action? _call;
    bool _isAhead;

    /// <summary>Who waited before is called now: there is nothing left to wait for.</summary>
    public void Expect(Action? call)
    {
        Come();
        (_call, _isAhead) = (call, true);
    }

    /// <summary>Calls somebody else instead, unless it's too late.</summary>
    public void Redirect(Action call)
    {
        if (_isAhead)
            _call = call;
    }

    public void Come()
    {
        // Forgotten first: the call may start the next round.
        var call = _call;
        (_call, _isAhead) = (null, false);
        call?.Invoke();
    }
}
