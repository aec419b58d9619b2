namespace Norvella.Advertisements.AlMax;

/// <summary>The ad unit ids for players from one media source. An empty id keeps the default id.</summary>
public sealed class Segment
{
    public string mediaSource = "";
    public string videoId = "";
    public string interstitialId = "";
    public string appOpenAdId = "";
    public string bannerId = "";

    public Segment() { }

    public Segment(string source, string interstitialId, string videoId, string appOpenAdId, string bannerId)
    {
        mediaSource = source;
        this.interstitialId = interstitialId;
        this.videoId = videoId;
        this.appOpenAdId = appOpenAdId;
        this.bannerId = bannerId;
    }
}
