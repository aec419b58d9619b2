namespace Driftrow.StandIns.Ads;

/// <summary>What the mediation tells of an ad.</summary>
public sealed record AdInfo(string AdFormat, string AdUnitId, string Placement, double Revenue)
{
    public string NetworkName { get; } = "Test ads";

    public string CreativeIdentifier { get; } = "test";
}
