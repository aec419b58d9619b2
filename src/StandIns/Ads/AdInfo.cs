namespace Driftrow.StandIns.Ads;

/// <summary>The details of an ad that the mediation passes to its listener.</summary>
public sealed record AdInfo(string AdFormat, string AdUnitId, string Placement, double Revenue)
{
    public string NetworkName { get; } = "Test ads";

    public string CreativeIdentifier { get; } = "test";
}
