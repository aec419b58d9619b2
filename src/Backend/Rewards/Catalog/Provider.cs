namespace Driftrow.Backend.Rewards;

/// <summary>A simulated identity provider with a sign-in page in the browser.</summary>
public sealed record Provider(string Name, SignInFlow Flow, string Color, string Picture)
{
    /// <summary>The provider's name as it appears in addresses.</summary>
    public string Slug => Name.ToLowerInvariant();
}
