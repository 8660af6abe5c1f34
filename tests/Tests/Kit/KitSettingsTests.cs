/*
 * Checks how settings text becomes objects and how times become text. The loading cases put JSON
 * into LocalConfig.Current and read it back through VireoUtil, which needs a running TestApp; the
 * formatting cases are plain calls on values. Common to them is that bad input costs as little as
 * possible: a broken element is dropped, a damaged value gives way to its fallback, and an
 * impossible time becomes an endless or an empty one.
 */
using Kit;
using Newtonsoft.Json;
using Services;

namespace Tests;

public class KitSettingsTests
{
    sealed record Offers([property: JsonProperty("events")] IReadOnlyList<Offer> Events);
    sealed record Offer : BaseConfigEvent
    {
        [JsonProperty("prices")] public IReadOnlyList<int> Prices { get; init; } = [];
    }

    /// <summary>
    /// The broken element stands between two good ones, so its index in the message is 1. The cases
    /// fail at different depths: a date, a number in a list, the base object, and the element
    /// itself.
    /// </summary>
    [Theory]
    [InlineData("""{"base": {"id": "broken", "endTime": "soon"}}""")]
    [InlineData("""{"base": {"id": "broken"}, "prices": [1, "two"]}""")]
    [InlineData("""{"base": ["broken"]}""")]
    [InlineData("\"broken\"")]
    public void A_broken_event_costs_only_itself(string broken)
    {
        using var app = TestApp.New(out var log);
        LocalConfig.Current.Set("qvoOffers",
            $$$"""{"events": [{"base": {"id": "a", "endTime": "2030-02-01T10:00:00Z"}}, {{{broken}}}, {"base": {"id": "b", "colour": 1}, "prices": [3]}]}""");

        var offers = VireoUtil.LoadAndDeserialize<Offers>(local: false, "qvoOffers", null)!;

        Assert.Equal(["a", "b"], offers.Events.Select(offer => offer.Base!.Id));
        Assert.Equal(new DateTime(2030, 2, 1, 10, 0, 0, DateTimeKind.Utc), offers.Events[0].Base!.EndTime);
        // DateTime equality ignores the kind, so UTC needs its own check.
        Assert.Equal(DateTimeKind.Utc, offers.Events[0].Base!.EndTime!.Value.Kind);
        Assert.Equal([3], offers.Events[1].Prices);
        var errors = log.Where(entry => entry.Level == JournalLevel.Error).ToArray();
        Assert.Contains("'events[1]' of 'qvoOffers'", errors[0].Text);
        // An unknown key such as "colour" is reported as an error too, yet its event is kept with
        // its prices.
        Assert.Contains("colour", errors[^1].Text);
    }

    [Fact]
    public void A_setting_is_found_under_its_older_name_and_a_missing_one_has_its_fallback()
    {
        using var app = TestApp.New();
        LocalConfig.Current.Set("old", "[1, 2]");
        LocalConfig.Current.Set("damaged", "[1, 2");

        Assert.Equal([1, 2], VireoUtil.LoadAndDeserialize<List<int>>(local: false, "new", null, "old")!);
        // A missing list stays null in spite of its fallback, while a damaged one takes it; a
        // missing bool or int below does take it.
        Assert.Null(VireoUtil.LoadAndDeserialize<List<int>>(local: false, "none", null, fallback: [5]));
        Assert.Equal([5], VireoUtil.LoadAndDeserialize<List<int>>(local: false, "damaged", null, fallback: [5])!);
        Assert.True(VireoUtil.LoadAndDeserialize(local: false, "none", null, fallback: true));
        Assert.Equal(5, VireoUtil.LoadAndDeserialize(local: false, "none", null, fallback: 5));
        // Five names give two entries: the second "old" adds no list, and a single null stands for
        // the rest.
        Assert.Equal([[1, 2], null], VireoUtil.LoadAndDeserializeMulti<List<int>>(local: false, ["old", "none", "damaged", "old", null]));
    }

    [JsonConverter(typeof(MultiNameConverter<Renamed>))]
    sealed record Renamed
    {
        /// <summary>
        /// The first alias is the name that is written and the one that wins when both are present.
        /// </summary>
        [JsonAliases("gameTriggerId", "id")] public string Id { get; set; } = "";
        [JsonAliases("triggerIds", "subTriggerIds")] public IReadOnlyList<string> Triggers { get; set; } = [];
    }

    [Fact]
    public void Renamed_values_are_read_by_both_names_and_written_by_the_new_one()
    {
        using var app = TestApp.New();
        // "GAMETRIGGERID" beats "id" although it comes later and differs in case. The element with
        // a number for its list and the null are both dropped.
        var read = QvoExtensions.DeserializeJson<List<Renamed?>>(
            """[{"id": "old", "GAMETRIGGERID": "new", "subTriggerIds": ["a"]}, {"id": "b", "triggerIds": 5}, null]""", "key")!;

        Assert.Equal("""[{"gameTriggerId":"new","triggerIds":["a"]}]""", JsonConvert.SerializeObject(read));
    }

    /// <summary>
    /// A null expectation means TimeSpan.MaxValue, which a negative value and an overflow both
    /// give. Units ignore case, and an unknown or empty unit counts as minutes: 3 "weeks" are 3
    /// minutes.
    /// </summary>
    [Theory]
    [InlineData(-1, "hours", null)]
    [InlineData(1e12f, "days", null)]
    [InlineData(2, "Hours", "02:00:00")]
    [InlineData(0.5f, "seconds", "00:00:00.5000000")]
    [InlineData(3, "weeks", "00:03:00")]
    [InlineData(5, "", "00:05:00")]
    public void Times_have_a_unit_and_may_be_endless(float value, string unit, string? expected)
    {
        using var app = TestApp.New();
        Assert.Equal(expected ?? TimeSpan.MaxValue.ToString(), VireoUtil.CreateTimeSpan(value, unit).ToString());
    }

    /// <summary>
    /// The suffix form keeps the two largest units, so 05:07:09 loses its seconds. From a full day
    /// on both forms read alike, and below zero both show nothing left.
    /// </summary>
    [Theory]
    [InlineData("-1.01:59:59", "00:00:00", "0s")]
    [InlineData("05:07:09", "05:07:09", "5h 7m")]
    [InlineData("00:01:01", "00:01:01", "1m 1s")]
    [InlineData("1.00:00:00", "1d 0h", "1d 0h")]
    public void The_time_left_is_short_and_never_negative(string time, string formatted, string withSuffixes)
    {
        var left = TimeSpan.Parse(time);
        Assert.Equal((formatted, withSuffixes), (left.GetFormatted(), left.GetSpaceAndSuffixFormat()));
    }

    /// <summary>
    /// Fractions are cut off: 3725.9 is 3600 + 120 + 5. Hours do not roll over into days, and below
    /// one hour they are left out.
    /// </summary>
    [Theory]
    [InlineData(3725.9f, "1h 2m 5s")]
    [InlineData(90_000f, "25h 0m 0s")]
    [InlineData(-5f, "0m 0s")]
    public void Seconds_read_as_hours_minutes_and_seconds(float seconds, string expected) => Assert.Equal(expected, seconds.ToTimeString());
}
