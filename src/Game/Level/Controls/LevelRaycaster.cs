using Runtime;

namespace Game;

/// <summary>Finds out what a tap on the board has hit: a plate while the hammer is armed, else a hole.</summary>
public sealed class LevelRaycaster(GameplayContext context)
{
    /// <summary>How far the player can reach into the scene.</summary>
    internal const float Reach = 100f;

    public event Action<Pian>? PianRaycasted;

    /// <summary>Told null when the tap has hit something else.</summary>
    public event Action<Hole?>? HoleRaycasted;

    /// <summary>What lies behind the finger.</summary>
    internal static Ray? PointerRay => Camera.Main?.RayThrough(Input.Current.Position);

    public void Raycast()
    {
        if (!context.IsStarted || context.IsOver)
            return;
        if (PointerRay is { } ray && !RaycastPian(ray))
            RaycastHole(ray);
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_WORD_TIP, false);
    }

    /// <summary>Whether the hammer has struck.</summary>
    public bool RaycastPian(Ray ray)
    {
        if (!context.IsRemoveBlock || !Physics.Raycast(ray, out var hit, Reach, Layers.Mask(BoardLayers.Plate)))
            return false;
        if (hit.Collider.Object.GetInParents<Pian>() is not { CanBeStruck: true } plate)
            return false;
        PianRaycasted?.Invoke(plate);
        return !context.IsRemoveBlock;
    }

    // Pieces that fall past don't catch the tap that was meant for a screw behind them.
    public void RaycastHole(Ray ray)
    {
        if (context.IsPause || Desktop.Instance?.IsHoleQueueFullFilling() == true)
            return;
        if (Physics.Raycast(ray, out var hit, Reach, ~Layers.Mask(BoardLayers.Drop)))
            HoleRaycasted?.Invoke(hit.Collider.Object.GetInParents<Hole>());
    }
}
