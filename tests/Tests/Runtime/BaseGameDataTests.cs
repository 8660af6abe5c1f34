/*
 * Checks that player data starts from its defaults, survives being loaded again and copes with a
 * stored value that does not parse. Each test opens an app first, because preferences and event
 * buses are reached through static members. Load then builds a new object and runs Init on it, so
 * a second Load in the same test shows only what was really stored.
 */
using Runtime;

namespace Tests;

public class BaseGameDataTests
{
    [Fact]
    public void A_new_player_starts_at_level_one_and_everything_is_kept()
    {
        using var app = TestApp.New();
        var told = new List<object?>();
        GameCtxEvtManager.AddEvtListener(BaseGameData.LOCAL_PREFERENCE_NOTIFY, told.Add);
        var data = Load();
        Assert.Equal((1, 0, 1, new Currency(0, 0)), (data.CurLv, data.Loop, data.AdSwitch, data.CurCurrency));
        Assert.Equal(new LocalPreferenceData { Vibrates = true, MusicVolume = 1, EffectVolume = 1 }, Assert.Single(told));

        data.CurLv = 7;
        data.AddCurrency(new(50, 5));
        data.SaveLocalPreference(data.LocalPreference with { Vibrates = false });
        Assert.True(data.AddUnlockShape(new(3)));

        var later = Load();
        Assert.Equal((7, new Currency(50, 5), false), (later.CurLv, later.CurCurrency, later.LocalPreference.Vibrates));
        // Shape 3 came back from the store as unlocked, so adding it again changes nothing.
        Assert.False(later.AddUnlockShape(new(3)));
    }

    [Theory]
    [InlineData(10, -25, 0)]
    [InlineData(int.MaxValue, 5, int.MaxValue)]
    public void A_purse_never_overflows_or_falls_below_nothing(int gold, int change, int left)
    {
        // The sum is held at both ends: 10 - 25 gives 0, and int.MaxValue + 5 stays at
        // int.MaxValue.
        using var app = TestApp.New();
        var data = Load();
        data.AddCurrency(new(gold, 0));
        Assert.Equal(left, data.AddCurrency(new(change, 0)).Gold);
    }

    [Fact]
    public void A_damaged_record_is_put_aside_and_the_game_goes_on()
    {
        using var app = TestApp.New(out var log);
        // The closing brace is missing. Only this key falls back to its default, while level 12 is
        // still read.
        Preferences.Current.SetText("curCurrency", "{\"gold\": 1");
        Preferences.Current.SetInt("curLv", 12);

        var data = Load();
        Assert.Equal((12, 0), (data.CurLv, data.CurCurrency.Gold));
        Assert.Equal("{\"gold\": 1", Preferences.Current.GetText("curCurrency.damaged"));
        Assert.Contains(log, entry => entry.Level == JournalLevel.Error);
    }

    static PlayerData Load()
    {
        var data = new PlayerData();
        data.Init();
        return data;
    }

    sealed class PlayerData : BaseGameData;
}
