namespace Toolbox;

/// <summary>What can be made better, stage by stage.</summary>
public interface IUpgrade
{
    UpgradeType UpgradeType { get; }
    string Title { get; }
    IReadOnlyList<BaseUpgradeStage> Upgrades { get; }

    void Initialise();
    void UpgradeStage();
}
