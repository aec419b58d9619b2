using System.Numerics;

namespace Driftrow.Tests.Playthrough;

/// <summary>A tile with a price on it.</summary>
internal sealed record Offer(Vector3 Place, double Price);
