namespace Runtime;

/// <summary>Lights the materials of its object from where another object stands, whatever the scene's own light does.</summary>
public sealed class VirtualLight : Component
{
    const string Direction = "_MainLightDirection";

    [Authored] internal Transform? _target;

    Vector3 _shown;

    protected override void OnFrame()
    {
        if (!_target.Exists())
            return;
        var direction = (_target.Position - Transform.Position).Unit();
        if (Vector3.DistanceSquared(direction, _shown) < 1e-10f || Get<SurfaceRenderer>() is not { } renderer)
            return;
        _shown = direction;
        foreach (var material in renderer.Materials)
            if (material?.Has(Direction) == true)
                material.Set(Direction, new Vector4(direction, 0f));
    }
}
