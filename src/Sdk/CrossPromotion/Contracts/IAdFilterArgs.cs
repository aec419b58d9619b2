namespace Norvella.CrossPromo;

/// <summary>Identifies the game that an <see cref="IAdFilter"/> checks.</summary>
public interface IAdFilterArgs
{
    string? BundleId { get; }

    string? NumericId { get; }
}
