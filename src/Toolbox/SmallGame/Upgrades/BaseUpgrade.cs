using Runtime;

namespace Toolbox;

/// <summary>Something that the player makes better stage by stage. It begins at its first stage.</summary>
public abstract class BaseUpgrade : Asset, IUpgrade
{
    [Authored] internal UpgradeType _upgradeType = UpgradeType.None;
    [Authored] internal string _title = "";
    [Authored] internal Sprite? _icon;

    UpgradeSavableObject _save = new();

    public event Action? OnUpgraded;

    public UpgradeType UpgradeType => _upgradeType;
    public string Title => _title;
    public Sprite? Icon => _icon;
    public abstract IReadOnlyList<BaseUpgradeStage> Upgrades { get; }

    public int UpgradeLevel
    {
        get => _save.UpgradeLevel;
        set
        {
            _save.UpgradeLevel = value;
            SaveController.MarkAsSaveIsRequired();
        }
    }

    public int UpgradesCount => Upgrades.Count;
    public bool IsMaxedOut => UpgradeLevel + 1 >= UpgradesCount;

    /// <summary>The stage at which the player is; the last one when a later version of the game has fewer.</summary>
    public BaseUpgradeStage CurrentStage
    {
        get
        {
            if (UpgradeLevel >= UpgradesCount)
            {
                UpgradeLevel = UpgradesCount - 1;
                Log.Info("[Perks]: Perk level is out of range!");
            }
            return Upgrades[UpgradeLevel];
        }
    }

    public BaseUpgradeStage? NextStage => StageAt(UpgradeLevel + 1);

    /// <summary>Called once, when its level is known.</summary>
    public virtual void Initialise() { }

    /// <summary>-1 beyond the last stage.</summary>
    public int GetUpgradeCost(int level) => StageAt(level)?.Price ?? -1;

    public Sprite? GetPreviewImage(int level) => StageAt(level)?.PreviewSprite;

    public void SetSave(UpgradeSavableObject save) => _save = save;

    /// <summary>Goes on to the next stage, if there is one. Whoever calls it has taken the price.</summary>
    public void UpgradeStage()
    {
        if (!IsMaxedOut)
            SetLevel(UpgradeLevel + 1);
    }

    public void ResetUpgrade() => SetLevel(0);

    /// <summary>Tells that something about it has changed, its title say.</summary>
    public void InvokeOnUpgraded() => OnUpgraded?.Invoke();

    // For testers.
    public void TestInfo() => Log.Info($"{GetType().Name}: {UpgradeLevel}");
    public void TestUpgrade() => UpgradeStage();
    public void TestMaxUpgrade() => SetLevel(UpgradesCount - 1);

    void SetLevel(int level)
    {
        UpgradeLevel = level;
        InvokeOnUpgraded();
    }

    BaseUpgradeStage? StageAt(int level) => level < UpgradesCount ? Upgrades[level] : null;
}
