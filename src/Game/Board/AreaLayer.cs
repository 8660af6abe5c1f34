namespace Game;

/// <summary>One depth of the board: the plates below this node.</summary>
public sealed class AreaLayer : Component
{
    [Authored] internal int _layerId = 1;

    public int LayerId => _layerId;
    public LevelArea Area { get; private set; } = null!;
    public bool IsUnlock { get; private set; }
    public bool IsZoomCompleted { get; private set; }
    public IReadOnlyList<Pian> UsePians { get; } = [];

    public bool IsAllTakeCompleted() => false;
    public bool HasHoleNoTaked() => false;
    public int GetLeftScrewCount() => 0;
    public Transform? GetFirstScrewPoint() => null;
}
