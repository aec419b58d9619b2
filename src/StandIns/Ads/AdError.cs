namespace Driftrow.StandIns.Ads;

/// <summary>Why no ad was loaded.</summary>
public sealed record AdError(int Code, string Message)
{
    public string AdLoadFailureInfo { get; } = "";

    public string MediatedNetworkErrorMessage { get; } = "";
}
