using System.Numerics;
using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>Positions where an action failed. The player avoids each for two minutes.</summary>
internal sealed class RetryBackoff
{
    private const double BackoffSeconds = 120;

    private readonly Dictionary<Vector3, double> retryTimes = [];

    public void Add(Vector3 position) => retryTimes[position] = Clock.Time + BackoffSeconds;

    public bool IsBlocked(Vector3 position) => Clock.Time < retryTimes.GetValueOrDefault(position);
}
