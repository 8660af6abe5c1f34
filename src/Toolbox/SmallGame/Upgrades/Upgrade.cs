namespace Toolbox;

/// <summary>An upgrade whose stages have values of their own.</summary>
public abstract class Upgrade<T> : BaseUpgrade where T : BaseUpgradeStage
{
    [Authored] internal T[] _upgrades = [];

    public override IReadOnlyList<BaseUpgradeStage> Upgrades => _upgrades;

    public T GetCurrentStage() => (T)CurrentStage;
    public T? GetNextStage() => (T?)NextStage;
}
