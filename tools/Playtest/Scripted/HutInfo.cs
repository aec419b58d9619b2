using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A hut with the goods that its pictures tell.</summary>
/// <param name="Door">Where one is served.</param>
/// <param name="HasOffer">Whether a sign above it says that something can be bought.</param>
/// <param name="Stock">What lies in its baskets.</param>
/// <param name="Fill">How full its fullest basket is, from 0 to 1.</param>
internal sealed record HutInfo(
    HutInfoKind Kind,
    Vector3 Door,
    bool HasOffer,
    IReadOnlyList<string> Buys,
    IReadOnlyDictionary<string, double> Stock,
    double Fill
);
