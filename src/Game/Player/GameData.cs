using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// The player's saved game. Every change is stored before the call returns; what belongs together, a price and what was
/// bought for it say, is stored in one step. So a program that ends at any moment loses nothing that the player has earned.
/// </summary>
public sealed partial class GameData : BaseGameData
{
    const string DateFormat = "yyyy-MM-dd";

    GameData() { }

    /// <summary>Made and loaded at its first use.</summary>
    public static GameData Instance
    {
        get
        {
            var slot = App.Current.State<Slot>();
            if (slot.Data == null)
            {
                // Loading it lets others look at it.
                slot.Data = new();
                slot.Data.Init();
            }
            return slot.Data;
        }
    }

    /// <summary>Whether the panel for testers is shown.</summary>
    public bool GMEnabled { get; set; }

    public override void Init()
    {
        base.Init();
        ReadPrices();
        SyncDelayGoldCountAtStart();
        GrantStartingGold();
        BeginDay();
        LoadLevelData();
    }

    /// <summary>The number of a row of the game's single values; 0 without one.</summary>
    public int GetGlobalIntValue(int key) => FindGlobal(key)?.IntValue ?? 0;

    public string? GetGlobalStrValue(int key) => FindGlobal(key)?.StrValue;

    /// <summary>Reads "type#amount#type#amount".</summary>
    public static List<RewardData> ParseStringRewards(string? str)
    {
        var rewards = new List<RewardData>();
        foreach (var pair in (str ?? "").Split('#', StringSplitOptions.RemoveEmptyEntries).Chunk(2))
            if (pair is [var type, var amount] && TryRead(type, out var typeNumber) && TryRead(amount, out var count))
                rewards.Add(RewardData.Create(typeNumber, count));
        return rewards;
    }

    public void AudioEffectButton() => GameSoundMgr.PlayAudio("button");

    static Preferences Stored => Preferences.Current;

    static GlobalDefine? FindGlobal(int key) => ConfigPool.IsReady ? ConfigPool.Get<GlobalConfig>().Datas.FirstOrDefault(row => row.Id == key) : null;

    static DateOnly Today => DateOnly.FromDateTime(App.Current.Clock.LocalNow.DateTime);

    static DateOnly? LoadDate(string key) =>
        DateOnly.TryParseExact(Stored.GetText(key), DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : null;

    static void SaveDate(string key, DateOnly date) => Stored.SetText(key, TextOf(date));

    static string TextOf(DateOnly date) => date.ToString(DateFormat, CultureInfo.InvariantCulture);

    // Moments are stored as text: they need more room than a number has there.
    static long LoadMoment(string key)
    {
        var text = Stored.GetText(key);
        if (!long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var moment) && text != "")
            SavedRecord.PutAside(key, "it tells no time");
        return moment;
    }

    static void SaveMoment(string key, long moment) => Stored.SetText(key, moment.ToString(CultureInfo.InvariantCulture));

    static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    static string Key(string format, int number) => string.Format(CultureInfo.InvariantCulture, format, number);

    static void Tell(string change, object? argument = null) => CrossCtxEvtManager.PubEvt(change, argument);

    // What fails in others can't take back what the player got.
    static void Report(Action report) => App.Current.Journal.Guard(report);

    sealed class Slot
    {
        public GameData? Data { get; set; }
    }
}
