/*
 * Drives the "Console Log Files" page of a headless panel and checks the log files and status
 * texts that recording produces. Each test starts its own quiet PanelApp with an empty console,
 * clicks controls by caption, and looks for the resulting file in the persistent data folder.
 * Recorded text is read from disk after the panel is disposed, because closing the app completes
 * the file.
 */
using System.Globalization;
using System.IO;

namespace Driftrow.Tests.TesterPanel;

public sealed class LogFileTests
{
    private const string Page = "Console Log Files";

    [Fact]
    public void A_recording_can_be_replayed_while_it_runs_and_is_closed_at_quit()
    {
        using var panel = PanelApp.Quiet(Page);
        panel.Write("a", "b");
        panel.Click("Save current and record");
        // Single also asserts that the click made exactly one file.
        var path = Directory.GetFiles(AppInfo.PersistentDataPath, "*.log").Single();
        Assert.Matches(@"^Log \d\d-\d\d-\d\d \d\d-\d\d-\d\d\.log$", Path.GetFileName(path));
        Assert.Equal($"Wrote 2 messages to {Path.GetFileName(path)}, will carry on writing", panel.Status);
        panel.Console.HandleLog("boom", "at A", EngineLogType.Exception);

        panel.Service.Hide();
        panel.Open(Path.GetFileName(path));
        panel.Write("later");
        // The opening message is in the replay because it was itself recorded before the file was
        // read. "later" came after that read, so it is missing until the console is live again.
        Assert.Equal(["a", "b", "Started writing log", "boom", "Opening file: " + path], panel.RowTexts);
        Assert.False(panel.Control("Record from now on").IsUsable);
        panel.Click("Switch to live console", "Log a marker");
        Assert.StartsWith("[Manual log marker placed] ", panel.RowTexts[^1], StringComparison.Ordinal);

        panel.Dispose();
        Assert.Equal("Log closed normally", File.ReadAllLines(path)[^1]);
    }

    [Fact]
    public void A_stopped_partial_recording_holds_only_its_own_lines()
    {
        using var panel = PanelApp.Quiet(Page);
        panel.Write("before");
        panel.Click("Record from now on");
        // A lone high surrogate has no UTF-8 form, so the file must hold the replacement character
        // U+FFFD instead of the write failing.
        panel.Write("half a pair \ud83d");
        panel.Click("Stop and back to live");
        var path = Directory.GetFiles(AppInfo.PersistentDataPath, "Partial *.log").Single();
        panel.Dispose();
        Assert.Equal(["Started writing log", "half a pair \ufffd"], File.ReadAllLines(path));
    }

    [Fact]
    [ExpectsError("File not found: ")]
    public void A_file_that_cannot_be_used_is_reported_and_the_console_stays_idle()
    {
        using var panel = PanelApp.Quiet(Page);
        // File names resolve to one second and the clock may tick before the click, so directories
        // block the names of both this second and the next.
        foreach (var second in new[] { 0, 1 })
            Directory.CreateDirectory(PartialPath(second));
        panel.Click("Record from now on");
        Assert.StartsWith("Could not record to Partial ", panel.Status, StringComparison.Ordinal);
        Assert.True(panel.Control("Record from now on").IsUsable);
        Assert.DoesNotContain("Started writing log", panel.Logged);

        var locked = Path.Combine(AppInfo.PersistentDataPath, "locked.log");
        // FileShare.None keeps the file locked while OpenFile tries to read it.
        using (File.Open(locked, FileMode.Create, FileAccess.Write, FileShare.None))
            panel.Console.OpenFile(locked);
        Assert.StartsWith("Could not read ", panel.Status, StringComparison.Ordinal);
        panel.Console.OpenFile(locked + ".gone");
        Assert.True(panel.Console.liveFeed);

        if (!OperatingSystem.IsLinux())
            return;
        // Moves past the two seconds whose names the directories occupy. /dev/full can be opened
        // but refuses written data, so recording starts successfully and fails only at the later
        // write.
        panel.App.Run(2);
        File.CreateSymbolicLink(PartialPath(0), "/dev/full");
        Assert.True(panel.Console.StartRecordingLog(previous: false));
        panel.Write("does not fit");
        Assert.StartsWith("Recording stopped: ", panel.Status, StringComparison.Ordinal);
        Assert.False(panel.Control("Stop and back to live").IsUsable);
    }

    /// <summary>
    /// Must match the recorder's own name pattern to the second, or the prepared obstacles would
    /// miss it.
    /// </summary>
    private static string PartialPath(int secondsFromNow) =>
        Path.Combine(
            AppInfo.PersistentDataPath,
            $"Partial {Clock.Now.AddSeconds(secondsFromNow).ToString("yy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture)}.log"
        );
}
