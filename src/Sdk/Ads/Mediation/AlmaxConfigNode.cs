namespace Norvella.Advertisements.AlMax;

/// <summary>Settings of the ad mediation.</summary>
public sealed class AlmaxConfigNode : ConfigNode
{
    public const string ConfigKey = "AlmaxConfigNode";

    public List<AdapterUseChoice> appleAdapters = [];
    public List<AdapterUseChoice> androidAdapters = [];

    /// <summary>Opens the mediation's own debugger at the start.</summary>
    public bool showMediationDebugOnStart;

    /// <summary>The SDK key of the publisher's account. Pass it only to the mediation; never log or show it.</summary>
    public string appLovinId = "default";
    public string videoId = "";
    public string interstitialId = "";
    public string appOpenAdId = "";
    public string bannerId = "";
    public string adMobAppId = "";

    /// <summary>Use separate ad unit ids for players acquired through a media source; see <see cref="segments"/>.</summary>
    public bool enableSegmentationByMediaSource;

    /// <summary>True to initialise the mediation at app start; false to wait for the first ad request.</summary>
    public bool startMediationOnInitialization = true;
    public List<Segment> segments = [];
    public bool enableMediationLogs;

    public override string Key => ConfigKey;

    internal static AlmaxConfigNode Current => Core.Config.GetConfigNode<AlmaxConfigNode>(ConfigKey);
}
