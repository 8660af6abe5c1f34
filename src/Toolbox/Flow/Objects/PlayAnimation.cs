namespace Toolbox;

/// <summary>Plays a state of an animator, forwards or backwards.</summary>
[Operation("Animator/PlayAnimation")]
public sealed class PlayAnimation : StepOperation
{
    public GameObjectParameter Target = new();
    public string AnimName = "";

    /// <summary>The layer that has the state.</summary>
    public int AnimLayer;

    public float AnimSpeed = 1f;

    /// <summary>The share of the state at which it sets in.</summary>
    public float NormalizedTime;

    public bool IsCrossFade;

    /// <summary>How long the present pose fades out, as a share of its state.</summary>
    public float NormalizedTransition;

    /// <summary>Whether the operation ends with the state. Else it ends after <see cref="CustomDuration"/>.</summary>
    public bool IsAutoFinish = true;

    public float CustomDuration;
    public bool IsReverse;

    [NonSerialized] Animator? _animator;
    [NonSerialized] float _speedBefore;
    [NonSerialized] float _length;
    [NonSerialized] double _start;

    public override string Intro => "使用Animator组件播放动画";

    float Elapsed => (float)(App.Current.Clock.Now - _start);

    protected override void OnInit() => Target.Bind(Flowchart);

    protected override void OnBegin()
    {
        var animator = Target.Required.Get<Animator>() ?? throw new InvalidOperationException($"{Target.Required} has no animator.");
        if (!animator.HasState(AnimName))
            throw new InvalidOperationException($"{animator} has no state '{AnimName}'.");
        _animator = animator;
        _start = App.Current.Clock.Now;
        _length = animator.LengthOf(AnimName) is > 0f and var length ? length : 1f;
        // Led backwards by hand, it then holds the first pose: with its speed back it would play forwards again.
        _speedBefore = IsReverse ? 0f : animator.Speed;
        animator.Speed = IsReverse ? 0f : AnimSpeed;
        if (IsReverse)
            return;
        if (IsCrossFade)
            animator.CrossFade(AnimName, NormalizedTransition, NormalizedTime);
        else
            animator.Play(AnimName, NormalizedTime);
    }

    protected override void OnUpdate()
    {
        if (_animator == null)
            return;
        if (IsReverse)
            _animator.Play(AnimName, 1f - Elapsed / _length);
        if (IsAutoFinish ? HasPlayed(_animator.Layers[AnimLayer]) : Elapsed >= CustomDuration)
            End(false);
    }

    protected override void OnEnd()
    {
        _animator?.Speed = _speedBefore;
        _animator = null;
    }

    // At its end a state may lead to another at once.
    bool HasPlayed(AnimatorLayer layer) =>
        IsReverse ? layer.NormalizedTime <= 0f : layer.State != AnimName || layer.NormalizedTime >= 1f;
}
