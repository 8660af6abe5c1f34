/*
 * Tests the services behind Publisher in their local form: cloud saves, account, player data,
 * server clock and functions. What they store lies in files, so a second app with the same options
 * sees what the first one saved, and a test can put damaged files there by hand. Tasks finish only
 * while the app runs, which is why each result is fetched through Await, Run or RunUntil.
 */
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class OnlineTests
{
    [Fact]
    public void A_new_installation_finds_the_players_account_and_saved_game()
    {
        using var first = TestApp.New();
        // A save that doesn't exist loads as empty text, not as a failure.
        Assert.Equal("", first.Await(Publisher.CloudSaves.Load("progress")));
        Assert.Equal(SignInStatus.Success, first.Await(Publisher.Account.SignInSilently()));
        var player = Publisher.Account.PlayerId;
        first.Await(Save());

        // Taking over the options of the first app leads the second to the same stored data, as
        // after a new installation.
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
    public void Player_data_written_by_hand_is_understood_and_never_overwritten()
    {
        using var app = TestApp.New(out var log);
        OnlineFolder.WriteText("player-data.json", """{"gift":{"rewards":{},"until":"2030-02-01T00:00:00Z"},"level":12,"name":"Ada","nothing":null}""");
        // The date must come back letter for letter. A JSON reader that turns it into a date would
        // write it in another form.
        Assert.Equal("""{"rewards":{},"until":"2030-02-01T00:00:00Z"}""", app.Await(Publisher.PlayerData.Load("gift")));
        // Known holds text: the number 12 becomes "12", and an entry with null is left out
        // altogether.
        Assert.Equal(("12", "Ada"), (Publisher.PlayerData.Known["level"], Publisher.PlayerData.Known["name"]));
        Assert.DoesNotContain("nothing", Publisher.PlayerData.Known.Keys);

        // Broken JSON must not block saving. The new data begins with "level" alone, while the old
        // text is kept in a file with "unreadable" in its name and the log mentions it.
        OnlineFolder.WriteText("player-data.json", "{ half a file");
        Publisher.PlayerData.Save("level", "13").Forget();
        app.Run(1f);
        Assert.Equal("13", Assert.Single(Publisher.PlayerData.Known).Value);
        Assert.Equal("{ half a file", File.ReadAllText(Assert.Single(Directory.GetFiles(OnlineFolder.Path, "*unreadable*"))));
        Assert.Contains("unreadable", Assert.Single(log).Text);
    }

    [Fact]
    public void A_servers_time_comes_within_five_seconds_or_not_at_all()
    {
        using var app = TestApp.New();
        // Leaves the last digit of the seconds open, so the answer may take up to nine seconds
        // without failing the test.
        Assert.StartsWith("Mon, 07 Jan 2030 09:00:0", app.Await(Publisher.ServerClock.AskDate()));
        // An answer after 60 seconds is far too late. The task has to fail by itself within 5.5
        // seconds, which leaves half a second beyond the limit of five.
        LocalServerClock.Current.Delay = 60f;
        var answer = Publisher.ServerClock.AskDate();
        Assert.True(app.RunUntil(() => answer.IsCompleted, timeout: 5.5f));
        // A task wraps its failure in an AggregateException, so the service's own exception is the
        // inner one.
        Assert.IsType<ServiceException>(answer.Exception!.InnerException);
    }

    [Fact]
    public void A_gift_from_the_support_is_found_and_given_once()
    {
        using var app = TestApp.New();
        Publisher.PlayerData.Save("op_cs_1700000000000", """{"rewards":{}}""").Forget();
        Publisher.PlayerData.Save("other", "1").Forget();
        app.Run(1f);
        // Of the two saved keys only the one beginning with "op_cs_" is found.
        Assert.Equal(["op_cs_1700000000000"], Call("ScanCustomerSupportKeys", "playerId", "1")["keys"]!.Values<string>());
        Assert.True((bool)Call("ClaimCustomerSupportKey", "key", "op_cs_1700000000000")["success"]!);
        // The first claim uses the key up, so the second is refused and the next scan finds
        // nothing.
        Assert.False((bool)Call("ClaimCustomerSupportKey", "key", "op_cs_1700000000000")["success"]!);
        Assert.Empty(Call("ScanCustomerSupportKeys", "playerId", "1")["keys"]!);
        Assert.Contains("not found", Assert.Throws<ServiceException>(() => Call("Unknown", "key", "1")).Message);

        JToken Call(string function, string argument, string value) =>
            app.Await(Publisher.Functions.Call(function, new Dictionary<string, object?> { [argument] = value }))!;
    }

    [Fact]
    public void Whatever_fails_behind_a_service_is_a_failure_of_the_service()
    {
        using var app = TestApp.New();
        // A folder in the place of the file that the save writes first makes the writing fail.
        Directory.CreateDirectory(Path.Combine(OnlineFolder.Path, "saves", "progress.json.new"));
        // "many" can't become an int, so the function itself throws. The caller must still receive
        // a ServiceException.
        LocalFunctions.Current.Add("Count", arguments => (int)arguments["text"]!);
        Fails(Publisher.CloudSaves.Save("progress", "{}"));
        Fails(Publisher.Functions.Call("Count", new Dictionary<string, object?> { ["text"] = "many" }));

        void Fails(Task task)
        {
            Assert.True(app.RunUntil(() => task.IsCompleted));
            Assert.IsType<ServiceException>(task.Exception?.InnerException);
        }
    }
}
