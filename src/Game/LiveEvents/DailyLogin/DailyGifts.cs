namespace Game;

/// <summary>What each day of the week of gifts brings: one thing on each of the first, and a box on the last.</summary>
/// <param name="rows">In the order of the table.</param>
sealed class DailyGifts(IReadOnlyList<DailyDefine> rows, Func<int, bool> hasSkin)
{
    const int BoxDay = 2;

    readonly DailyDefine[] _days = [.. rows.Where(static row => row.DayType != BoxDay)];

    /// <summary>The gift of a day from 0 on. A table that is too short begins anew, so that every day brings something.</summary>
    public DailyDefine? GetDay(int index) => _days.Length == 0 ? null : _days[index % _days.Length];

    /// <summary>A skin that the player hasn't got yet, or else the bundle.</summary>
    public DailyDefine? GetBox()
    {
        var boxes = rows.Where(static row => row.DayType == BoxDay).ToArray();
        return Array.Find(boxes, row => IsSkin(row) && !hasSkin(row.RewardNumArray.FirstOrDefault()))
            ?? Array.Find(boxes, static row => row.RewardType == (int)ERewardType.kBox)
            ?? _days.LastOrDefault();
    }

    public static bool IsSkin(DailyDefine gift) => gift.RewardType == (int)ERewardType.kSkin;

    public static List<RewardData> GetRewards(DailyDefine gift, int multiplier = 1) => gift.RewardType == (int)ERewardType.kBox
        ? [.. gift.RewardNumArray.Chunk(2).Where(static pair => pair.Length == 2).Select(pair => RewardData.Create(pair[0], pair[1] * multiplier))]
        : [RewardData.Create(gift.RewardType, gift.RewardNumArray.FirstOrDefault() * multiplier)];
}
