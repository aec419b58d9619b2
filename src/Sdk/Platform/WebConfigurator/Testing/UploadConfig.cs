using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Norvella.Firebase;
using Norvella.Utility;

namespace Norvella.WebConfigurator.Testing;

/// <summary>Reads the remote flags that enable the one-time upload of the stored patch and the hidden menu.</summary>
public sealed class UploadConfig
{
    private const string UploadedPrefsKey = "uploadConfig";

    /// <summary>
    /// Uploads the stored patch at most once per installation, whether or not that upload succeeds. A new installation has none yet; its
    /// next start uploads it.
    /// </summary>
    public static void AutomaticSendConfig()
    {
        if (Preferences.Has(UploadedPrefsKey) || !FileUtility.FileExists(ConfigTools.LastPatchFilename, TargetDirectory.PersistentDataPath))
            return;
        Preferences.SetText(UploadedPrefsKey, "UPLOADED");
        Upload();
    }

    public static void TurnOnSecretMenu() => new SceneObject("SecretMenu").Add<SecretTestMenu>();

    public void Initialize()
    {
        if (Core.IsInitialized)
            FetchFlags();
        else
            Core.InitializationSucceeded += FetchFlags;
    }

    internal static void Upload()
    {
        if (Core.GetService<UploadConfigDiffService>() is { IsInitialized: true } service)
            service.SendRequestUploadConfigDiff();
    }

    private static void OnFetched(IReadOnlyDictionary<string, string> values)
    {
        if (values.GetFlag("SEND_CONFIG"))
            AutomaticSendConfig();
        if (values.GetFlag("ENABLE_SEND_CONFIG_MENU"))
            TurnOnSecretMenu();
    }

    private void FetchFlags()
    {
        Core.InitializationSucceeded -= FetchFlags;
        Core.GetService<IFirebaseRemoteConfigService>()?.FetchRemoteConfig(OnFetched, failCallback: null);
    }
}
