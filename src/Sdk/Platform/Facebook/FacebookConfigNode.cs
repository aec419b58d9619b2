namespace Norvella.Facebook;

public sealed class FacebookConfigNode : ConfigNode
{
    public const string ConfigKey = "facebook";

    public string? appId;
    public string? displayName;

    /// <summary>A secret that is passed only to the plug-in; never log or show it.</summary>
    public string? clientToken;

    /// <summary>Starts the plug-in as soon as the advertising-id consent is decided.</summary>
    public bool initializeAutomatically = true;
    public bool cookie = true;
    public bool status = true;
    public bool xfbml;
    public bool enableContentProvider = true;

    public override string Key => ConfigKey;

    /// <returns>False when the Android and iOS values of a setting differ.</returns>
    public bool ImportConfigurationFromVxsdk(IVxsdkConfigurationImporter importer) =>
        Import(importer, "Facebook_displayName", ref displayName) && Import(importer, "Facebook_appId", ref appId);

    private static bool Import(IVxsdkConfigurationImporter importer, string key, ref string? setting)
    {
        var android = importer.GetAndroidValue(key);
        var ios = importer.GetIosValue(key);
        var values = new[] { android, ios }.Where(value => !string.IsNullOrEmpty(value)).Distinct().ToList();
        if (values.Count == 1)
            setting = values[0];
        if (values.Count <= 1)
            return true;
        Log.ErrorFormat(
            "{0} error importing configuration from plist. "
                + "Value of '{1}' in AndroidParameters '{2}' is not equal to value in iOS plist '{3}'. "
                + "Make sure they are the same and import again.",
            [nameof(FacebookConfigNode), key, android, ios]
        );
        return false;
    }
}
