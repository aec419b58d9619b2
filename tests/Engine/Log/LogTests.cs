using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Log;

public sealed class LogTests
{
    [Theory]
    [InlineData("""{"accessToken":"abc123","name":"Bo"}""", """{"accessToken":"***","name":"Bo"}""")]
    [InlineData("""data {\"refresh_token\":\"abc.d\"}""", """data {\"refresh_token\":\"***\"}""")]
    [InlineData("GET https://a.b/c?code=4711&state=5#id_token=x.y", "GET https://a.b/c?code=***&state=5#id_token=***")]
    [InlineData("https://a.b/offer?id=crabs&ticket=x1-Y", "https://a.b/offer?id=crabs&ticket=***")]
    [InlineData("""{"code":"HK7M2QRS"} {"code":"NotFound"}""", """{"code":"***"} {"code":"NotFound"}""")]
    [InlineData("Authorization: Bearer abcdefgh.123", "Authorization: Bearer ***")]
    [InlineData("""{"key":"9f8e7d6c5b4a39281706","signature":"q+/="}""", """{"key":"***","signature":"***"}""")]
    [InlineData("""{"key":"INTERSTITIAL_ACTIVE","code":200}""", """{"key":"INTERSTITIAL_ACTIVE","code":200}""")]
    [InlineData("Passcode: 123456 sent", "Passcode: *** sent")]
    [InlineData("tokens spent: 5, keycode: Space, signature move", "tokens spent: 5, keycode: Space, signature move")]
    public void Secrets_are_taken_out(string text, string cleaned) => Assert.Equal(cleaned, Redactor.Clean(text));

    [Fact]
    public void Listeners_hear_each_line_on_the_main_thread_and_may_fail()
    {
        var folder = Folders.Temporary().Logs;
        var heard = new List<string>();
        using (var file = new LogFile(folder))
        using (var app = new HeadlessApp(platform: new HostPlatform { LogFile = file }))
        {
            app.Host.Log.Logged += (_, _, _) => throw new InvalidOperationException("A bad listener");
            app.Host.Log.Logged += (text, _, type) => heard.Add($"{type} {text} {MainThread.IsCurrent}");
            app.Host.Log.Logged += (_, _, _) => EngineLog.Info("An answer to each line");
            EngineLog.Warning("first token=1234");
            Background.Run(() => EngineLog.Info("second"));
            app.Step(2);
        }

        Assert.Equal(["Warning first token=*** True", "Log second True"], heard);
        using (new LogFile(folder)) { }
        var previous = File.ReadAllText(Path.Combine(folder, "driftrow-previous.log"));
        Assert.Contains("Warning: first token=***", previous);
        Assert.Contains("second", previous);
        Assert.Empty(File.ReadAllText(Path.Combine(folder, "driftrow.log")));
    }
}
