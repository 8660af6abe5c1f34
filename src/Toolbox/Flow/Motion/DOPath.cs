using Runtime;

namespace Toolbox;

/// <summary>Sends a <see cref="SplineAnimator"/> along its way, and takes the target along.</summary>
[Operation("Motion/DOPath")]
public sealed class DOPath : StepOperation
{
    public GameObjectParameter Target = new();

    /// <summary>The object that carries the <see cref="SplineAnimator"/>.</summary>
    public GameObjectParameter Path = new();

    /// <summary>From the end of the way to its start.</summary>
    public bool IsReverse;

    public Ease EaseType = Ease.Linear;
    public float Duration = 1f;

    [NonSerialized] Motion? _motion;

    public override string Intro => "Motion跟随路径移动";

    protected override void OnInit()
    {
        Target.Bind(Flowchart);
        Path.Bind(Flowchart);
    }

    protected override void OnBegin()
    {
        if (Path.Present?.Get<SplineAnimator>() is not { } way)
        {
            Log.Error("DOPath: Can't find SplineAnimator!!!");
            return;
        }
        if (!way.IsRunning)
        {
            Log.Error("DOPath: SplineAnimator is not active or enabled!!!");
            return;
        }
        way.PlayOnAwake = false;
        way.Pause();
        way.StopMotions();
        // Beyond its end the way begins anew, so an ease that swings over stays at the end.
        _motion = Motion.Value(IsReverse ? 1f : 0f, IsReverse ? 0f : 1f, Duration, share => way.NormalizedTime = Math.Clamp(share, 0f, 1f))
            .Eased(EaseType).Bind(way);
    }

    protected override void OnUpdate()
    {
        if (_motion == null)
            return;
        if (Target.Present is { } target && Path.Present is { } path && target != path)
            target.Transform.Position = path.Transform.Position;
        if (_motion.HasFinished)
            End(false);
    }

    protected override void OnEnd() => _motion = null;
}
