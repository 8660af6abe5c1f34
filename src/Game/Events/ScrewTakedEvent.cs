namespace Game;

/// <summary>Where the screws of a box stood when it was full.</summary>
public sealed class ScrewTakedEvent
{
    public List<Vector3> positions = [];
}
