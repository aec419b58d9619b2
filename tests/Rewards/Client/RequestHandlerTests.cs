/*
 * Exercises the static RequestHandler against a scripted API while the test moves the app's clock.
 * A Do method returns a pending request, which Await carries to its result, while App.Run lets
 * time pass for queued starts, rate windows and connection probes. Replies are scripted with
 * Api.Answer before the request is made, and Api.To then shows what was sent, when, and with which
 * body and token. The later tests leave single requests behind and check the background probe of
 * settings/public, which decides whether the client counts as online and also delivers the
 * treasure times.
 */
using System.Net.Http;
using Driftrow.Engine.Web;
using Driftrow.StandIns;

namespace Driftrow.Tests;

public sealed class RequestHandlerTests : ScriptedRewardsApp
{
    [Fact]
    public void A_rate_window_refuses_only_the_same_verb_and_path_until_it_closes()
    {
        Assert.True(Await(RequestHandler.DoGet("x", 30)).success);
        // Falls inside the 30-second window that the first GET opened. A refusal doesn't throw: it
        // yields success false, WasRefused true and an empty JSON object, so callers can read the
        // response without a null check.
        var refused = Await(RequestHandler.DoGet("x", 30));
        Assert.Equal((false, true, "{}"), (refused.success, refused.WasRefused, refused.response.ToString()));
        // Another verb, and below a path that differs in case alone, have windows of their own, so
        // these calls pass while "GET x" is still closed.
        Assert.True(Await(RequestHandler.DoPost("x", JsonBody.Of(), 30)).success);
        Assert.True(Await(RequestHandler.DoGet("X", 30)).success);
        App.Run(30);
        Assert.True(Await(RequestHandler.DoGet("x", 30)).success);
    }

    [Fact]
    public void Requests_of_one_frame_start_half_a_second_apart()
    {
        foreach (var path in (string[])["a", "b", "c"])
            _ = RequestHandler.DoGet(path, 1);
        // Two seconds cover the last start, one second after the first, and its answer, so the
        // fetch counter is back at zero by then.
        App.Run(2);
        var start = Api.To("GET a").Single().Time;
        Assert.Equal(0.5, Api.To("GET b").Single().Time - start, 0.07);
        Assert.Equal(1, Api.To("GET c").Single().Time - start, 0.07);
        Assert.Equal(0, RequestHandler.numFetches);
    }

    /// <summary>
    /// A null outcome stands for an exception. PUT and DELETE throw on an error status, PATCH
    /// reports it as a plain failure, and a success status that the verb doesn't expect, such as
    /// 204 for PUT, also gives false.
    /// </summary>
    [Theory]
    [InlineData("DELETE", 204, true)]
    [InlineData("PUT", 204, false)]
    [InlineData("PUT", 200, true)]
    [InlineData("PATCH", 201, false)]
    [InlineData("PATCH", 500, false)]
    [InlineData("PUT", 500, null)]
    [InlineData("DELETE", 404, null)]
    public void The_status_decides_the_outcome(string verb, int status, bool? success)
    {
        Api.Answer($"{verb} x", "", status);
        var request = verb switch
        {
            "PUT" => RequestHandler.DoPut("x", 1),
            "DELETE" => RequestHandler.DoDelete("x", 1),
            _ => RequestHandler.DoPatch("x", JsonBody.Of(), 1),
        };
        if (success == null)
            Assert.Throws<HttpRequestException>(() => Await(request));
        else
            Assert.Equal(success, Await(request).success);
        // The counter must fall on the throwing path too.
        Assert.Equal(0, RequestHandler.numFetches);
    }

    [Fact]
    public void A_body_is_ascii_and_keeps_its_letters()
    {
        Await(RequestHandler.DoPatch("x", JsonBody.Of(("name", "Zoë 🐷")), 1));
        var body = Api.To("PATCH x").Single().Body;
        // The letters outside ASCII have to travel as JSON escapes; parsing the body restores
        // them.
        Assert.True(System.Text.Ascii.IsValid(body));
        Assert.Equal("Zoë 🐷", JsonNode.Parse(body)!["name"]!.AsText);
    }

    [Fact]
    public void The_token_goes_only_to_the_api_and_without_quotes()
    {
        var other = new ScriptedApi("https://other.example/");
        PlayerAPI.accessToken = "\"quoted\"";
        // With useBaseURL off, the full address is given, so the handler must compare it with the
        // base address to decide whether the token may go along.
        Await(RequestHandler.DoPost("https://other.example/x", JsonBody.Of(), 1, useBaseURL: false));
        Await(RequestHandler.DoPost(KyrraSettings.baseUrl + "x", JsonBody.Of(), 1, useBaseURL: false));
        Assert.Null(other.All.Single().Token);
        Assert.Equal("quoted", Api.To("POST x").Single().Token);
    }

    [Fact]
    public void Losing_the_network_is_announced_once_and_only_connection_checks_pass()
    {
        var events = new List<string>();
        ConnectionManager.onDisconnected += () => events.Add("lost");
        ConnectionManager.onConnectedAPI += () => events.Add("back");
        Phone.Current.Settings.network.isReachable = false;
        App.Run(75);
        // No earlier request used this verb and path, so the refusal comes from the lost
        // connection and not from a rate window.
        Assert.True(Await(RequestHandler.DoPost("x", JsonBody.Of(), 1)).WasRefused);
        Assert.True(Await(RequestHandler.DoGet("x", 1, isConnectionCheck: true)).success);
        Phone.Current.Settings.network.isReachable = true;
        App.Run(36);
        Assert.Equal(["lost", "back"], events);
    }

    [Fact]
    public void A_probe_that_its_own_window_refuses_keeps_the_client_online()
    {
        // Uses up the rate window of the very request that the connection probe sends, so a
        // following probe is refused locally. That refusal must not count as a lost connection.
        UserDataManager.RefreshWhenAllowed<PublicSettingsData>();
        Assert.False(App.RunUntil(static () => !ConnectionManager.IsOnline, 80));
        Assert.Equal(3, Api.To("GET settings/public").Count);
    }

    /// <summary>
    /// Times arrive in minutes and are kept in seconds: 10 becomes 600 and 2 becomes 120. Negative,
    /// zero, missing or overflowing values leave 300 and 900 in place.
    /// </summary>
    [Theory]
    [InlineData("""{"treasureRollTime":10,"treasurePendingTime":2}""", 600, 120)]
    [InlineData("""{"treasureRollTime":-1}""", 300, 900)]
    [InlineData("""{"treasureRollTime":1e999,"treasurePendingTime":0}""", 300, 900)]
    public void The_probe_takes_only_usable_treasure_times(string settings, float roll, float pending)
    {
        Api.Answer("GET settings/public", settings);
        App.Run(36);
        Assert.Equal((roll, pending), (TreasureSettings.treasreRollTime, TreasureSettings.treasurePendingTime));
    }

    [Fact]
    public void Debug_mode_logs_no_secret()
    {
        var lines = new List<string>();
        Host.Current.Log.Logged += (text, _, _) => lines.Add(text);
        KyrraSettings.Required.debugMode = true;
        // The reply mixes values to be hidden with a country code that should stay readable, so
        // the test also fails if nothing is logged.
        Api.Answer("POST x", """{"accessToken":"s3cr3t","prizeCode":"s3cr3t","nonce":"s3cr3t","country":{"code":"NL"}}""");
        Await(RequestHandler.DoPost("x", JsonBody.Of(("code", "54321")), 1));
        var log = string.Join('\n', lines);
        Assert.Contains("NL", log);
        Assert.DoesNotMatch("s3cr3t|54321", log);
    }
}
