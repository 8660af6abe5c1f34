namespace Toolbox;

/// <summary>All upgrades of a game.</summary>
public sealed class UpgradesDatabase : Asset
{
    [Authored] internal BaseUpgrade[] _upgrades = [];

    public IReadOnlyList<BaseUpgrade> Upgrades => _upgrades;
}
