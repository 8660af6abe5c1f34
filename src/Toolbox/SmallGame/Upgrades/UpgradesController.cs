using Runtime;

namespace Toolbox;

/// <summary>Knows the upgrades of a game by their types, and how far the player is with each.</summary>
public sealed class UpgradesController : SingletonSceneBehavior<UpgradesController>
{
    [Authored] internal UpgradesDatabase? _upgradesDatabase;

    readonly Dictionary<UpgradeType, BaseUpgrade> _byType = [];

    public static IReadOnlyList<BaseUpgrade> ActiveUpgrades => Instance?._upgradesDatabase?.Upgrades ?? [];

    /// <summary>Finds what was saved. The save has to be loaded by then.</summary>
    public void Initialise()
    {
        _byType.Clear();
        foreach (var upgrade in ActiveUpgrades)
        {
            // Two of one type share their level.
            if (SaveController.GetSaveObject<UpgradeSavableObject>($"upgrades:{upgrade.UpgradeType}") is { } save)
                upgrade.SetSave(save);
            if (_byType.TryAdd(upgrade.UpgradeType, upgrade))
                upgrade.Initialise();
        }
    }

    public static BaseUpgrade? GetUpgradeByType(UpgradeType upgradeType)
    {
        if (Instance?._byType.GetValueOrDefault(upgradeType) is { } upgrade)
            return upgrade;
        Log.Error($"[Perks]: Upgrade with type {upgradeType} isn't registered!");
        return null;
    }

    /// <summary>Null also for an upgrade of another kind.</summary>
    public static T? GetUpgrade<T>(UpgradeType type) where T : BaseUpgrade => GetUpgradeByType(type) as T;
}
