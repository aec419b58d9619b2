namespace Norvella.Attribution.AppsFlyer;

public sealed class AppsFlyerConfigNode : ConfigNode
{
    public const string ConfigKey = "appsFlyer";
    private const int OneLinkIdLength = 4;

    public string devKey = "";
    public bool startAutomatically = true;

    /// <summary>Whether attribution waits to start until the app has set a custom user id.</summary>
    public bool startRequiresCustomUserId;
    public bool userInviteAttribution;

    /// <summary>The id of the template for user invite links.</summary>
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
