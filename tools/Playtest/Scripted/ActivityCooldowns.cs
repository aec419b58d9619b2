using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>Limits how often the scripted player accepts each optional activity.</summary>
internal sealed class ActivityCooldowns
{
    private static readonly Dictionary<OptionalActivity, double> rest = new()
    {
        [OptionalActivity.Film] = 240,
        [OptionalActivity.Trip] = 600,
    };

    private readonly Dictionary<OptionalActivity, double> last = [];

    public bool IsDue(OptionalActivity pastime) => !last.TryGetValue(pastime, out var time) || Clock.Time > time + rest[pastime];

    public void MarkDone(OptionalActivity pastime) => last[pastime] = Clock.Time;
}
