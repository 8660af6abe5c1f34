/*
 * Offers the kit's tunable values as static properties, each of which reads a field of one current
 * asset. Current takes the asset that the game has packed, or else the object that the app holds
 * as state. This class keeps no reference to either, so every read goes through that choice again.
 * The initial values of the fields are therefore the defaults of a game that packs nothing, and
 * changing one changes the kit for all such games.
 */
namespace Kit;

/// <summary>What a game tunes of the kit without code. It may pack an asset of this kind; a new one has the usual values.</summary>
public sealed class QvoOverrides : Asset
{
    [Authored] internal bool _useDefaultCloseAnimation = true;
    [Authored] internal int _debugViewAppearDelayMs = 1000;
    [Authored] internal bool _enableDebugPanel = true;
    [Authored] internal int _particleAmount = 1;
    [Authored] internal int _particleAmountWhenDescription = 1;
    [Authored] internal int _particleAmountMax = 25;
    [Authored] internal int _offerParticleAmount = 30;
    /// <summary>
    /// Without an initial value this is false until an asset sets it, as are the other switches
    /// that show none.
    /// </summary>
    [Authored] internal bool _offferRewardCustomParticles;
    [Authored] internal bool _passRewardCustomParticles;
    [Authored] internal int _minClampAmount = 1;
    [Authored] internal int _maxClampAmount = 20;
    [Authored] internal string _spriteCustomPrefix = "Gold_";
    [Authored] internal string _spriteToUseWhenPrefix = "Gold_001";
    [Authored] internal string _freeTierTitle = "FREE";
    [Authored] internal string _premiumTierTitle = "PREMIUM";
    [Authored] internal string _plusTierTitle = "PLUS";
    [Authored] internal string _buyAllTierTitle = "Buy All";
    [Authored] internal bool _useBonusBankDelta;
    [Authored] internal int _minBonusBankDelta = 2;
    [Authored] internal string _bonusBankRewardType = "coins";
    [Authored] internal string _bonusBankRewardIcon = "Gold_001";
    [Authored] internal bool _useMilestoneRequiredPoints;
    /// <summary>
    /// With the initial values the longest wait is 30 intervals, 15000 / 500.
    /// </summary>
    [Authored] internal int _customerSupportAuthPollIntervalMs = 500;
    [Authored] internal int _customerSupportAuthMaxWaitMs = 15000;
    [Authored] internal string _customerSupportPrefix = "op_cs_";
    /// <summary>
    /// Empty doesn't mean no rewards: the property then gives a built-in entry.
    /// </summary>
    [Authored] internal List<QvoCustomerSupportTestReward> _customerSupportTestRewards = [];

    /// <summary>None when the game has packed none.</summary>
    public static QvoOverrides? Instance => PackagedAsset<QvoOverrides>.Find("QuorvinVireo/QvoOverrides");

    /// <summary>Whether windows close by the kit's own animation; without it each view says when it has closed.</summary>
    public static bool UseDefaultCloseAnimation => Current._useDefaultCloseAnimation;
    public static int DebugViewAppearDelayMs => Current._debugViewAppearDelayMs;
    public static bool EnableDebugPanel => Current._enableDebugPanel;
    public static int ParticleAmount => Current._particleAmount;
    public static int ParticleAmountWhenDescription => Current._particleAmountWhenDescription;
    public static int ParticleAmountMax => Current._particleAmountMax;
    public static int OfferParticleAmount => Current._offerParticleAmount;
    public static bool OffferRewardCustomParticles => Current._offferRewardCustomParticles;
    public static bool PassRewardCustomParticles => Current._passRewardCustomParticles;
    public static int MinClampAmount => Current._minClampAmount;
    public static int MaxClampAmount => Current._maxClampAmount;

    /// <summary>Pictures whose names begin so are all shown as one.</summary>
    public static string SpriteCustomPrefix => Current._spriteCustomPrefix;
    /// <summary>
    /// The one picture that stands for all names with the prefix: with the initial values, Gold_007
    /// would be shown as Gold_001.
    /// </summary>
    public static string SpriteToUseWhenPrefix => Current._spriteToUseWhenPrefix;
    public static string FreeTierTitle => Current._freeTierTitle;
    public static string PremiumTierTitle => Current._premiumTierTitle;
    public static string PlusTierTitle => Current._plusTierTitle;
    public static string BuyAllTierTitle => Current._buyAllTierTitle;
    public static bool UseBonusBankDelta => Current._useBonusBankDelta;
    public static int MinBonusBankDelta => Current._minBonusBankDelta;
    public static string BonusBankRewardType => Current._bonusBankRewardType;
    public static string BonusBankRewardIcon => Current._bonusBankRewardIcon;
    public static bool UseMilestoneRequiredPoints => Current._useMilestoneRequiredPoints;
    public static int CustomerSupportAuthPollIntervalMs => Current._customerSupportAuthPollIntervalMs;
    public static int CustomerSupportAuthMaxWaitMs => Current._customerSupportAuthMaxWaitMs;
    public static string CustomerSupportPrefix => Current._customerSupportPrefix;

    /// <summary>
    /// A null or empty list gives one built-in entry, made anew on each read, so two reads don't
    /// return the same object. A filled list is handed out itself and not as a copy, so later
    /// changes to the asset's list show through it.
    /// </summary>
    public static IReadOnlyList<QvoCustomerSupportTestReward> CustomerSupportTestRewards =>
        Current._customerSupportTestRewards is { Count: > 0 } own ? own : [new("coins", "coin-new", "500", "500")];

    /// <summary>
    /// The choice is made for the asset as a whole and not field by field: once a packed one is
    /// found, all values come from it, and the state object isn't asked for any of them.
    /// </summary>
    static QvoOverrides Current => Instance ?? App.Current.State<QvoOverrides>();
}
