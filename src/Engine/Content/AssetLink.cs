namespace Engine;

/// <summary>Stands in a bundle for an asset of another one. Whoever loads it gets that asset.</summary>
sealed class AssetLink : Asset
{
    [Authored] internal Asset? _target;
}
