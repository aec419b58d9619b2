using Driftrow.Engine;

namespace Driftrow.Tests.Playthrough;

/// <summary>What is fun now and then gets boring when it comes too often.</summary>
internal sealed class Mood
{
    private static readonly Dictionary<Pastime, double> rest = new() { [Pastime.Film] = 240, [Pastime.Trip] = 600 };

    private readonly Dictionary<Pastime, double> last = [];

    public bool Fancies(Pastime pastime) => !last.TryGetValue(pastime, out var time) || Clock.Time > time + rest[pastime];

    public void Enjoy(Pastime pastime) => last[pastime] = Clock.Time;
}
