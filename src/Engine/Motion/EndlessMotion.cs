namespace Engine;

/// <summary>Leaves it to its owner what changes, and when it is enough.</summary>
sealed class EndlessMotion : Motion
{
    readonly Action<float> _step;
    double _last;

    public EndlessMotion(Action<float> step) : base(null, 0f)
    {
        _step = step;
        Loop();
    }

    private protected override void Show(float share)
    {
        var seconds = Elapsed - _last;
        _last = Elapsed;
        _step((float)seconds);
    }
}
