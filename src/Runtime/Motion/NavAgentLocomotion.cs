namespace Runtime;

/// <summary>Lets a figure walk while the agent beside it is on its way, and wait when it has arrived.</summary>
public sealed class NavAgentLocomotion : Component
{
    const float SmoothingTime = 0.15f;
    const float SlowestWalk = 0.5f;

    Vector2 _smoothStep;
    bool _isWalking;

    protected override void OnFirstFrame()
    {
        if (Get<NavAgent>() is { } agent)
            agent.UpdatesPosition = false;
    }

    protected override void OnFrame()
    {
        var delta = App.Current.Clock.Delta;
        if (Get<NavAgent>() is not { } agent || delta <= 0f)
            return;
        // Only steps over the ground count; nobody walks by being lifted.
        var way = agent.NextPosition - Transform.Position;
        var step = new Vector2(Vector3.Dot(Transform.Right, way), Vector3.Dot(Transform.Forward, way));
        _smoothStep = Vector2.Lerp(_smoothStep, step, Math.Min(1f, delta / SmoothingTime));
        Transform.Position = agent.NextPosition;
        var isWalking = _smoothStep.Length() / delta > SlowestWalk && agent.RemainingDistance > agent.Radius;
        if (isWalking != _isWalking)
            Object.GetInChildren<Animator>()?.SetTrigger(isWalking ? "walk" : "wait");
        _isWalking = isWalking;
    }
}
