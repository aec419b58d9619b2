namespace Norvella.Attribution.AppsFlyer;

public sealed class AppsFlyerConfigNode : ConfigNode
{
    public const string ConfigKey = "appsFlyer";
    private const int OneLinkIdLength = 4;

    public string devKey = "";
    public bool startAutomatically = true;

    /// <summary>Whether attribution waits until the app has given its own user id.</summary>
    public bool startRequiresCustomUserId;
    public bool userInviteAttribution;

    /// <summary>Template of the links by which players invite others.</summary>
    public string oneLinkId = "";
    public bool debugMode;

    public override string Key => ConfigKey;

    public override bool IsValid()
    {
        if (!userInviteAttribution || oneLinkId.Length == OneLinkIdLength)
            return base.IsValid();
        Log.WarningFormat(
            oneLinkId.Length == 0
                ? "{0} :: {1} :: one link ID is empty."
                : "{0} :: {1} :: one link ID didn't contain the correct format, and should have 4 characters.",
            nameof(AppsFlyerConfigNode),
            nameof(IsValid)
        );
        return false;
    }
}
