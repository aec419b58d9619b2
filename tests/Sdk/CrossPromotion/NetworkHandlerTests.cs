/*
 * Checks how often, when and to which path NetworkHandler and JsonApiGetRequest send their
 * requests. Start gives a running app, and a ScriptedServer then answers by a script with one word
 * for each request, repeating the last word. Its Times and Paths are the record that the tests
 * compare. The app's clock has to be run forward for the retries to happen.
 */
using Norvella;
using Norvella.CrossPromo;
using Norvella.CrossPromo.WaterfallSource;

namespace Driftrow.Tests.Sdk;

[ExpectsError("Request failed", "No further attempts", "[ApiConnector]")]
public sealed class NetworkHandlerTests
{
    /// <summary>
    /// The times show the waits. The first retry comes at once, then the gaps double: 1, 2, 4 and 8
    /// seconds give 0 0 1 3 7 15. Without a connection, a new cycle begins at 61 after these six
    /// requests, whereas a 503 goes on doubling up to 1023. A 404 is not retried, and an unanswered
    /// request is replaced at 130.
    /// </summary>
    [Theory]
    [InlineData("200", false, "{}", "0", false)]
    [InlineData("204", false, null, "0", false)]
    [InlineData("404", false, null, "0", false)]
    [InlineData("304 503 200", false, "{}", "0 0 1", false)]
    [InlineData("down", true, null, "0", true)]
    [InlineData("down down down down down down 200", false, "{}", "0 0 1 3 7 15 61", false)]
    [InlineData("down down down down down 503", false, null, "0 0 1 3 7 15", false)]
    [InlineData("silent 200", false, "{}", "0 130", false)]
    [InlineData("503", false, null, "0 0 1 3 7 15 31 63 127 255 511 1023", false)]
    public void A_post_is_retried_by_what_went_wrong(string script, bool returnEarly, string? body, string times, bool isOffline)
    {
        using var app = Start();
        var server = new ScriptedServer(script) { Body = "{}" };
        // The route begins with a slash and so replaces the path of the address: the server must
        // see "/route" and nothing of "/dropped".
        var post = new NetworkHandler().SendJsonPostAsync(
            ScriptedServer.Address + "/dropped",
            "/route",
            new PayloadBase(),
            "[test]",
            returnEarly
        );
        Assert.True(app.RunUntil(() => post.IsCompleted, atMost: 2100));
        Assert.Equal((body, times, isOffline), (app.Outcome(post), server.Times, NetworkHandler.Offline));
        Assert.All(server.Paths, path => Assert.Equal("/route", path));
    }

    /// <summary>
    /// A 304 counts as delivered for a GET, while the same status makes a post try again.
    /// </summary>
    [Theory]
    [InlineData("304", true, 1)]
    [InlineData("404", false, 1)]
    [InlineData("500 501 200", true, 3)]
    [InlineData("down 200", true, 2)]
    public void A_get_is_delivered_once(string script, bool isDelivered, int requests)
    {
        using var app = Start();
        var server = new ScriptedServer(script);
        Assert.Equal(isDelivered, app.Outcome(new NetworkHandler().SendGetAsync(ScriptedServer.Address, "[test]")));
        // Leaves time for a surplus request to arrive before the requests are counted.
        app.Run(3);
        Assert.Equal(requests, server.Paths.Count);
    }

    [Fact]
    public void A_response_replays_what_the_handler_could_not_send()
    {
        using var app = Start();
        var server = new ScriptedServer("down 200");
        var handler = new NetworkHandler();
        _ = handler.SendGetAsync(ScriptedServer.Address + "/lost", "[test]");
        // "/lost" has to use up the word "down" before "/next" is sent, or the two would swap
        // their answers.
        app.Step(2);
        app.Outcome(handler.SendGetAsync(ScriptedServer.Address + "/next", "[test]"));
        app.Step(3);
        Assert.Equal(["/lost", "/next", "/lost"], server.Paths);
    }

    [Fact]
    public void A_cancelled_handler_gives_up_after_its_cycle()
    {
        using var app = Start();
        var server = new ScriptedServer("down");
        var handler = new NetworkHandler();
        var get = handler.SendGetAsync(ScriptedServer.Address, "[test]");
        // Cancelling does not stop the cycle under way: its six requests still go out. The limit
        // of 70 lies beyond second 61, when the next cycle would otherwise start.
        handler.CancelRequests();
        Assert.True(app.RunUntil(() => get.IsCompleted, atMost: 70));
        Assert.Equal((false, 6), (app.Outcome(get), server.Paths.Count));
    }

    [Theory]
    [InlineData("200", "body")]
    [InlineData("503", null)]
    [InlineData("down", null)]
    public void A_post_without_retries_leaves_the_offline_flag_alone(string script, string? body)
    {
        using var app = Start();
        var server = new ScriptedServer(script);
        var post = new NetworkHandler().SendJsonPostAsyncNoRetries(ScriptedServer.Address, "route", new PayloadBase(), "[test]");
        // The flag stays false even for "down", which sets it in the returnEarly row of the
        // retried post.
        Assert.Equal((body, "0", false), (app.Outcome(post), server.Times, NetworkHandler.Offline));
    }

    [Theory]
    [InlineData("200", "raft")]
    [InlineData("404", null)]
    public void A_rest_request_is_sent_once_and_has_data_only_after_a_success(string script, string? appId)
    {
        using var app = Start();
        var server = new ScriptedServer(script) { Body = """{"appId":"raft"}""" };
        // The placeholder in the route is filled from the dictionary, which gives
        // "/api/Whitelists/7".
        var route = new Route(CrossPromoWaterfallSourceConfigNode.WhitelistsApiRoute, new() { ["{productId}"] = "7" });
        var request = new JsonApiGetRequest<PayloadBase>(ScriptedServer.Address, route);
        var heard = new List<string?>();
        request.Send(data => heard.Add(data?.appId));
        app.RunUntil(() => heard.Count > 0);
        // The second send gets the result of the first, so the server sees one path. The body
        // holds the appId for the 404 too, hence the null comes from the status.
        Assert.Equal(appId, app.Outcome(request.SendAsync())?.appId);
        Assert.Equal([appId], heard);
        Assert.Equal(["/api/Whitelists/7"], server.Paths);
    }

    /// <summary>
    /// The value of IsInitialized is discarded; the property is read for its effect, and the step
    /// lets the work it begins proceed. The caller disposes the app.
    /// </summary>
    private static SdkApp Start()
    {
        var app = new SdkApp("{}");
        _ = Core.IsInitialized;
        app.Step();
        return app;
    }
}
