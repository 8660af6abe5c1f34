namespace Engine;

/// <summary>
/// Plays the states of a controller on its object: asked for by name, or reached through triggers, flags and numbers.
/// Each time its object is switched on it starts in the first state, with everything as it was before; switched off alone,
/// it holds its state until it is on again. It runs without a window.
/// </summary>
public sealed class Animator : Component
{
    [Authored] internal AnimatorController? _controller;
    [Authored] internal float _speed = 1f;
    [Authored] internal bool _isUnscaled;

    readonly Dictionary<string, float> _parameters = [];
    AnimatorLayer[]? _layers;

    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            Reset();
            (_controller, _layers) = (value, null);
            if (IsRunning)
                Start();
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

    /// <summary>The states that play side by side. The animator itself tells about the first of them.</summary>
    public IReadOnlyList<AnimatorLayer> Layers => OwnLayers;

    /// <inheritdoc cref="AnimatorLayer.State"/>
    public string State => First?.State ?? "";

    /// <inheritdoc cref="AnimatorLayer.NormalizedTime"/>
    public float NormalizedTime => First?.NormalizedTime ?? 0f;

    public bool IsFading => First is { IsFading: true };

    /// <inheritdoc cref="AnimatorLayer.Clip"/>
    public AnimationClip? Clip => First?.Clip;

    AnimatorLayer[] OwnLayers => _layers ??= _controller == null ? [] : [.. _controller._layers.Select(states => new AnimatorLayer(this, states))];
    AnimatorLayer? First => OwnLayers is [var first, ..] ? first : null;

    public bool HasState(string name) => Find(name) != null;

    /// <summary>The length of the clip of this name; 0 when there is none.</summary>
    public float LengthOf(string clip) => _controller?.LengthOf(clip) ?? 0f;

    /// <summary>Enters a state, from the start or from a share of its length.</summary>
    public void Play(string state, float normalizedTime = 0f) => LayerOf(state)?.Play(state, normalizedTime, 0f);

    /// <summary>The same in one layer, whatever states of this name the others have.</summary>
    public void PlayIn(int layer, string state, float normalizedTime = 0f)
    {
        if (OwnLayers.ElementAtOrDefault(layer) is { } own && own.Has(state))
            own.Play(state, normalizedTime, 0f);
        else
            Journal.Warn($"{this} has no state '{state}' in layer {layer}.");
    }

    /// <summary>Enters a state while the present pose fades out, over a share of the present state's length.</summary>
    public void CrossFade(string state, float share, float normalizedTime = 0f)
    {
        if (LayerOf(state) is { } layer)
            layer.Play(state, normalizedTime, share * layer.StateLength);
    }

    /// <summary>Enters a state while the present pose fades out, over some seconds.</summary>
    public void FadeTo(string state, float seconds, float normalizedTime = 0f) => LayerOf(state)?.Play(state, normalizedTime, seconds);

    /// <summary>Stays set until a transition takes it.</summary>
    public void SetTrigger(string name) => _parameters[name] = 1f;
    public void ResetTrigger(string name) => _parameters.Remove(name);

    public void SetFlag(string name, bool value) => _parameters[name] = value ? 1f : 0f;
    public bool GetFlag(string name) => GetNumber(name) != 0f;

    public void SetNumber(string name, float value) => _parameters[name] = value;
    public float GetNumber(string name, float unset = 0f) => _parameters.GetValueOrDefault(name, unset);

    /// <summary>Moves on by hand; by 0 seconds it shows the present pose at once.</summary>
    public void Advance(float seconds)
    {
        foreach (var layer in OwnLayers)
            layer.Advance(seconds);
    }

    protected override void OnEnabled()
    {
        App.Current.State<AnimatorLoop>().Add(this);
        Start();
    }

    protected override void OnDisabled() => App.Current.State<AnimatorLoop>().Remove(this);

    private protected override void OnHidden()
    {
        Reset();
        _parameters.Clear();
    }

    internal void Step(Clock clock)
    {
        foreach (var layer in OwnLayers)
            layer.Step(clock);
    }

    void Start()
    {
        foreach (var layer in OwnLayers)
            layer.Start();
    }

    void Reset()
    {
        foreach (var layer in OwnLayers)
            layer.Reset();
    }

    AnimatorLayer? LayerOf(string state)
    {
        var layer = Find(state);
        if (layer == null)
            Journal.Warn($"{this} has no state '{state}'.");
        return layer;
    }

    AnimatorLayer? Find(string state)
    {
        foreach (var layer in OwnLayers)
            if (layer.Has(state))
                return layer;
        return null;
    }
}
