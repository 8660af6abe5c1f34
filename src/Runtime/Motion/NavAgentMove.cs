namespace Runtime;

/// <summary>Sends the agent beside it to the place in the world that the player taps.</summary>
public sealed class NavAgentMove : Component
{
    protected override void OnFrame()
    {
        if (GameInputManager.IsClickTouch() && !GameInputManager.IsTouchedUI()
            && Get<NavAgent>() is { } agent && Camera.Main is { } camera
            && Physics.Raycast(camera.RayThrough(Input.Current.Position), out var hit))
            agent.Destination = hit.Point;
    }
}
