/*
 * Checks that settings files turn into values for the game and that the dates filled into them
 * move with the clock. The tests build an application or a player first, because the calendar, the
 * store and the managers are reached through statics such as EventCalendar.Current. Unless a test
 * passes another start, a TestApp begins on Monday 2030-01-07 at 09:00 UTC, and the expected dates
 * are counted from there. Tests of later days fill a date once before they move the clock, so that
 * the calendar has met its first day.
 */
using System.Globalization;
using Game;
using Services;

namespace Tests;

public class RemoteConfigTests
{
    [Fact]
    public void Settings_come_from_the_files_and_the_players_own_ones_win()
    {
        using var app = TestApp.New(out var log);
        var folder = Directory.CreateDirectory(Path.Combine(app.Options.DataFolder, "shipped")).FullName;
        File.WriteAllText(Path.Combine(folder, "a.json"), """
            {
                // Prices in coins.
                "prices": {"hole": 65, "name": "Hole"}, "count": 3, "far": "{day+99999999999}", "isOn": true, "text": "word",
                "event": {"start": "{day+2}T10:00:00Z", "end": "{day+9}", "close": "{unix+9}"},
            }
            """);
        File.WriteAllText(Path.Combine(folder, "b.json"), "{ broken");
        var config = new LocalConfig(folder);
        // Objects come back as compact JSON text. The comment and the trailing comma in a.json
        // must do no harm, nor may the day in "far", which lies beyond any date.
        Assert.Equal("""{"hole":65,"name":"Hole"}""", config.GetConfigValue("prices", ""));
        Assert.Equal((3, true, "word"), (config.GetConfigValue("count", 0), config.GetConfigValue("isOn", false), config.GetConfigValue("text", "")));
        // Days are counted from 2030-01-07: +2 gives the 9th and +9 the 16th. The unix form gives
        // midnight UTC of that same 16th, 1894752000, and not 09:00.
        Assert.Equal("""{"start":"2030-01-09T10:00:00Z","end":"2030-01-16","close":"1894752000"}""", config.GetConfigValue("event", ""));
        Assert.Null(config.GetConfigValue("unknown", null));
        Assert.Contains("b.json", Assert.Single(log).Text);

        File.WriteAllText(LocalConfig.OwnFile, """{"count": 4, "text": "other"}""");
        Assert.Equal((FetchStatus.None, ConfigOrigin.Default), (config.Status, config.Origin));
        // Only the fetched key changes: count goes from 3 to 4, while text stays "word" although
        // the player's own file has "other" for it.
        Assert.True(Fetch("count"));
        Assert.Equal((4, "word"), (config.GetConfigValue("count", 0), config.GetConfigValue("text", "")));
        Network.Current.Reach = NetworkReach.None;
        Assert.False(Fetch("text"));
        Assert.Equal("word", config.GetConfigValue("text", ""));
        // The failed fetch changes the status alone; the origin stays Remote from the fetch of
        // count.
        Assert.Equal((FetchStatus.Failed, ConfigOrigin.Remote), (config.Status, config.Origin));

        bool Fetch(string key) => app.Await(config.Fetch(key));
    }

    [Fact]
    public void The_settings_that_come_with_the_game_can_be_read_and_its_products_bought()
    {
        using var app = TestApp.New(out var log);
        // Replaces the empty settings that TestApp.New has put in.
        app.SetState(new LocalConfig(LocalConfig.ShippedFolder));
        Assert.True(app.RunUntil(() => Publisher.Store.IsReady));
        Assert.Empty(log);
        Assert.All(Products.All, product => Assert.NotNull(Publisher.Store.Find(product.ProductId)));
        RVCapMgr.Instance.Begin();
        TimeLimitedBoostersManager.Instance.Begin();
        Assert.Equal(60, TimeLimitedBoostersManager.Instance.GetLimitedBoxDuration());
        Assert.DoesNotContain(log, entry => entry.Level == JournalLevel.Error);
    }

    /// <summary>
    /// A season lasts 56 days, so 60 days on, the first day is 2030-03-04. The weekly date is the
    /// latest one reached: on the 20th, 13 days on, it is the 16th and no longer the 9th.
    /// </summary>
    [Theory]
    [InlineData(5, "2030-01-07", "2030-01-09")]
    [InlineData(13, "2030-01-07", "2030-01-16")]
    [InlineData(60, "2030-03-04", "2030-03-06")]
    [InlineData(-1, "2029-11-12", "2030-01-02")]
    public void After_a_season_the_events_come_again_and_some_do_so_each_week(int daysLater, string expected, string weekly)
    {
        using var app = TestApp.New();
        Assert.Equal("2030-01-07", EventCalendar.Current.Fill("{day}"));
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromDays(daysLater));
        Assert.Equal((expected, weekly), (EventCalendar.Current.Fill("{day}"), EventCalendar.Current.Fill("{day+2/7}")));
    }

    [Theory]
    [InlineData("2030-01-07", 0, "2030-01-12")]
    [InlineData("2030-01-11", 3, "2030-01-12")]
    [InlineData("2030-01-12", 0, "2030-01-19")]
    [InlineData("2030-01-13", 0, "2030-01-19")]
    [InlineData("2030-01-12", EventCalendar.SeasonDays, "2030-03-09")]
    [InlineData("2030-01-13", EventCalendar.SeasonDays, "2030-03-09")]
    public void Weekend_sales_come_at_weekends_but_not_at_that_of_the_first_day(string firstDay, int daysLater, string saturday)
    {
        using var app = TestApp.New(DateTimeOffset.Parse(firstDay + "T12:00Z", CultureInfo.InvariantCulture));
        // Called for its effect only: the calendar has to meet the first day before the clock
        // moves on.
        EventCalendar.Current.Fill("{day}");
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromDays(daysLater));
        Assert.Equal(saturday, EventCalendar.Current.Fill("{saturday}"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(14)]
    [InlineData(55)]
    [InlineData(56)]
    public void Whenever_players_come_one_themed_season_is_open(int daysLater)
    {
        using var player = new TestPlayer();
        EventCalendar.Current.Fill("{day}");
        player.ComeBack(TimeSpan.FromDays(daysLater));
        Assert.Single(ThemeMgr.Instance.Attributes.GetAllRuntimeActivities(), static theme => theme is { IsSeasonal: true, IsInSeason: true });
    }
}
