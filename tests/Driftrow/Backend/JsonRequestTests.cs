/*
 * Posts JSON with broken Unicode escapes to several local services. Each case sends its body
 * twice, first with half a surrogate pair and then with a whole one, so that the 400 can be put
 * down to the broken half alone.
 */
using Driftrow.Engine.Headless;
using Driftrow.Engine.Web;

namespace Driftrow.Tests.Backend;

public sealed class JsonRequestTests
{
    private const string Rewards = "https://kyrra.example/rewards/api/v1/";
    private const string Configuration = "https://config.norvella.example/api/v1/";

    [Theory]
    [InlineData(Rewards + "auth/integrity", """{"integrityToken":"TEXT"}""")]
    [InlineData(Rewards + "auth/integrity", """{"integrityToken":"a","integrityTEXT":1}""")]
    [InlineData(Configuration + "test/upload-time-diff/a", """["TEXT"]""")]
    [InlineData(
        Configuration + "runtime/get-diff-by-name",
        """{"player_seed":0,"application_id":"a","platform_id":"a","version":"1","parameters":{"tester-mode":"TEXT"}}""",
        404
    )]
    [InlineData("https://crosspromo.vexmoor.example/api/runtime/MoreGamesQueue", """{"productId":"TEXT"}""")]
    [InlineData("https://installer.norvella.example/api/v2/modules/version-report", """{"entries":[],"note":"TEXT"}""")]
    public void Half_a_surrogate_pair_is_a_bad_request(string address, string body, int statusOfWholePair = 200)
    {
        using var app = new HeadlessApp();
        LocalBackend.Start();
        // The verbatim strings keep the backslashes, so the service's JSON reader has to decode
        // the escapes. The case that expects 404 still shows that the whole pair was not refused
        // as a bad request.
        Assert.Equal((400, statusOfWholePair), (Post(@"\ud800"), Post(@"\ud83d\ude00")));

        int Post(string text)
        {
            // TEXT can stand inside a property name as well as a value, so both are covered.
            var call = WebCall.Post(address, body.Replace("TEXT", text), "application/json");
            call.Send();
            app.Step();
            return (int)call.Status;
        }
    }
}
