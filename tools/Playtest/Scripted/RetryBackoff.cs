using System.Numerics;
using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>Positions where an action failed. The player avoids each for two minutes.</summary>
internal sealed class RetryBackoff
{
    private const double Seconds = 120;

    private readonly Dictionary<Vector3, double> ends = [];

    public void Add(Vector3 place) => ends[place] = Clock.Time + Seconds;

    public bool Has(Vector3 place) => Clock.Time < ends.GetValueOrDefault(place);
}
