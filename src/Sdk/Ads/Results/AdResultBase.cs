/*
 * Holds the state that the results of the ad formats share and describes it as text, naming the
 * derived class through GetType.
 */
namespace Norvella.Advertisements;

public abstract class AdResultBase(string? placement) : IAdResult
{
    public bool WasSuccess { get; set; }

    public string? ErrorDescription { get; set; }

    public string? Placement { get; set; } = placement;

    public bool WasClicked { get; set; }

    public Type? ProviderType { get; set; }

    public override string ToString()
    {
        // Without a description the error part is left out.
        var error = string.IsNullOrEmpty(ErrorDescription) ? "" : $"Error: {ErrorDescription}";
        return $"Result: WasSuccess: {WasSuccess} Type: {GetType().Name} Provider: {ProviderType?.Name ?? "null"} {error} ";
    }
}
