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

    public void SetOwn(Material material) => Change(ref _own, [material]);
    public void SetOutline(Material? material) => Change(ref _outline, material);

    /// <summary>Shows it as glass until <see cref="SetSolid"/>. Each piece that is looked through counts as a use of the booster.</summary>
    public void SetGlass(Material material)
    {
        if (_glass != null)
            return;
        VsqAnalyticsMgr.Instance.ReportBoosterUsed(GameData.Instance.CurId, EPropType.kXRay);
        Change(ref _glass, material);
    }

    public void SetSolid() => Change(ref _glass, null);

    void Change<T>(ref T field, T value)
    {
        field = value;
        if (renderer.Exists())
            renderer.Materials = _glass != null ? [_glass] : _outline != null ? [.. _own, _outline] : _own;
    }
}
