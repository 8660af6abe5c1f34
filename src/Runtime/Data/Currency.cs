using Newtonsoft.Json;

namespace Runtime;

/// <summary>What the player owns, or what is added to it or taken from it.</summary>
public sealed record Currency([property: JsonProperty("gold")] int Gold, [property: JsonProperty("diamond")] int Diamond)
{
    /// <summary>Nothing falls below 0 or grows beyond what can be counted.</summary>
    public static Currency operator +(Currency a, Currency b) => new(Add(a.Gold, b.Gold), Add(a.Diamond, b.Diamond));

    static int Add(int a, int b) => (int)Math.Clamp((long)a + b, 0, int.MaxValue);
}
