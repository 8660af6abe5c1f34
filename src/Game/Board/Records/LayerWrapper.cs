namespace Game;

/// <summary>The plates of one layer.</summary>
public sealed class LayerWrapper
{
    /// <summary>The layer they belong to.</summary>
    public int id;

    public List<PianWrapper> pws = [];
}
