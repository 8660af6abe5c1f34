using System.Globalization;

namespace Game;

/// <summary>How much the piggy bank holds, how fast it fills and how long it is open, by the game's tables.</summary>
/// <param name="FirstLevels">Up to this level a win adds <paramref name="FirstCount"/>, later <paramref name="LaterCount"/>.</param>
sealed record BankTerms(int OpenLevel, int Capacity, TimeSpan Open, TimeSpan Closed, int FirstLevels, int FirstCount, int LaterCount)
{
    /// <summary>A hundred years. Whoever writes more means "for ever", and the calendar has an end.</summary>
    const int MostDays = 36_500;

    public static BankTerms Read(bool isGoldEnabled)
    {
        var (levels, first, later) = ReadFilling(GameData.Instance.GetGlobalStrValue(isGoldEnabled ? 10039 : 10031));
        var capacity = isGoldEnabled ? ReadCount(10038, 50) : ReadCount(10021, 15);
        return new(ReadCount(10027, 1), capacity, ReadDays(10022, 7), ReadDays(10023, 2), levels, first, later);
    }

    public int GetDeltaCount(int level) => level > FirstLevels ? LaterCount : FirstCount;

    static int ReadCount(int row, int usual) => GameData.Instance.GetGlobalIntValue(row) is > 0 and var count ? count : usual;

    static TimeSpan ReadDays(int row, int usual) => TimeSpan.FromDays(Math.Min(ReadCount(row, usual), MostDays));

    static (int Levels, int First, int Later) ReadFilling(string? text) =>
        (text ?? "").Split('#', StringSplitOptions.RemoveEmptyEntries) is [var levels, var first, var later, ..] ? (ToCount(levels), ToCount(first), ToCount(later)) : (7, 3, 2);

    static int ToCount(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var count) ? count : 0;
}
