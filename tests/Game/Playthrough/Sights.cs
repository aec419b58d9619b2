using System.Numerics;

namespace Driftrow.Tests.Playthrough;

/// <summary>A tree, a field or the like, full or not.</summary>
/// <param name="Crops">What lies or stands there to be picked by walking over it; null where one has to work.</param>
internal sealed record Source(string Resource, Vector3 Place, bool IsFull, IReadOnlyList<Vector3>? Crops);

/// <summary>A hut with the goods that its pictures tell.</summary>
/// <param name="Door">Where one is served.</param>
/// <param name="HasOffer">Whether a sign above it says that something can be bought.</param>
/// <param name="Stock">What lies in its baskets.</param>
internal sealed record Stand(StandKind Kind, Vector3 Door, bool HasOffer, IReadOnlyList<string> Buys, IReadOnlyDictionary<string, double> Stock);

internal enum StandKind
{
    Market,
    Barn,
    Workshop,
}

/// <summary>A tile with a price on it.</summary>
internal sealed record Offer(Vector3 Place, double Price);

/// <summary>Somebody with a favour to ask, and a sign above the head that tells how it stands.</summary>
/// <param name="Place">Where one talks.</param>
/// <param name="Wish">The goods that were asked for, if any.</param>
internal sealed record Visitor(string Quest, Vector3 Place, VisitorMood Mood, string? Wish);

internal enum VisitorMood
{
    HasQuest,
    Waits,

    /// <summary>Everything is there; a reward waits.</summary>
    IsHappy,
}
