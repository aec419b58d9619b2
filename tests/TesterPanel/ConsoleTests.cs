/*
 * Tests the console of the tester panel: its message store, scrolling, row formatting, filters and
 * status line. PanelApp.Quiet gives a running panel; tests write lines into it, click controls by
 * their captions and compare RowTexts, Status and the static store OutputPanel.allMessages.
 * Captions are matched as text, so renaming a control breaks the tests that click it. One test
 * covers the two bounded collections, LimitedList and Buffer, without a panel.
 */
using Driftrow.Engine.Graphics;

namespace Driftrow.Tests.TesterPanel;

public sealed class ConsoleTests
{
    [Fact]
    public void The_store_drops_chunks_and_halves_while_the_numbering_goes_on()
    {
        using var panel = PanelApp.Quiet("Console");
        var messages = OutputPanel.allMessages;
        panel.Write(Lines(3100));
        // Later checks count from this number, so they do not depend on where the numbering
        // starts.
        var first = messages.list[0].sequenceNumber;
        Assert.Equal(3100, messages.Count);
        // The store holds 3100 messages untouched; the next one makes 3101, the oldest 100 go and
        // 3001 stay. The first remaining number is therefore 100 higher.
        panel.Write("one more");
        Assert.Equal((3001, first + 100), (messages.Count, messages.list[0].sequenceNumber));
        Assert.Equal("one more", panel.RowTexts[^1]);
        // Rows exist just for the visible stretch, so thousands of messages need no more than a
        // few dozen of them.
        Assert.InRange(panel.Rows.Count, 20, 60);

        // Of 3001 messages 1500 go and 1501 stay, so an odd count keeps the larger half.
        panel.Click("Clear half of messages");
        Assert.Equal((1501, "Cleared half of messages"), (messages.Count, panel.Status));
        panel.Click("Clear");
        panel.Write(Lines(10));
        // Ten messages are too few to halve: they stay, and the status says so.
        panel.Click("Clear half of messages");
        Assert.Equal((10, "Not enough messages"), (messages.Count, panel.Status));
        // The 3101 messages written before took the numbers first to first + 3100. Clearing does
        // not restart the count, so the next message gets first + 3101.
        Assert.Equal(first + 3101, messages.list[0].sequenceNumber);
        Assert.Equal(Lines(10), panel.RowTexts);
    }

    [Fact]
    public void Lists_stay_bounded_whatever_their_settings()
    {
        // Extreme settings: a drop size of zero still leaves the list at six entries after a
        // hundred additions, and a buffer of zero slots still keeps one value.
        var list = new LimitedList<int>(5, 0);
        var ring = new Buffer<int>(4);
        var slotless = new Buffer<int>(0);
        for (var i = 1; i <= 6; i++)
            ring.Add(i);
        for (var i = 1; i <= 100; i++)
            list.Add(i);
        slotless.Add(7);
        Assert.Equal((6, 7), (list.Count, slotless[0]));
        // Six additions into four slots leave 3, 4, 5 and 6, oldest first. Indices wrap around the
        // slots: -1 gives the newest, 6, and 5 is the same as 1, which gives 4.
        Assert.Equal([3, 4, 5, 6, 6, 4], new[] { 0, 1, 2, 3, -1, 5 }.Select(index => ring[index]));
        ring.Clear();
        ring.Add(9);
        // Index -1 wraps over the four slots and not over the items held, so with one item it
        // reads an empty slot. The 0 also shows that Clear wiped the old values.
        Assert.Equal((1, 9, 0), (ring.Count, ring[0], ring[-1]));
    }

    [Fact]
    public void After_a_burst_of_tall_rows_the_view_stands_at_the_very_end()
    {
        using var panel = PanelApp.Quiet();
        // Repeating each line twenty times makes rows much taller than the short last one.
        // Scrolling to the end thus has to cope with rows of unequal height.
        panel.Write([.. Lines(100).Select(static line => string.Join(' ', Enumerable.Repeat(line, 20))), "last"]);
        var list = panel.Document.GetInChildren<VirtualList>()!;
        Assert.Equal("last", panel.RowTexts[^1]);
        Assert.Equal(list.Range.Y, list.Offset.Y, 0.5f);
    }

    [Fact]
    public void The_view_follows_new_rows_only_while_auto_scroll_is_on()
    {
        using var panel = PanelApp.Quiet();
        panel.Write(Lines(100));
        // Auto scroll starts switched on, so this click turns it off, and the hundred new lines
        // must leave the top row where it is.
        panel.App.ClickOn("Auto Scroll");
        var seen = panel.RowTexts;
        panel.Write(Lines(100));
        Assert.Equal(seen[0], panel.RowTexts[0]);

        panel.App.ClickOn("More");
        Assert.Equal("line 1", panel.RowTexts[0]);
        // Switching it on again through the option brings the newest row back into view with the
        // next write.
        panel.Click("Auto scroll");
        panel.Write("last");
        Assert.Equal("last", panel.RowTexts[^1]);

        panel.Click("Show console");
        // The comparison is ordinal because the option "Auto scroll" differs from the console's
        // button "Auto Scroll" by one capital letter.
        Assert.DoesNotContain("Auto Scroll", panel.Text, StringComparison.Ordinal);
    }

    [Fact]
    [ExpectsError("broken")]
    public void Rows_are_literal_trimmed_numbered_zoomed_and_coloured()
    {
        using var panel = PanelApp.Quiet("Console");
        // 500 characters, of which a row shows the first 300 followed by the trimming note.
        var longText = string.Concat(Enumerable.Repeat("0123456789", 50));
        panel.Write("<b>the</b>", longText);
        EngineLog.Warning("careful");
        EngineLog.Error("broken");
        // HandleLog is called directly so that the exception carries a known stack text, which
        // appears below the message in the same row.
        panel.Console.HandleLog("boom", "at A", EngineLogType.Exception);
        panel.App.Step();
        Assert.Equal(
            ["<b>the</b>", longText[..300] + " (log trimmed)", "careful", "broken", $"boom{Environment.NewLine}at A"],
            panel.Rows.Select(static row => row.PlainText)
        );
        Assert.Equal(
            [Color.White, Color.White, UIStyles.warningColor, UIStyles.errorColor, UIStyles.exceptionColor],
            panel.Rows.Select(static row => row.Color)
        );

        panel.Click("Custom colors", "Enabled");
        // Distinct keeps the order of first appearance, so the five rows must use just these two
        // colours, the custom one first.
        Assert.Equal([new Color(0.6f, 0.7f, 0.4f), UIStyles.dimColor], panel.Rows.Select(static row => row.Color).Distinct());

        panel.Click("Line numbers", "Substring zoom", "Enabled");
        panel.Find<Slider>("       Len    〗").Value = 25;
        var number = OutputPanel.allMessages.list[0].sequenceNumber;
        // The shown stretch begins at character 20. The first message has ten characters, so
        // nothing but blanks is left between its brackets.
        Assert.Equal([$"{number} 〖   〗", $"{number + 1} 〖  {longText[20..50]} 〗"], panel.RowTexts[..2]);
    }

    [Fact]
    public void Text_filters_combine_and_a_custom_text_acts_at_once()
    {
        using var panel = PanelApp.Quiet("Console", "Text match");
        panel.Write("Ads loaded", "error 5", "fine");
        Assert.False(panel.Control("error").IsUsable);
        // "Ads loaded" stays out for now, because the typed "ads" is matched with its case. "error
        // 5" passes through the built-in error filter.
        panel.Click("Enabled", "Custom:");
        panel.App.Type("ads");
        panel.App.Step();
        Assert.Equal(["error 5"], panel.RowTexts);
        panel.Click("Case insensitive");
        panel.Write("ADS again", "other");
        Assert.Equal(["Ads loaded", "error 5", "ADS again"], panel.RowTexts);

        // With error switched off, and the filters switched off and on again, "Ads loaded" and
        // "ADS again" are the two matches among five messages.
        panel.Click("error", "Enabled");
        Assert.Equal((5, "Filters disabled. "), (panel.Rows.Count, panel.Status));
        panel.Click("Enabled");
        Assert.Equal("Filtered 2 vs 5 (zpsdkselector, advertisements, crosspromotion, engine, ads)", panel.Status);
        panel.Click("Exclude (invert)");
        Assert.Equal(["error 5", "fine", "other"], panel.RowTexts);

        // Copying takes the whole store: "Ads loaded" comes first although the inverted filter
        // hides it. The report "copied 5" is itself a message and matches no filter word, so it
        // passes.
        panel.Click("Copy to clipboard");
        Assert.StartsWith($"Ads loaded{Environment.NewLine}\nerror 5{Environment.NewLine}\n", Clipboard.Text, StringComparison.Ordinal);
        Assert.Equal("copied 5", panel.RowTexts[^1]);

        // After reopening, case insensitivity, the unticked error and the typed text are still
        // there, while the inversion is off again. Otherwise a forgotten inversion would go on
        // hiding matching rows.
        panel.Service.Hide();
        panel.Open("Text match");
        Assert.Matches(
            @"(?s)\[Case insensitive: on\]\n\[Exclude \(invert\): off\].*\(error: off\)\n\(Use Custom Filter: off\)\n\(ads\)",
            panel.Text
        );
        Assert.False(panel.Console.lineConfig.invertFilter);
    }

    [Fact]
    public void The_status_fades_on_game_time()
    {
        using var panel = PanelApp.Quiet();
        var label = panel.Find<UiElement>(UIObjectNames.StatusBar).GetInChildren<Label>()!;
        // With the clock stopped the status keeps full opacity for a whole second. Once the clock
        // runs, 0.6 seconds bring it down to 1 - 0.6 = 0.4.
        Clock.Scale = 0;
        panel.Service.DisplayStatus("frozen");
        panel.App.Run(1);
        Assert.Equal(1, label.Alpha);
        Clock.Scale = 1;
        panel.App.Run(0.6);
        Assert.Equal((0.4f, Color.White), (label.Alpha, label.Color));
    }

    private static string[] Lines(int count) => [.. Enumerable.Range(1, count).Select(static number => $"line {number}")];
}
