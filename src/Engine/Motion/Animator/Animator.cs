namespace Engine;

/// <summary>
/// Plays the states of a controller on its object: asked for by name, or reached through triggers, flags and numbers.
/// It starts in the first state each time it is switched on, and runs without a window.
/// </summary>
public sealed class Animator : Component
{
    [Authored] internal AnimatorController? _controller;
    [Authored] internal float _speed = 1f;
    [Authored] internal bool _isUnscaled;

    readonly Dictionary<string, float> _parameters = [];
    readonly Dictionary<AnimationClip, ClipBinding[]> _bindings = [];
    AnimatorState? _state;
    ClipBinding[] _driven = [];
    double _time;
    double _calledUntil;
    float _fade;
    float _faded;
    int _enteredIn = -1;
    bool _isSettled;

    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            _controller = value;
            _state = null;
            if (IsRunning)
                EnterFirst();
        }
    }

    public float Speed
    {
        get => _speed;
        set => _speed = value;
    }

    /// <summary>Goes on while game time stands still.</summary>
    public bool IsUnscaled
    {
        get => _isUnscaled;
        set => _isUnscaled = value;
    }

    /// <summary>The name of the state it is in; empty without one.</summary>
    public string State => _state?.Name ?? "";

    /// <summary>How often the state has played: 0.5 in its middle, 2.5 in the middle of its third round. It passes 1 for clips that don't repeat as well.</summary>
    public float NormalizedTime => _state == null ? 0f : (float)(_time / _state.Length);

    public bool IsFading => _fade > 0f;

    /// <summary>The clip of the state it is in.</summary>
    public AnimationClip? Clip => _state?.Clip;

    public bool HasState(string name) => _controller?.Find(name) != null;

    /// <summary>The length of the clip of this name; 0 when there is none.</summary>
    public float LengthOf(string clip) => _controller?.LengthOf(clip) ?? 0f;

    /// <summary>Enters a state, from the start or from a share of its length.</summary>
    public void Play(string state, float normalizedTime = 0f) => Enter(state, normalizedTime, 0f);

    /// <summary>Enters a state while the present pose fades out, over a share of the present state's length.</summary>
    public void CrossFade(string state, float share, float normalizedTime = 0f) =>
        Enter(state, normalizedTime, share * (_state?.Length ?? 0f));

    /// <summary>Stays set until a transition takes it.</summary>
    public void SetTrigger(string name) => _parameters[name] = 1f;
    public void ResetTrigger(string name) => _parameters.Remove(name);

    public void SetFlag(string name, bool value) => _parameters[name] = value ? 1f : 0f;
    public bool GetFlag(string name) => GetNumber(name) != 0f;

    public void SetNumber(string name, float value) => _parameters[name] = value;
    public float GetNumber(string name) => _parameters.GetValueOrDefault(name);

    /// <summary>Moves on by hand; by 0 seconds it shows the present pose at once.</summary>
    public void Advance(float seconds)
    {
        if (_state == null)
            return;
        _time += seconds * _speed * _state.Speed;
        CallEvents();
        TakeTransition();
        ShowPose(seconds);
    }

    protected override void OnEnabled()
    {
        App.Current.State<AnimatorLoop>().Add(this);
        if (_state == null)
            EnterFirst();
    }

    protected override void OnDisabled()
    {
        App.Current.State<AnimatorLoop>().Remove(this);
        _state = null;
        _parameters.Clear();
    }

    internal void Step(Clock clock) =>
        Advance(clock.Frame == _enteredIn ? 0f : _isUnscaled ? clock.UnscaledDelta : clock.Delta);

    void EnterFirst()
    {
        if (_controller is { _states: [var first, ..] })
            Enter(first, 0f, 0f);
    }

    void Enter(string name, float normalizedTime, float fade)
    {
        if (_controller?.Find(name) is { } state)
            Enter(state, normalizedTime, fade);
        else
            Journal.Warn($"{this} has no state '{name}'.");
    }

    void Enter(AnimatorState state, float normalizedTime, float fade)
    {
        _state = state;
        _time = normalizedTime * state.Length;
        _calledUntil = _time - 1e-6;
        _enteredIn = App.Current.Clock.Frame;
        _isSettled = false;
        _driven = state.Clip == null ? [] : BindingsOf(state.Clip);
        (_fade, _faded) = (fade, 0f);
        if (fade > 0f)
            foreach (var binding in _driven)
                binding.Capture();
        else
            // The animators of this frame may be through, and the picture still to come.
            ShowPose(0f);
    }

    // Found once; anew only when something below was destroyed in the meantime.
    ClipBinding[] BindingsOf(AnimationClip clip)
    {
        if (!_bindings.TryGetValue(clip, out var bindings) || Array.Exists(bindings, static binding => binding.IsLost))
            _bindings[clip] = bindings = ClipBinding.Bind(clip, Object);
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
                if (_state != state || !IsRunning)
                    return;
            }
    }

    void Call(ClipEvent call)
    {
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++)
            BoundCall.TryInvoke(components[i], call.Method, call.Argument);
    }

    void TakeTransition()
    {
        if (_state == null || _controller == null)
            return;
        foreach (var way in _controller._transitions)
        {
            if (!IsOpen(way) || _controller.Find(way.To) is not { } next)
                continue;
            foreach (var condition in way.When)
                if (condition.Test == AnimatorTest.Trigger)
                    ResetTrigger(condition.Parameter);
            Enter(next, 0f, way.Fade);
            return;
        }
    }

    bool IsOpen(AnimatorTransition way)
    {
        if (way.From.Length > 0 && way.From != State)
            return false;
        if (way.When.Length == 0)
            return NormalizedTime >= 1f;
        var isTriggered = false;
        foreach (var condition in way.When)
        {
            if (!condition.Holds(GetNumber(condition.Parameter)))
                return false;
            isTriggered |= condition.Test == AnimatorTest.Trigger;
        }
        // A way from everywhere leads back into its own state only when a trigger asks for it again.
        return isTriggered || way.To != State;
    }

    void ShowPose(float seconds)
    {
        if (_isSettled || _state?.Clip is not { } clip)
            return;
        _faded += seconds;
        if (_faded >= _fade)
            _fade = 0f;
        var time = clip.IsLooping && _time > clip.Length ? _time % clip.Length : _time;
        var weight = _fade > 0f ? _faded / _fade : 1f;
        foreach (var binding in _driven)
            binding.Apply((float)time, weight);
        // At its end a clip lets go, so that code and motions can take over.
        _isSettled = !clip.IsLooping && _time >= clip.Length && weight >= 1f;
    }
}
