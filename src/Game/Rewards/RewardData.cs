using System.Globalization;
using Runtime;

namespace Game;

/// <summary>A reward and how much of it: a count, units of time for a timed booster, or the id of a skin or collectible.</summary>
public sealed record RewardData(ERewardType type, int num)
{
    /// <summary>A reward takes nothing away.</summary>
    public int num { get; init => field = Math.Max(0, value); } = Math.Max(0, num);

    static readonly Dictionary<string, ERewardType> s_byKey =
        PropTerms.All.SelectMany(static terms => terms.RewardKeys, static (terms, key) => (key, terms.Reward)).ToDictionary();

    public static RewardData Create(ERewardType type, int num) => new(type, num);

    public static RewardData Create(int type, int num) => new((ERewardType)type, num);

    /// <summary>Reads "type#amount", two numbers; null when there aren't two pieces.</summary>
    public static RewardData? Create(string? formatStr)
    {
        if (formatStr?.Split('#') is not [var type, var num, ..])
            return null;
        return Create(Number(type), Number(num));

        static int Number(string text) =>
            int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public static List<RewardData> CreateFromRewardModel(IReadOnlyList<RewardModel> rewardModels) =>
        [.. rewardModels.Select(model => new RewardData(ConvertToRewardType(model.Key), model.Amount))];

    /// <summary>Whether windows that live features share can show it. The others show themselves in their own ways, or are of no use any more.</summary>
    public static bool HasKey(RewardData reward) => KeyOf(reward.type) != null;

    /// <summary>By its key, for those windows.</summary>
    public static RewardModel ToModel(RewardData reward) =>
        new(KeyOf(reward.type) ?? throw new ArgumentException($"Rewards of type {reward.type} have no key.", nameof(reward)), reward.num);

    /// <summary>The same by its first key, whichever of them it came by.</summary>
    public static RewardModel Unify(RewardModel reward) => s_byKey.TryGetValue(reward.Key, out var type) ? ToModel(new(type, reward.Amount)) : reward;

    /// <summary>Null for a booster that can't be a reward.</summary>
    public static RewardData? CreatePropReward(EPropType type, int count) =>
        ConvertToRewardType(type) is not ERewardType.kNone and var reward ? new(reward, count) : null;

    /// <summary>The names under which a booster or currency is given.</summary>
    public static string[] KeysOf(EPropType type) => [.. PropTerms.Of(type)?.RewardKeys ?? []];

    /// <summary>Whether a reward that is named so is one of the game's own, and not one of an event.</summary>
    public static bool IsKnown(string? rewardType) => s_byKey.ContainsKey(rewardType ?? "");

    /// <summary>The reward that the settings name so. An unknown name is logged, and gives none.</summary>
    public static RewardData? Find(string rewardType, int num) => ConvertToRewardType(rewardType) is not ERewardType.kNone and var type ? new(type, num) : null;

    public static ERewardType ConvertToRewardType(string? rewardType)
    {
        if (s_byKey.TryGetValue(rewardType ?? "", out var type))
            return type;
        Log.Error("未知的奖励类型：" + rewardType);
        return ERewardType.kNone;
    }

    public static ERewardType ConvertToRewardType(EPropType type)
    {
        if (PropTerms.Of(type) is { } terms)
            return terms.Reward;
        Log.Error("未定义的道具类型：" + type);
        return ERewardType.kNone;
    }

    /// <summary>The name of the sprite that shows a reward, from the folder "Customer"; null when it has none.</summary>
    /// <param name="gold_id">Which of the pictures of coins.</param>
    public static string? GetRewardMaterials(ERewardType type, int num, int gold_id)
    {
        if (PropTerms.Of(type)?.Picture is { } picture)
            return picture;
        switch (type)
        {
            case ERewardType.kGold: return string.Create(CultureInfo.InvariantCulture, $"gold_{gold_id:D3}");
            case ERewardType.kSkin: return IconOf(ConfigPool.Get<SkinConfig>().GetSkinByID(num)?.Skinicon, "获取皮肤图标失败：");
            case ERewardType.kCollect: return IconOf(ConfigPool.Get<CollectConfig>().GetCollectByID(num)?.Icon, "获取收集图标失败：");
            default:
                Log.Error("未配置奖励类型对应的图标：" + type);
                return null;
        }

        string IconOf(string? icon, string failure)
        {
            if (icon == null)
                Log.Error(failure + num);
            return icon ?? "";
        }
    }

    /// <summary>The text below a reward's picture.</summary>
    public static string GetRewardNumberStr(ERewardType type, int count, string propPrefix, string goldPrefix)
    {
        switch (type)
        {
            case ERewardType.kGold: return goldPrefix + Grouped();
            case var _ when PropTerms.Of(type)?.CountKey != null: return propPrefix + Grouped();
            case ERewardType.kSkin or ERewardType.kCollect: return "";
            case ERewardType.kTimeLimitedBox or ERewardType.kTimeLimitedHole:
                return TimeLimitedBoostersManager.Instance.GetBoosterDurationTime(type, count);
            default:
                Log.Error("未配置奖励类型对应的数量格式：" + type);
                return "";
        }

        string Grouped() => GameUtil.Grouped(count);
    }

    static string? KeyOf(ERewardType type) => PropTerms.Of(type)?.RewardKeys.FirstOrDefault();
}
