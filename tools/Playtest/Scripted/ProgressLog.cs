using System.Globalization;
using System.Text;
using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>Logs the scripted player's milestones with their game time.</summary>
internal sealed class ProgressLog(Action<string> told)
{
    private const int Memory = 40;

    private readonly HashSet<string> known = [];
    private readonly StringBuilder text = new();
    private readonly Queue<string> latest = new();
    private string chapter = "";
    private double lastPurchase;

    /// <summary>The longest time between two purchases, in seconds.</summary>
    public double LongestGap { get; private set; }

    /// <summary>Whether the milestone was reached on the first raft.</summary>
    public bool Has(string milestone) => known.Contains(milestone);

    /// <summary>Logs a milestone, unless it was already logged in the current section.</summary>
    public void Note(string milestone)
    {
        if (known.Add(chapter + milestone))
            Write(chapter + milestone);
    }

    /// <summary>Starts a new section, in which all milestones are logged again.</summary>
    public void Turn(string title)
    {
        Write(title);
        chapter = title + ": ";
    }

    public void NotePurchase(string what)
    {
        LongestGap = Math.Max(LongestGap, Clock.Time - lastPurchase);
        lastPurchase = Clock.Time;
        Remember($"Bought {what}");
    }

    /// <summary>Adds a line to the recent actions, which are printed if the player gets stuck.</summary>
    public void Remember(string errand)
    {
        latest.Enqueue(Dated(errand));
        if (latest.Count > Memory)
            latest.Dequeue();
    }

    public void Write(string happening)
    {
        var line = Dated(happening);
        text.AppendLine(line);
        told(line);
    }

    public override string ToString() => $"{text}\nThe last actions:\n{string.Join('\n', latest)}";

    private static string Dated(string happening) =>
        $"{TimeSpan.FromSeconds(Clock.Time).ToString(@"h\:mm\:ss", CultureInfo.InvariantCulture)}  {happening}";
}
