namespace Game;

/// <summary>What the analytics say of an offer; sits on its button.</summary>
public sealed class VsqPurchaseInfo : Component
{
    [Authored] internal string _triggeredBy = VsqTriggeredBy.direct_widget;
    [Authored] internal string _itemType = "";
    [Authored] internal string _uiSource = "revive";
    [Authored] internal string _uiName = "revive";
    [Authored] internal bool _isSingle;
    [Authored] internal string _saleDescription = "";
    [Authored] internal string _saleType = "";

    GameplayContext? _context;

    public string TriggeredBy => _triggeredBy;

    /// <summary>Empty: it follows from the rewards.</summary>
    public string ItemType => _itemType;

    public string UIName => _uiName;
    public bool IsSingle => _isSingle;
    public string SaleDescription => _saleDescription;
    public string SaleType => _saleType;

    /// <summary>What the button gives.</summary>
    public List<RewardData> PurchaseRewards { get; } = [];

    public void Construct(GameplayContext? context = null) => _context = context;

    /// <summary>For a button that offers one thing today and another one tomorrow.</summary>
    public void Describe(string uiName, RewardData? reward)
    {
        _uiName = uiName;
        PurchaseRewards.Clear();
        if (reward != null)
            PurchaseRewards.Add(reward);
    }

    public void SetUISource(string source) => _uiSource = source;

    /// <summary>For a level's own offers the mode decides.</summary>
    public string GetUISource() => _uiSource != VsqSource.main_level ? _uiSource : _context?.Mode switch
    {
        ELevelMode.kChallenge => VsqSource.challenge_level,
        ELevelMode.kTheme => "theme_level",
        _ => _uiSource,
    };
}
