using Runtime;

namespace Toolbox;

/// <summary>
/// A <see cref="MeshModifier"/> whose first target follows the finger over the layer "Plane". Nothing is pressed until
/// the first touch there has switched that target on.
/// </summary>
public sealed class MeshModifierNotRecover : MeshModifier
{
    const float Reach = 1000f;

    // Read in frames: a short touch can fall between two fixed steps.
    protected override void OnFrame()
    {
        if (_targets.Count == 0 || !GameInputManager.IsTouchMoveing() || Camera.Main is not { } camera)
            return;
        var target = _targets[0];
        var ray = camera.RayThrough(Input.Current.Position);
        if (target.IsMissing() || !Physics.Raycast(ray, out var hit, Reach, Layers.Mask("Plane")))
            return;
        if (GameInputManager.IsTouchBegin())
            target.Object.SetActive(true);
        target.Position = hit.Point with { Y = target.Position.Y };
    }

    protected override void OnFixedStep()
    {
        if (_targets.Count > 0 && _targets[0].Exists() && _targets[0].Object.IsActive)
            base.OnFixedStep();
    }
}
