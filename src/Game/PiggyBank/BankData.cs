using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>The piggy bank as it is stored.</summary>
sealed record BankData
{
    const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    [JsonProperty("num")] public int Amount { get; init; }
    [JsonProperty("state")] public EBankState State { get; init; }

    /// <summary>When an open bank opened, or when a closed one opens again, by the player's own clock.</summary>
    [JsonIgnore]
    public DateTime Date
    {
        get => DateTime.TryParseExact(DateText, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : default;
        init => DateText = value.ToString(DateFormat, CultureInfo.InvariantCulture);
    }

    /// <summary>When the full bank last opened by itself, in Unix seconds.</summary>
    [JsonProperty("popTime")] public long LastPopup { get; init; }

    [JsonProperty("openDate")] string DateText { get; init; } = "";
}
