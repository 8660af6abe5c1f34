namespace Engine;

/// <summary>Some states of an animator, of which one plays at a time.</summary>
public sealed class AnimatorLayer
{
    readonly Animator _animator;
    readonly AnimatorStates _states;
    readonly List<DrivenMember> _members = [];
    readonly Dictionary<AnimationClip, ClipBinding[]> _bindings = [];
    AnimatorState? _state;
    ClipBinding[] _driven = [];
    double _time;
    double _calledUntil;
    float _fade;
    float _faded;
    int _enteredIn = -1;
    bool _isPuttingBack;
    bool _isSettled;

    internal AnimatorLayer(Animator animator, AnimatorStates states) => (_animator, _states) = (animator, states);

    /// <summary>The name of the state it is in; empty without one.</summary>
    public string State => _state?.Name ?? "";

    /// <summary>How often the state has played: 0.5 in its middle, 2.5 in the middle of its third round. It passes 1 for clips that don't repeat as well.</summary>
    public float NormalizedTime => _state == null ? 0f : (float)(_time / _state.Length);

    public bool IsFading => _faded < _fade;

    /// <summary>The clip of the state it is in.</summary>
    public AnimationClip? Clip => _state?.Clip;

    internal float StateLength => _state?.Length ?? 0f;

    internal bool Has(string state) => _states.Find(state) != null;

    internal void Start()
    {
        if (_state == null && _states.States is [var first, ..])
            Enter(first, 0f, 0f);
    }

    internal void Play(string state, float normalizedTime, float fade) => Enter(_states.Find(state)!, normalizedTime, fade);

    internal void Step(Clock clock) =>
        Advance(clock.Frame == _enteredIn ? 0f : _animator.IsUnscaled ? clock.UnscaledDelta : clock.Delta);

    internal void Advance(float seconds)
    {
        if (_state == null)
            return;
        seconds *= _animator.Speed;
        _time += seconds * _state.Speed * (_state.SpeedNumber.Length == 0 ? 1f : _animator.GetNumber(_state.SpeedNumber, 1f));
        CallEvents();
        TakeWay();
        ShowPose(seconds);
    }

    /// <summary>Leaves its state and everything as it was before.</summary>
    internal void Reset()
    {
        _state = null;
        for (var i = 0; i < _members.Count; i++)
        {
            _members[i].Begin();
            // A clip may end by switching off the animator's own object: that stands.
            if (_members[i].Target != _animator.Object)
                _members[i].PutBack(1f);
        }
    }

    void Enter(AnimatorState state, float normalizedTime, float fade)
    {
        _state = state;
        _time = normalizedTime * state.Length;
        _calledUntil = _time - 1e-6;
        _enteredIn = App.Current.Clock.Frame;
        _driven = state.Clip == null ? [] : BindingsOf(state.Clip);
        foreach (var member in _members)
            member.Begin();
        foreach (var binding in _driven)
            binding.Member.Drive();
        (_fade, _faded) = (fade, 0f);
        (_isPuttingBack, _isSettled) = (state.Clip is not { _keepsRest: true }, false);
        // The animators of this frame may be through, and the picture still to come.
        ShowPose(0f);
    }

    // Found once; anew only when something below was destroyed in the meantime.
    ClipBinding[] BindingsOf(AnimationClip clip)
    {
        if (_members.RemoveAll(static member => member.Target.IsDestroyed) > 0)
            _bindings.Clear();
        if (!_bindings.TryGetValue(clip, out var bindings))
            _bindings[clip] = bindings = ClipBinding.Bind(clip, _animator.Object, _members);
        return bindings;
    }

    void CallEvents()
    {
        if (_state?.Clip is not { _events.Count: > 0 } clip || _time <= _calledUntil)
            return;
        var (from, to, state) = (_calledUntil, _time, _state);
        _calledUntil = _time;
        var lastRound = clip.IsLooping ? (int)(to / state.Length) : 0;
        for (var round = clip.IsLooping ? (int)(Math.Max(0, from) / state.Length) : 0; round <= lastRound; round++)
            for (var i = 0; i < clip._events.Count; i++)
            {
                var due = clip._events[i].Time + (double)round * state.Length;
                if (due <= from || due > to)
                    continue;
                Call(clip._events[i]);
                if (_state != state || !_animator.IsRunning)
                    return;
            }
    }

    void Call(ClipEvent call)
    {
        var components = _animator.Object.Components;
        for (var i = 0; i < components.Count; i++)
            BoundCall.TryInvoke(components[i], call.Method, call.Argument);
    }

    void TakeWay()
    {
        if (_state == null)
            return;
        foreach (var way in _states.Ways)
        {
            if (!IsOpen(way) || _states.Find(way.To) is not { } next)
                continue;
            var isTriggered = UseTriggers(way);
            // A way from everywhere into the running state starts it again only when a trigger comes after its end.
            if (next == _state && way.From.Length == 0 && (!isTriggered || _state.IsLooping || NormalizedTime < 1f))
                continue;
            Enter(next, 0f, way.Fade);
            return;
        }
    }

    bool IsOpen(AnimatorTransition way)
    {
        if (way.From.Length > 0 && way.From != State)
            return false;
        foreach (var condition in way.When)
            if (!condition.Holds(_animator, this))
                return false;
        return true;
    }

    bool UseTriggers(AnimatorTransition way)
    {
        var any = false;
        foreach (var condition in way.When)
            if (condition.Test == AnimatorTest.Trigger)
            {
                _animator.ResetTrigger(condition.Parameter);
                any = true;
            }
        return any;
    }

    void ShowPose(float seconds)
    {
        if (_isSettled || _state is not { } state)
            return;
        _faded += seconds;
        var weight = IsFading ? _faded / _fade : 1f;
        var time = (float)(state.IsLooping && _time > state.Length ? _time % state.Length : _time);
        // Switching something on or off may lead to another state at once.
        for (var i = 0; i < _driven.Length && _state == state; i++)
            _driven[i].Apply(time, weight);
        for (var i = 0; i < _members.Count && _state == state && _isPuttingBack; i++)
            if (!_members[i].IsDriven)
                _members[i].PutBack(weight);
        if (_state != state)
            return;
        _isPuttingBack &= weight < 1f;
        // At its end a clip lets go, so that code and motions can take over.
        _isSettled = weight >= 1f && !state.IsLooping && _time >= (state.Clip?.Length ?? 0f);
        if (_isSettled)
            foreach (var member in _members)
                member.Leave();
    }
}
