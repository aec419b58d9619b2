namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>A request for a store-attribution signature; only Apple devices need one.</summary>
public sealed class SignRequest
{
    public string? promotedAppId;
    public string? sourceAppId;
    public string? adUnit;
    public string? apiVersion = "2.1";
    public ushort fidelityType;
}
