/*
 * Identifies one game as a value whose equality, operators and hash use only bundleId and
 * numericId, so two values that differ in name, idfv or advertisingIdentifier still count as the
 * same game.
 */
namespace Norvella.CrossPromo;

/// <summary>A game for the installed-app filter. Two are equal when their bundle id and numeric id are.</summary>
public struct AdFilterArgs : IAdFilterArgs, IEquatable<AdFilterArgs>
{
    public string? bundleId;
    public string? numericId;
    public string? advertisingIdentifier;
    public string? idfv;
    public string? name;

    public readonly string? BundleId => bundleId;

    public readonly string? NumericId => numericId;

    public static bool operator ==(AdFilterArgs left, AdFilterArgs right) => left.Equals(right);

    public static bool operator !=(AdFilterArgs left, AdFilterArgs right) => !left.Equals(right);

    public readonly bool Equals(AdFilterArgs other) => bundleId == other.bundleId && numericId == other.numericId;

    public override readonly bool Equals(object? obj) => obj is AdFilterArgs other && Equals(other);

    /// <summary>
    /// Reads the same two fields as Equals, so equal values hash alike. A null id counts as 0 and
    /// makes the whole product 0; Equals then tells such values apart.
    /// </summary>
    public override readonly int GetHashCode() => unchecked((bundleId?.GetHashCode() ?? 0) * (numericId?.GetHashCode() ?? 0) * 19343);
}
