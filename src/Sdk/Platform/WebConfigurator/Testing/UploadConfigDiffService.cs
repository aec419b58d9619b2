/*
 * Reads the stored patch file and posts it to an address that ends in the current platform's
 * version config UUID. SendRequestUploadConfigDiff checks the UUID and then the file, and sends
 * nothing if either is missing. The outcome is only logged, so callers get no result.
 */
using Norvella.Utility;
using Norvella.Web;

namespace Norvella.WebConfigurator.Testing;

/// <summary>Uploads the patch that is stored on this device to the configuration service's test endpoint.</summary>
public sealed class UploadConfigDiffService : CoreService
{
    private WebRequest? request;

    public void SendRequestUploadConfigDiff()
    {
        // Only forgets an earlier request; it is not cancelled and still logs its own outcome.
        FinishInitialization();
        var node = WebConfiguratorConfigNode.Current;
        if (node.GetVersionConfigUuid(node.PlatformName) is not { Length: > 0 } uuid)
        {
            Log.Warning("Version Config Uuid is null or empty. Please check ConfigServiceConfigNode.");
            return;
        }

        var path = FileUtility.GetGlobalPathToFile(ConfigTools.LastPatchFilename, TargetDirectory.PersistentDataPath);
        if (FileUtility.ReadTextFile(path, TargetDirectory.Global) is not { } patch)
        {
            Log.WarningFormat("Resource \"{0}\" is read as null, please check if file exist.", path);
            return;
        }

        // The timeout is configured in seconds and multiplied by 1000 below, so 10 becomes 10000.
        var configuration = node.webRequestConfiguration;
        request = new WebRequest(
            $"{configuration.requestUrl}test/upload-config-diff/{Uri.EscapeDataString(uuid)}",
            new UploadConfigDiffPayload(patch)
        )
        {
            DispatchEventsInMainThread = true,
            Timeout = configuration.timeoutSeconds * 1000,
        };
        // The callback captures this local because the field may hold a newer request, or null, by
        // the time this one ends.
        var sent = request;
        sent.Send(() => OnExecuted(sent));
    }

    /// <summary>Clears the reference to the pending request.</summary>
    public void FinishInitialization() => request = null;

    protected override void Initialize() { }

    protected override void Deinitialize() => FinishInitialization();

    private void OnExecuted(WebRequest ended)
    {
        if (ended.Response is not { code: > 0 } response)
            Log.Error("Failed to get response from server ( upload config ).");
        else if (!response.success)
            Log.ErrorFormat("Failure during uploading config from {0}.\nError: {1}", ended.Url, response.message);
        // Leaves the reference alone if a later upload has replaced it.
        if (request == ended)
            FinishInitialization();
    }
}
