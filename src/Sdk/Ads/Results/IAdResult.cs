namespace Norvella.Advertisements;

/// <summary>The result of one show. Each derived interface identifies an ad unit.</summary>
public interface IAdResult
{
    bool WasSuccess { get; set; }

    string? ErrorDescription { get; set; }

    string? Placement { get; set; }

    bool WasClicked { get; set; }

    /// <summary>The class of the provider that served the show.</summary>
    Type? ProviderType { get; set; }
}
