/*
 * Pulses the scale of this object and of the nodes given to Play. After the delay, Begin takes the
 * shared slot from any other hint, and Pulse then starts itself again after each round until the
 * time is up. Stop either ends everything at once and restores the starting scale, or leaves that
 * to the check before the next round.
 */
namespace Toolbox;

/// <summary>A hint that pulses for a while. Only one does in the whole game: the latest.</summary>
public sealed class PropScaleTutorial : Component
{
    [Authored] internal float _fromScale = 1f;
    [Authored] internal float _toScale = 1.1f;
    [Authored] internal float _scaleTime = 0.8f;
    [Authored] internal float _delayTime;
    [Authored] internal float _showTime = 20f;

    IReadOnlyList<Transform> _syncScaleNodes = [];
    Motion? _delay;
    Motion? _pulse;
    double _playTime;

    public bool IsPlaying { get; private set; }

    static Latest Current => App.Current.State<Latest>();

    /// <param name="syncScaleNodes">They pulse along.</param>
    public void Play(params IReadOnlyList<Transform> syncScaleNodes)
    {
        if (IsPlaying)
            return;
        (_syncScaleNodes, IsPlaying) = (syncScaleNodes, true);
        _delay = Motion.After(_delayTime, Begin).Unscaled().Bind(this);
    }

    /// <param name="immediate">Off, the pulse under way plays out.</param>
    public void Stop(bool immediate)
    {
        // Makes the elapsed time infinite, so the next check in Pulse ends the hint.
        _playTime = double.NegativeInfinity;
        if (!immediate)
            return;
        IsPlaying = false;
        _delay?.Stop();
        _pulse?.Stop();
        SetScale(_fromScale);
        // A hint still in its delay doesn't hold the slot yet and mustn't clear another's.
        if (Current.Hint == this)
            Current.Hint = null;
    }

    protected override void OnEnabled() => SetScale(_fromScale);
    protected override void OnDisabled() => Stop(immediate: true);

    void Begin()
    {
        if (Current.Hint != this)
            Current.Hint?.Stop(immediate: true);
        Current.Hint = this;
        _playTime = App.Current.Clock.Now;
        Pulse();
    }

    void Pulse()
    {
        // With 20 and 0.8 seconds, no new round starts from 19.2 seconds on.
        if (App.Current.Clock.Now - _playTime >= _showTime - _scaleTime)
            Stop(immediate: true);
        else
            _pulse = Motion.Value(_fromScale, _toScale, _scaleTime, SetScale).Loop(2, LoopKind.Yoyo).Bind(this).Then(Pulse);
    }

    void SetScale(float scale)
    {
        Transform.LocalScale = new(scale);
        foreach (var node in _syncScaleNodes)
            if (node.Exists())
                node.LocalScale = new(scale);
    }

    sealed class Latest
    {
        public PropScaleTutorial? Hint { get; set; }
    }
}
