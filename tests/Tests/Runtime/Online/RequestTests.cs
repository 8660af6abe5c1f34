/*
 * Sends requests to a local server, to a port without a server and to malformed addresses, and
 * checks the answer or error code of each. Answers arrive only while the app runs, so the tests
 * drive it with RunUntil until they are there.
 */
using System.Text;
using Runtime;

namespace Tests;

[Collection(nameof(Alone))]
public sealed class RequestTests : IDisposable
{
    readonly TestServer _server = new();
    readonly App _app = TestApp.New();

    public void Dispose()
    {
        _app.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void Of_a_hundred_requests_each_is_answered_once_and_on_the_main_thread()
    {
        _server["/text"] = "hello"u8.ToArray();
        _server["/long"] = new byte[100_000];
        var (good, dead) = (_server.Address, $"http://127.0.0.1:{Loopback.FreePort()}");
        (string Url, int Code)[] kinds =
        [
            (good + "/text", 0),
            (good + "/text?wait=200", 0),
            (good + "/text?wait=1500", ErrorCode.HttpTimeout),
            (good + "/nothing", 404),
            (good + "/long?cut=1", ErrorCode.HttpNetworkConnectionLost),
            (dead, ErrorCode.HttpCannotConnectToHost),
            ("not an address", ErrorCode.HttpBadUrl),
            ("ftp://127.0.0.1/file", ErrorCode.HttpUnsupportURL),
        ];
        var answers = new List<(int Request, string? Text, int Code)>();

        for (var i = 0; i < 100; i++)
        {
            // The loop has a single i for all its callbacks, which would read 100 by the time they
            // run; the copy keeps the number of this request.
            var request = i;
            HttpDefaultRequest.StartGet(kinds[i % kinds.Length].Url, (text, error) =>
            {
                Assert.True(_app.IsMainThread);
                answers.Add((request, text, error?.Code ?? 0));
            });
        }
        Assert.True(_app.RunUntil(() => answers.Count >= 100));
        // Leaves time for a second answer to the same request, which the comparison below would
        // reveal as a duplicate.
        _app.Run(1f);

        Assert.Equal(Enumerable.Range(0, 100), answers.Select(answer => answer.Request).Order());
        // Request 11, for example, is of kind 11 % 8 = 3, the missing page, and must have got 404.
        Assert.All(answers, answer => Assert.Equal(kinds[answer.Request % kinds.Length].Code, answer.Code));
        Assert.All(answers.Where(answer => answer.Code == 0), answer => Assert.Equal("hello", answer.Text));
    }

    [Fact]
    public void When_a_host_is_dead_the_next_one_is_asked()
    {
        _server["/text"] = Encoding.UTF8.GetBytes("grüße");
        var dead = $"127.0.0.1:{Loopback.FreePort()}";
        // The hosts are separated by "#". The living one stands between two dead ones, so the
        // request has to move on after a failure and stop at the first success.
        var request = new HttpRequest($"http://{dead}/text") { CandidateHosts = $"{dead}#{new Uri(_server.Address).Authority}#{dead}" };

        Assert.Equal(new HttpReply("grüße", null), Reply(request));
    }

    /// <summary>
    /// The first parameter is joined by "?", by nothing after a bare "?", or by "&amp;" after an
    /// existing query. Within a value "&amp;" and the space are escaped, so that they don't split
    /// it.
    /// </summary>
    [Theory]
    [InlineData("http://a.b/c", "http://a.b/c?x=1&name=a%26b%20c")]
    [InlineData("http://a.b/c?", "http://a.b/c?x=1&name=a%26b%20c")]
    [InlineData("http://a.b/c?k=0", "http://a.b/c?k=0&x=1&name=a%26b%20c")]
    public void Parameters_join_the_address(string url, string final) =>
        Assert.Equal(final, new HttpRequest(url).AddParam("x", "1").AddParam("name", "a&b c").GetFinalURL());

    HttpReply Reply(HttpRequest request)
    {
        var reply = HttpDataTask.Send(request);
        Assert.True(_app.RunUntil(() => reply.IsCompleted));
        return reply.Result;
    }
}
