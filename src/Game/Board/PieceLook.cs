namespace Game;

/// <summary>
/// How a piece of the board is shown: in its own materials, with an outline over them while it flashes,
/// or as glass while the player looks through it.
/// </summary>
sealed class PieceLook(SurfaceRenderer? renderer)
{
    IReadOnlyList<Material?> _own = renderer?.Materials ?? [];
    Material? _outline;
    Material? _glass;

    public bool IsGlass => _glass != null;

    public void SetOwn(Material material) => Change(ref _own, [material]);
    public void SetOutline(Material? material) => Change(ref _outline, material);
    public void SetGlass(Material? material) => Change(ref _glass, material);

    void Change<T>(ref T field, T value)
    {
        field = value;
        if (renderer.Exists())
            renderer.Materials = _glass != null ? [_glass] : _outline != null ? [.. _own, _outline] : _own;
    }
}
