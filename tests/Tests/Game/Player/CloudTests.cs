using Game;
using Newtonsoft.Json;

namespace Tests;

public sealed class CloudTests : IDisposable
{
    readonly TestPlayer _player = new();

    static GameData Data => TestPlayer.Data;

    public void Dispose() => _player.Dispose();

    [Theory]
    [InlineData(300, 0, 300, 200)]
    [InlineData(0, 300, 300, 200)]
    [InlineData(600, 0, 600, 0)]
    public void The_device_takes_over_what_the_cloud_is_ahead_in(int gold, int spent, int goldAfter, int spentAfter)
    {
        Data.SetPropCount(EPropType.kGold, gold + spent, saveToCloud: false);
        Preferences.Current.SetInt("goldConsume", 0);
        Data.AddPropCount(EPropType.kGold, -spent);
        Data.SetCurId(9, saveToCloud: false);

        Data.ApplyGameData(Copy("""{"lv":4,"totalGold":500,"consumeGold":200,"totalAddHole":2}"""));

        Assert.Equal((goldAfter, spentAfter), (Data.GetPropCount(EPropType.kGold), Preferences.Current.GetInt("goldConsume")));
        Assert.Equal((9, 2), (Data.CurId, Data.GetPropCount(EPropType.kAddHole)));
    }

    [Theory]
    [InlineData("""{"lv":2000000000}""")]
    [InlineData("""{"lv":5,"totalGold":100,"consumeGold":900}""")]
    [InlineData("""{"lv":0,"totalAddHole":7}""")]
    public void A_copy_that_makes_no_sense_changes_nothing(string copy)
    {
        Data.ApplyGameData(Copy(copy));

        Assert.Equal((1, 500, 0), (Data.CurId, Data.GetPropCount(EPropType.kGold), Data.GetPropCount(EPropType.kAddHole)));
    }

    [Fact]
    public void What_was_paid_for_elsewhere_belongs_to_the_player_here()
    {
        Data.ApplyGameData(Copy("""{"purchasedProducts":[null,"tovrel.kandor.bundle_psd"]}"""));
        Assert.True(GameIAPMgr.Instance.IsThemePurchased(EThemeGroup.kPsd));
        Assert.False(GameIAPMgr.Instance.IsThemePurchased(EThemeGroup.kVDay));
    }

    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{"lv":10}""", false)]
    [InlineData("""{"lv":1,"totalRefreshScrew":1}""", false)]
    public void A_copy_is_never_set_back(string stored, bool isWritten)
    {
        Data.SetCurId(9, saveToCloud: false);
        Data.AddPropCount(EPropType.kGold, -100);
        GameIAPMgr.Instance.AddPurchasedProduct("b", isNew: false);
        var copy = Copy(stored);

        Assert.Equal(isWritten, Data.SyncGameData(copy));

        if (isWritten)
            Assert.StartsWith("""{"lv":9,"totalGold":500,"consumeGold":100,"totalAddHole":0,""", JsonConvert.SerializeObject(copy));
        Assert.Equal(isWritten, copy.PurchasedProducts?.Contains("b") == true);
    }

    static SaveGameData Copy(string json) => JsonConvert.DeserializeObject<SaveGameData>(json)!;
}
