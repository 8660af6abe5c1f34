namespace Game;

/// <summary>Things that stay bright and usable while all else is dark.</summary>
public sealed record FtueHighlightComponent(IReadOnlyList<SceneObject> HighlightedObjects) : FtueViewComponent
{
    public FtueHighlightComponent(SceneObject highlightedObject) : this([highlightedObject])
    {
    }
}
