using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>The state of a hut that is visible to the player.</summary>
/// <param name="Door">The position of the trigger that opens its menu.</param>
/// <param name="HasOffer">Whether its sign shows that something is affordable.</param>
/// <param name="Stock">The stored amount of each resource.</param>
/// <param name="FillLevel">The fill level of its fullest basket, from 0 to 1.</param>
internal sealed record HutInfo(
    HutInfoKind Kind,
    Vector3 Door,
    bool HasOffer,
    IReadOnlyList<string> AcceptedResources,
    IReadOnlyDictionary<string, double> Stock,
    double FillLevel
);
