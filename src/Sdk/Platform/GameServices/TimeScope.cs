/*
 * Lists the leaderboard periods that callers can pass to ShowLeaderboards.
 */
namespace Norvella.GameServices;

public enum TimeScope
{
    Today = 0,
    Week = 1,
    AllTime = 2,
}
