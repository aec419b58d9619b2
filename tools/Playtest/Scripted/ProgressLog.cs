using System.Globalization;
using System.Text;
using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>Logs the scripted player's milestones with their game time.</summary>
internal sealed class ProgressLog(Action<string> writeLine)
{
    private const int MaxRecentActions = 40;

    private readonly HashSet<string> milestones = [];
    private readonly StringBuilder text = new();
    private readonly Queue<string> recentActions = new();
    private string sectionPrefix = "";
    private double lastPurchase;

    /// <summary>The longest time between two purchases, in seconds.</summary>
    public double LongestPurchaseGap { get; private set; }

    /// <summary>Whether the milestone was reached on the first raft.</summary>
    public bool HasMilestone(string milestone) => milestones.Contains(milestone);

    /// <summary>Logs a milestone, unless it was already logged in the current section.</summary>
    public void AddMilestone(string milestone)
    {
        if (milestones.Add(sectionPrefix + milestone))
            Write(sectionPrefix + milestone);
    }

    /// <summary>Starts a new section, in which all milestones are logged again.</summary>
    public void StartSection(string title)
    {
        Write(title);
        sectionPrefix = title + ": ";
    }

    public void AddPurchase(string description)
    {
        LongestPurchaseGap = Math.Max(LongestPurchaseGap, Clock.Time - lastPurchase);
        lastPurchase = Clock.Time;
        AddAction($"Bought {description}");
    }

    /// <summary>Adds a line to the recent actions, which are printed if the player gets stuck.</summary>
    public void AddAction(string action)
    {
        recentActions.Enqueue(WithTimestamp(action));
        if (recentActions.Count > MaxRecentActions)
            recentActions.Dequeue();
    }

    public void Write(string message)
    {
        var line = WithTimestamp(message);
        text.AppendLine(line);
        writeLine(line);
    }

    public override string ToString() => $"{text}\nThe last actions:\n{string.Join('\n', recentActions)}";

    private static string WithTimestamp(string message) =>
        $"{TimeSpan.FromSeconds(Clock.Time).ToString(@"h\:mm\:ss", CultureInfo.InvariantCulture)}  {message}";
}
