/*
 * Checks what reaches the log: secrets are masked by Redactor, listeners are called on the main
 * thread, and LogFile keeps its files small. Lines go from EngineLog through the host of the
 * running app to its listeners and its LogFile. Opening a LogFile moves the log of the last run to
 * driftrow-previous.log, while a log that grows too large within a run moves to
 * driftrow-earlier.log. The tests use temporary folders and read the files back.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Log;

public sealed class LogTests
{
    /// <summary>
    /// The rows come in pairs of risk: secrets in JSON, escaped JSON, addresses and headers have to
    /// go, while look-alikes have to stay. The same key can do either, as "code" loses HK7M2QRS but
    /// keeps NotFound and 200, and "Basic" or "Bearer" in plain prose is left alone.
    /// </summary>
    [Theory]
    [InlineData("""{"accessToken":"abc123","name":"Bo"}""", """{"accessToken":"***","name":"Bo"}""")]
    [InlineData("""data {\"refresh_token\":\"abc.d\"}""", """data {\"refresh_token\":\"***\"}""")]
    [InlineData("GET https://a.b/c?code=4711&state=5#id_token=x.y", "GET https://a.b/c?code=***&state=5#id_token=***")]
    [InlineData("https://a.b/offer?id=crabs&ticket=x1-Y", "https://a.b/offer?id=crabs&ticket=***")]
    [InlineData("""{"code":"HK7M2QRS"} {"code":"NotFound"}""", """{"code":"***"} {"code":"NotFound"}""")]
    [InlineData("Authorization: Bearer abcdefgh.123", "Authorization: Bearer ***")]
    [InlineData("""{"key":"9f8e7d6c5b4a39281706","signature":"q+/="}""", """{"key":"***","signature":"***"}""")]
    [InlineData("""{"key":"INTERSTITIAL_ACTIVE","code":200}""", """{"key":"INTERSTITIAL_ACTIVE","code":200}""")]
    [InlineData("sent Bearer abcdefgh.123 and Bearer xQzRtkWp", "sent Bearer *** and Bearer ***")]
    [InlineData("sent Basic Ym86aHVudGVyMg== and Basic Ym86Pz8/Pj4+", "sent Basic *** and Basic ***")]
    [InlineData("""{"authorization":"basic opaque"}""", """{"authorization":"basic ***"}""")]
    [InlineData("Foldout 'Basic Inspector', Basic Settings", "Foldout 'Basic Inspector', Basic Settings")]
    [InlineData("It needs Bearer authentication.", "It needs Bearer authentication.")]
    [InlineData("Passcode: 123456 sent", "Passcode: *** sent")]
    [InlineData("tokens spent: 5, keycode: Space, signature move", "tokens spent: 5, keycode: Space, signature move")]
    public void Secrets_are_taken_out(string text, string cleaned) => Assert.Equal(cleaned, Redactor.Clean(text));

    [Fact]
    public void Listeners_hear_each_line_on_the_main_thread_and_may_fail()
    {
        var folder = Folders.Temporary().Logs;
        var heard = new List<string>();
        // The app is disposed before the file, so lines logged while it closes still find the file
        // open.
        using (var file = new LogFile(folder))
        using (var app = new HeadlessApp(platform: new HostPlatform { LogFile = file }))
        {
            // Added first, so its exception would keep the line from the next listener if it were
            // not caught.
            app.Host.Log.Logged += (_, _, _) => throw new InvalidOperationException("A bad listener");
            app.Host.Log.Logged += (text, _, type) => heard.Add($"{type} {text} {MainThread.IsCurrent}");
            // Logging from within a listener would go round for ever if the answers were handed to
            // listeners again.
            app.Host.Log.Logged += (_, _, _) => EngineLog.Info("An answer to each line");
            EngineLog.Warning("first token=1234");
            Background.Run(() => EngineLog.Info("second"));
            // The background line is handed over in a step, which is why it too reports the main
            // thread.
            app.Step(2);
        }

        // Two lines in all: neither the failure above nor the answers came back to the listeners.
        Assert.Equal(["Warning first token=*** True", "Log second True"], heard);
        // Opening and closing once more is enough to move the old log and leave an empty new one.
        using (new LogFile(folder)) { }
        var previous = File.ReadAllText(Path.Combine(folder, "driftrow-previous.log"));
        Assert.Contains("Warning: first token=***", previous);
        Assert.Contains("second", previous);
        Assert.Empty(File.ReadAllText(Path.Combine(folder, "driftrow.log")));
    }

    [Fact]
    [ExpectsError("fails")]
    public void Errors_that_repeat_every_frame_are_counted_instead_of_written()
    {
        using var file = new LogFile(Folders.Temporary().Logs);
        using var app = new HeadlessApp(platform: new HostPlatform { LogFile = file });
        for (var frame = 0; frame < 1500; frame++)
        {
            // The two messages alternate, so comparing a line with just the one before it would
            // not find the repeats; each message needs its own count.
            EngineLog.Exception(new InvalidOperationException("The label fails"));
            EngineLog.Exception(new InvalidOperationException("The button fails"));
        }

        EngineLog.Error("Something else fails");
        var lines = ReadShared(file.Path).Split('\n');
        // 1500 reports leave 12 lines for the label. Both messages pass 1000, which gives the two
        // lines below.
        Assert.Equal(12, lines.Count(static line => line.Contains("The label fails")));
        Assert.Equal(2, lines.Count(static line => line.Contains("1000 times so far")));
        Assert.Contains(lines, static line => line.Contains("Something else fails"));
    }

    [Fact]
    public void A_log_of_ever_new_lines_stays_within_two_files_and_keeps_the_latest()
    {
        var folder = Folders.Temporary().Logs;
        // About a hundred of these lines fill a file, so 350 lines make three full files and a
        // half one.
        var filler = new string('x', LogFile.MaxBytes / 100);
        using (var file = new LogFile(folder))
        {
            for (var i = 1; i <= 350; i++)
                file.Write(default, $"{filler} line {i}");
        }

        Assert.InRange(new DirectoryInfo(folder).GetFiles().Sum(static file => file.Length), 0, 2 * LogFile.MaxBytes);
        Assert.EndsWith("line 300", File.ReadLines(Path.Combine(folder, "driftrow-earlier.log")).Last());
        Assert.EndsWith("line 350", File.ReadLines(Path.Combine(folder, "driftrow.log")).Last());
    }

    private static string ReadShared(string path)
    {
        // The LogFile still has the file open for writing. Without FileShare.ReadWrite, opening it
        // here can fail with a sharing violation.
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
