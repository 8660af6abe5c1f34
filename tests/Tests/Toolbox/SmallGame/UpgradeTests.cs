/*
 * Checks how an upgrade moves through its stages and how upgrades of one type share a saved level.
 * Speed builds an upgrade with three stages, which works as soon as it has a save: the first test
 * sets one by hand, the second lets UpgradesController provide it.
 */
using Toolbox;

namespace Tests;

public class UpgradeTests
{
    /// <summary>
    /// The price is that of the next stage, so level 0 shows 200, not 100; at the last stage it is
    /// -1. Level 7 is brought down to 2 and noted in the log.
    /// </summary>
    [Theory]
    [InlineData(0, 10, false, 200)]
    [InlineData(1, 20, false, 300)]
    [InlineData(2, 30, true, -1)]
    [InlineData(7, 30, true, -1)]
    public void An_upgrade_goes_on_to_its_last_stage(int level, float value, bool isMaxedOut, int price)
    {
        using var app = TestApp.New(out var log);
        var (upgrade, told) = (Speed(), 0);
        upgrade.SetSave(new() { UpgradeLevel = level });
        upgrade.OnUpgraded += () => told++;
        Assert.Equal((value, isMaxedOut, price), (upgrade.GetCurrentStage().Value, upgrade.IsMaxedOut, upgrade.GetUpgradeCost(upgrade.UpgradeLevel + 1)));
        Assert.Equal(isMaxedOut, upgrade.NextStage == null);
        Assert.Equal(level > 2, log.Any(entry => entry.Text.Contains("[Perks]: Perk level is out of range!")));
        // At the last stage this changes nothing and raises no event.
        upgrade.UpgradeStage();
        Assert.Equal((isMaxedOut ? 0 : 1, isMaxedOut ? 2 : level + 1), (told, upgrade.UpgradeLevel));
    }

    [Fact]
    public void Upgrades_of_one_type_share_the_level_that_was_saved()
    {
        using var app = TestApp.New(out var log);
        // The saves have to be ready before the controller is initialised, since the levels are
        // kept there.
        SaveController.Initialise(useAutoSave: false);
        var (first, second) = (Speed(), Speed());
        new SceneObject("upgrades").Add<UpgradesController>(c => c._upgradesDatabase = new() { _upgrades = [first, second] }).Initialise();
        // Of two upgrades with one type the first in the database is found.
        Assert.Same(first, UpgradesController.GetUpgrade<ExampleUpgrade>(UpgradeType.NurseSpeed));
        first.UpgradeStage();
        Assert.Equal(1, second.UpgradeLevel);
        // A type without an upgrade gives null and a log entry.
        Assert.Null(UpgradesController.GetUpgradeByType(UpgradeType.PlayerStrength));
        Assert.Contains("type PlayerStrength isn't registered", log[^1].Text);
    }

    static ExampleUpgrade Speed() => new()
    {
        _upgradeType = UpgradeType.NurseSpeed,
        _upgrades = [new() { Price = 100, Value = 10 }, new() { Price = 200, Value = 20 }, new() { Price = 300, Value = 30 }],
    };
}
