namespace Norvella.Advertisements.AlMax;

/// <summary>Settings of the ad mediation.</summary>
public sealed class AlmaxConfigNode : ConfigNode
{
    public const string ConfigKey = "AlmaxConfigNode";

    public List<AdapterUseChoice> appleAdapters = [];
    public List<AdapterUseChoice> androidAdapters = [];

    /// <summary>Opens the mediation's own debugger at the start.</summary>
    public bool showMediationDebugOnStart;

    /// <summary>The key of the publisher's account. It is for the mediation alone: never log or show it.</summary>
    public string appLovinId = "default";
    public string videoId = "";
    public string interstitialId = "";
    public string appOpenAdId = "";
    public string bannerId = "";
    public string adMobAppId = "";

    /// <summary>Lets players who came through an advertisement have units of their own, see <see cref="segments"/>.</summary>
    public bool enableSegmentationByMediaSource;

    /// <summary>Whether the mediation starts with the app, or with the first ad that is wanted.</summary>
    public bool startMediationOnInitialization = true;
    public List<Segment> segments = [];
    public bool enableMediationLogs;

    public override string Key => ConfigKey;

    internal static AlmaxConfigNode Current => Core.Config.GetConfigNode<AlmaxConfigNode>(ConfigKey);
}
