namespace Norvella.CrossPromo;

/// <summary>The game that an <see cref="IAdFilter"/> is asked about.</summary>
public interface IAdFilterArgs
{
    string? BundleId { get; }

    string? NumericId { get; }
}
