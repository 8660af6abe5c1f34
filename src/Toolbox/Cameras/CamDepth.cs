namespace Toolbox;

/// <summary>Says whether the camera on the same object keeps the depths of its picture for materials that read them.</summary>
public sealed class CamDepth : Component
{
    [Authored] internal bool _renderDepth = true;

    public bool RenderDepth
    {
        get => _renderDepth;
        set
        {
            _renderDepth = value;
            Apply();
        }
    }

    protected override void OnEnabled() => Apply();

    void Apply() => Get<Camera>()?.KeepsDepths = _renderDepth;
}
