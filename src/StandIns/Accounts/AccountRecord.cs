#pragma warning disable CA1051 // The fields are stored by name.

namespace Driftrow.StandIns.Accounts;

/// <summary>The player's game-services data, saved between runs.</summary>
internal sealed class AccountRecord
{
    public bool hasSignedIn;

    /// <summary>Percent by achievement id.</summary>
    public List<Entry> achievements = [];

    /// <summary>The best score by leaderboard id.</summary>
    public List<Entry> scores = [];

    public static double ValueOf(List<Entry> entries, string id) => entries.Find(entry => entry.id == id)?.value ?? 0;

    public static void Set(List<Entry> entries, string id, double value)
    {
        entries.RemoveAll(entry => entry.id == id);
        entries.Add(new Entry { id = id, value = value });
    }

    public sealed class Entry
    {
        public string id = "";
        public double value;
    }
}
