using System.Collections;

namespace Toolbox;

/// <summary>Tells one click from several quick ones; a single one is known when the time for the next has passed.</summary>
public sealed class ZynDoubleClick : Component, IClickable
{
    [Authored] internal float interval = 0.2f;

    int _tap;

    public Action? onClick { get; set; }
    public Action? onDoubleClick { get; set; }

    void IClickable.OnClick(Pointer pointer)
    {
        if (_tap++ == 0)
            StartRoutine(Report());
    }

    // The wait ends with it, and the next click begins a new one.
    protected override void OnDisabled() => _tap = 0;

    IEnumerator Report()
    {
        yield return Wait.Seconds(interval);
        var call = _tap > 1 ? onDoubleClick : onClick;
        _tap = 0;
        call?.Invoke();
    }
}
