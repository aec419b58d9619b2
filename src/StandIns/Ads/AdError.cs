namespace Driftrow.StandIns.Ads;

/// <summary>The reason why an ad failed to load.</summary>
public sealed record AdError(int Code, string Message)
{
    public string AdLoadFailureInfo { get; } = "";

    public string MediatedNetworkErrorMessage { get; } = "";
}
