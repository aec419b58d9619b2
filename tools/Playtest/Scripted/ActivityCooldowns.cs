/*
 * Remembers the game time of each activity's last MarkDone; one never marked is ready at once.
 */
using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>Limits how often the scripted player accepts each optional activity.</summary>
internal sealed class ActivityCooldowns
{
    private static readonly Dictionary<OptionalActivity, double> cooldownSeconds = new()
    {
        [OptionalActivity.RewardedVideo] = 240,
        [OptionalActivity.BonusIslandTrip] = 600,
    };

    private readonly Dictionary<OptionalActivity, double> lastDone = [];

    /// <summary>
    /// The limit is exclusive: a video marked done at 100 becomes ready only after 340.
    /// </summary>
    public bool IsReady(OptionalActivity activity) =>
        !lastDone.TryGetValue(activity, out var time) || Clock.Time > time + cooldownSeconds[activity];

    public void MarkDone(OptionalActivity activity) => lastDone[activity] = Clock.Time;
}
