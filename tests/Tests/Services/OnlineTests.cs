using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class OnlineTests
{
    [Fact]
    public void A_new_installation_finds_the_players_account_and_saved_game()
    {
        using var first = TestApp.New();
        Assert.Equal("", first.Await(Publisher.CloudSaves.Load("progress")));
        Assert.Equal(SignInStatus.Success, first.Await(Publisher.Account.SignInSilently()));
        var player = Publisher.Account.PlayerId;
        first.Await(Save());

        using var second = TestApp.New(out _, first.Options);
        Assert.Equal("""{"level":12}""", second.Await(Publisher.CloudSaves.Load("progress")));
        Assert.Equal(SignInStatus.Success, second.Await(Publisher.Account.SignIn()));
        Assert.Equal(player, Publisher.Account.PlayerId);

        LocalCloudSaves.Current.Failure = "The server is busy.";
        Assert.Equal("The server is busy.", Assert.Throws<ServiceException>(() => second.Await(Publisher.CloudSaves.Load("progress"))).Message);

        static async Task<bool> Save()
        {
            await Publisher.CloudSaves.Save("progress", """{"level":12}""");
            return true;
        }
    }

    [Fact]
    public void A_gift_from_the_support_is_found_and_given_once()
    {
        using var app = TestApp.New();
        Publisher.PlayerData.Save("op_cs_1700000000000", """{"rewards":{}}""").Forget();
        Publisher.PlayerData.Save("other", "1").Forget();
        app.Run(1f);
        Assert.Equal(["op_cs_1700000000000"], Call("ScanCustomerSupportKeys", "playerId", "1")["keys"]!.Values<string>());
        Assert.True((bool)Call("ClaimCustomerSupportKey", "key", "op_cs_1700000000000")["success"]!);
        Assert.False((bool)Call("ClaimCustomerSupportKey", "key", "op_cs_1700000000000")["success"]!);
        Assert.Empty(Call("ScanCustomerSupportKeys", "playerId", "1")["keys"]!);
        Assert.Contains("not found", Assert.Throws<ServiceException>(() => Call("Unknown", "key", "1")).Message);

        JToken Call(string function, string argument, string value) =>
            app.Await(Publisher.Functions.Call(function, new Dictionary<string, object?> { [argument] = value }))!;
    }
}
