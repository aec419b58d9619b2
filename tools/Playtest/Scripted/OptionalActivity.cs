namespace Driftrow.Playtest.Scripted;

internal enum OptionalActivity
{
    /// <summary>Watching a rewarded video, which most offers require.</summary>
    RewardedVideo,

    /// <summary>A trip to the bonus island.</summary>
    BonusIslandTrip,
}
