using System.Globalization;
using Newtonsoft.Json;

namespace Kit;

/// <summary>One reward of a claim.</summary>
public sealed class CallToAction
{
    public const string AMOUNT = "amount";
    public const string DESCRIPTION = "description";

    /// <summary>Given instead to whoever owns the reward already.</summary>
    [JsonProperty("alternativeReward")] public CallToAction? AlternativeReward { get; set; }

    /// <summary>Their order matters: the first is the amount.</summary>
    [JsonProperty("parameters")] public Dictionary<string, object?>? Parameters { get; set; }

    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("sprite")] public string? Sprite { get; set; }
    [JsonProperty("type")] public string? Type { get; set; }

    /// <summary>Says what may take the place of a reward, by the reward's id. The first of an id stays.</summary>
    public static void SetFallbackList(IEnumerable<(string Id, Func<CallToAction, CallToAction> Fallback)> fallbacks)
    {
        foreach (var (id, fallback) in fallbacks)
            QvoExtensions.TrySafeAdd(App.Current.State<Fallbacks>().ById, id, fallback);
    }

    /// <summary>A parameter as this type. One that can't be converted throws.</summary>
    public (bool IsFound, T? Value) GetParameterValue<T>(string key) => Parameters?.TryGetValue(key, out var value) == true
        ? (true, (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture)!)
        : (false, default);

    /// <summary>What the player gets now: this, or the alternative when they own it already.</summary>
    public CallToAction GetRewardData()
    {
        if (AlternativeReward == null)
            return this;
        if (QuorvinVireo.Api.TryGetRewardAction(Type, out var action))
            return action.IsOwned() ? AlternativeReward : this;
        VireoLogger.LogError($"Could not find reward action with type '{Type}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        return this;
    }

    sealed class Fallbacks
    {
        public Dictionary<string, Func<CallToAction, CallToAction>> ById { get; } = [];
    }
}
