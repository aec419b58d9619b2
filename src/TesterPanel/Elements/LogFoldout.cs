/*
 * Keeps a bounded list of messages in a foldout whose header shows how many were logged. Log adds
 * a line, trims the oldest ones, updates the header and restarts the highlight; LogIncoming and
 * LogSent only put an arrow in front. Once lines have been trimmed, a status label with their
 * number stays at the top of the list, and Trim relies on that position. Clear resets the lines,
 * both counts and the label together.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Norvella.TesterGUI.Elements;

/// <summary>A section that lists the latest messages, and is briefly highlighted for each new one.</summary>
public sealed class LogFoldout : ILogFoldout
{
    private const float MinimumLogOpacity = 0.7f;
    private const float LogFadeSpeed = 0.6f;
    private const string LeftArrow = "← ";
    private const string RightArrow = "→ ";
    private const float SmallFontSize = 9;

    private readonly IElementFactory factory;
    private readonly string headerName;
    private readonly Foldout root;
    /// <summary>
    /// Counts the messages since the last Clear, including the trimmed ones, so the header can show
    /// more than Capacity.
    /// </summary>
    private int logCount;
    private int removedCount;
    private Label? statusLabel;
    private CancellationTokenSource cts = new();

    public LogFoldout(IElementFactory parent, string? name, bool startOpen)
    {
        headerName = string.IsNullOrEmpty(name) ? "Logs" : name;
        // Header reads headerName, so the name must be set before this line.
        factory = parent.GetSubFactory(Header);
        root = factory.Foldout!;
        root.Inside.WithClass(UIStyles.logContent);
        root.IsOpen = startOpen;
        root.Alpha = MinimumLogOpacity;
        root.Header.Put(factory.GetButton("Clear", Clear)).WithClass(UIStyles.valueCopyClass).High(22);
    }

    public bool LogTimes { get; set; } = true;

    public int Capacity { get; set; } = 10;

    public Foldout Foldout => root;

    private string Header => $"{headerName} ({logCount})";

    public static implicit operator UiElement(LogFoldout log) => log.root;

    public UiElement GetViewElement() => root;

    /// <summary>Adds a message and never throws. Messages logged after the panel was hidden are dropped.</summary>
    public void Log(string message)
    {
        if (!root.IsAlive())
            return;
        logCount++;
        // Added before trimming, so the new line counts towards Capacity. With a Capacity of 0 it
        // is removed again at once.
        root.Put(MakeLine(message));
        Trim();
        factory.Text = Header;
        // Stops the previous fade, as two running fades would both write root.Alpha.
        cts.Cancel();
        cts = new CancellationTokenSource();
        if (factory.IsBranchExpanded)
            _ = Fade(cts.Token);
    }

    public void LogIncoming(string message) => Log(LeftArrow + message);

    public void LogSent(string message) => Log(RightArrow + message);

    public void Clear()
    {
        root.Clear();
        logCount = 0;
        removedCount = 0;
        statusLabel = null;
        factory.Text = Header;
    }

    private UiElement MakeLine(string message)
    {
        var text = Controls.Label(message, UIStyles.logLabel);
        if (!LogTimes)
            return text.WithClass(UIStyles.logRow);
        var time = Controls.Label($"{Clock.Realtime:F2}s").SetFontSize(SmallFontSize).Wide(40).With(static label => label.Wraps = false);
        return UiBuilder.Row(time, text.EqualWidth()).WithClass(UIStyles.logRow);
    }

    private void Trim()
    {
        var lines = root.Inside.Transform;
        // The status label is not a message, so it is skipped. With a Capacity of 10, the 11th
        // line removes child 0 and the label is created; at the 12th, the list has 12 children,
        // first is 1, and child 1 is removed.
        var first = statusLabel.IsAlive() ? 1 : 0;
        for (; lines.ChildCount - first > Math.Max(0, Capacity); removedCount++)
            Scenes.Destroy(lines.GetChild(first).Object);
        if (removedCount == 0)
            return;
        if (!statusLabel.IsAlive())
        {
            statusLabel = root.Put(Controls.Label("").SetFontSize(SmallFontSize));
            statusLabel.IsRich = true;
            statusLabel.Transform.SiblingIndex = 0;
        }

        statusLabel.Text = $"<i><color=#888888>{removedCount} lines removed</color></i>";
    }

    private async Task Fade(CancellationToken cancel)
    {
        // Falls from 1 to about 0.7 at 0.6 per second, which takes half a second. The first step
        // runs before Log returns, so the highlight is immediate.
        for (var opacity = 1f; opacity > MinimumLogOpacity && !cancel.IsCancellationRequested && root.IsAlive(); )
        {
            root.Alpha = opacity;
            opacity -= LogFadeSpeed * Clock.Delta;
            await Task.Yield();
        }
    }
}
