namespace Game;

/// <summary>What a place in the store sells to some of the players.</summary>
public sealed class StoreProductVariant
{
    /// <summary>On for those players; <see cref="EGameOption.kNone"/> for everybody else.</summary>
    public EGameOption option;

    public SceneObject node = null!;
    public StoreProduct? product;
}
