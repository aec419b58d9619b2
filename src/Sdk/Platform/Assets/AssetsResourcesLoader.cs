/*
 * Loads textures and asset bundles into an AssetRequest, which carries state, progress, result and
 * error back to the caller. Both download entry points meet in DownloadAndLoad, which on success
 * hands the saved file to LoadResourceFromFile. That method picks the route: a web request for
 * files shipped inside an Android app, a routine for other bundles, and a direct read for other
 * textures. Routines run on Core.FrameHost and stop when the SDK shuts down.
 */
using System.Collections;
using System.IO;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Web;
using Norvella.Utility;

namespace Norvella.Assets;

/// <summary>Turns a cached, shipped or downloaded file into the texture or asset bundle of a request.</summary>
public static class AssetsResourcesLoader
{
    private const string TextureError = "Requested texture cannot be loaded. Make sure it is encoded as jpg or png.";
    private const string BundleError = "Requested asset bundle cannot be loaded. Make sure it has not been loaded already.";

    public static void LoadResourceFromFile(AssetRequest request, string relativePath, TargetDirectory directory)
    {
        // Only these two types get past this check, which is what lets the code below cast a
        // request that isn't one of them to the other.
        if (request is not (TextureRequest or BundleRequest))
        {
            request.State = AssetRequestState.Idle;
            Exceptions.Throw(new ArgumentException($"Unsupported AssetRequest type: {request.GetType().FullName}."));
            return;
        }

        request.State = AssetRequestState.Loading;
        if (FindFullPath(request, relativePath, directory) is not { } path)
            return;
        if (directory == TargetDirectory.PersistentDataPath)
            Cache.MarkAsUsed(relativePath);
        // Files shipped with an Android app sit inside its package and can't be opened by a plain
        // path, so both request types go through a web request there.
        if (directory == TargetDirectory.StreamingAssets && Platform.Current == Platform.Android)
            Run(request, LoadByWebRequest(request, path));
        else if (request is BundleRequest bundleRequest)
            Run(request, LoadBundle(bundleRequest, path));
        else
            LoadTexture((TextureRequest)request, request.FileDownloadRequest?.DestinationPath ?? path);
    }

    /// <summary>Downloads a temporary resource, then loads it.</summary>
    public static void DownloadResourceFromRemoteAndLoad(
        AssetRequest request,
        string relativeSavePath,
        string url,
        uint version,
        int timeout
    ) => DownloadAndLoad(request, new AssetFileDownloadRequest(url, relativeSavePath, version, timeout), variant: null);

    /// <summary>Downloads a configured resource, then loads it.</summary>
    public static void DownloadResourceFromRemoteAndLoad(
        AssetRequest request,
        AssetsServerConfig? server,
        AssetsResource resource,
        AssetsResourceVariant variant,
        int timeout
    ) => DownloadAndLoad(request, CreateDownload(server, resource, variant, timeout), variant);

    /// <summary>
    /// Joins the server's address and the variant's relative path, and saves under the variant's
    /// cache path. A null server passes a null base to CombineUri.
    /// </summary>
    internal static AssetFileDownloadRequest CreateDownload(
        AssetsServerConfig? server,
        AssetsResource resource,
        AssetsResourceVariant variant,
        int timeout
    ) =>
        new(
            AssetsUtility.CombineUri(server?.url, variant.serverRelativePath),
            AssetsUtility.GetVariantCachePath(resource, variant),
            variant.requiredVersion,
            timeout
        )
        {
            AppendsExtension = false,
        };

    private static void DownloadAndLoad(AssetRequest request, AssetFileDownloadRequest download, AssetsResourceVariant? variant)
    {
        request.State = AssetRequestState.Downloading;
        request.FileDownloadRequest = download;
        variant?.DownloadRequest = request;
        download.StartDownload(
            progress =>
            {
                // Progress that arrives after the request was cancelled or finished is ignored.
                if (!request.IsDone)
                    request.Progress = progress;
            },
            OnEnded,
            OnEnded
        );

        void OnEnded(IAssetFileDownloadRequest ended)
        {
            // Comes before the check for a finished request, so that a cancelled one is also
            // detached from its variant.
            variant?.DownloadRequest = null;
            // A cancelled request has finished already.
            if (request.IsDone)
                return;
            // The file now lies in the persistent directory, so it is loaded like a cached one; a
            // failed download passes on its own status code and error.
            if (ended.IsSuccessful)
                LoadResourceFromFile(request, ended.DownloadedFileLocation!, TargetDirectory.PersistentDataPath);
            else
                request.Fail(ended.StatusCode, ended.Error);
        }
    }

    /// <returns>Null when the path escapes its directory; the request has then failed.</returns>
    private static string? FindFullPath(AssetRequest request, string relativePath, TargetDirectory directory)
    {
        try
        {
            // Forbidden or malformed paths become a failed request; other exceptions go on to the
            // caller.
            return FileUtility.GetGlobalPathToFile(relativePath, directory);
        }
        catch (Exception error) when (error is UnauthorizedAccessException or ArgumentException)
        {
            request.Fail(AssetsRequestStatusCode.ResourceLoadFailed, error.Message);
            return null;
        }
    }

    private static void Run(AssetRequest request, IEnumerator routine)
    {
        // With no frame host, or no routine started, nothing would ever end the request, so it is
        // finished as failed here.
        if (Core.FrameHost?.StartRoutine(routine) == null)
            request.Finish(success: false);
    }

    /// <summary>
    /// Reads and decodes within the call, so the request has ended on return. An unsupported format
    /// only logs a warning; a missing or undecodable file fails the request.
    /// </summary>
    private static void LoadTexture(TextureRequest request, string path)
    {
        var args = request.TextureLoadArgs;
        var bytes = FileUtility.ReadBinaryFile(path, TargetDirectory.Global);
        if (bytes == null)
            Log.WarningFormat("Resource \"{0}\" is read as null, please check if file exist.", path);
        else if (!Texture.Supports(args.Format))
            Log.WarningFormat("Current platform does not support this format {0}. The texture will be decompressed.", args.Format);
        if (bytes == null || Texture.Decode(bytes) is not { } image)
        {
            // Bytes that were read but can't be decoded count as a damaged file, which the cache
            // is told to delete; after a null read there is nothing to delete.
            if (bytes != null)
                Cache.DeleteDamagedFile(path);
            request.Fail(AssetsRequestStatusCode.ResourceLoadFailed, TextureError);
            return;
        }

        request.LoadedTexture = new Texture(image.Width, image.Height, image.Pixels)
        {
            Format = args.Format,
            MipCount = args.MipCount,
            IsLinear = args.Linear,
        };
        Log.InfoFormat("Loaded Texture from path {0}.", path);
        request.Succeed();
    }

    private static IEnumerator LoadBundle(BundleRequest request, string path)
    {
        var loading = AssetBundle.LoadFromFileAsync(path);
        while (!loading.IsDone)
        {
            // ReportProgress has already ended the request when it returns false, so the routine
            // just stops.
            if (!ReportProgress(request, loading.Progress, loading.Cancel))
                yield break;
            yield return null;
        }

        // Deletes only on reported damage. A bundle can also be missing because it is already
        // loaded, which is no reason to drop the file.
        if (loading.IsFileDamaged)
            Cache.DeleteDamagedFile(path);
        request.Bundle = loading.Bundle;
        FinishLoad(request, request.Bundle != null, BundleError);
    }

    private static IEnumerator LoadByWebRequest(AssetRequest request, string path)
    {
        var call = WebCall.Get(WebCall.FileAddress(path));
        call.Send();
        while (!call.IsDone)
        {
            if (!ReportProgress(request, call.Progress, call.Cancel))
                yield break;
            yield return null;
        }

        // Each branch stores the result on the request inside the argument, before the null check,
        // so it is in place when Succeed runs.
        if (call.Result != WebResult.Success)
            request.Fail(AssetsRequestStatusCode.ResourceLoadFailed, call.Error);
        else if (request is TextureRequest texture)
            FinishLoad(request, (texture.LoadedTexture = call.Texture) != null, TextureError);
        else
            FinishLoad(
                request,
                (((BundleRequest)request).Bundle = AssetBundle.LoadFromMemory(call.Bytes, Path.GetFileName(path))) != null,
                BundleError
            );
    }

    /// <returns>False when the SDK is shutting down; the load is then cancelled and the request has failed.</returns>
    private static bool ReportProgress(AssetRequest request, float progress, Action cancel)
    {
        request.Progress = Core.IsShuttingDown ? 0 : progress;
        if (!Core.IsShuttingDown)
            return true;
        // Cancels before finishing the request, so that code reacting to its end runs after the
        // load was told to stop.
        cancel();
        request.Finish(success: false);
        return false;
    }

    /// <summary>
    /// A load that gave no object fails with the error text of its resource type.
    /// </summary>
    private static void FinishLoad(AssetRequest request, bool isLoaded, string error)
    {
        if (isLoaded)
            request.Succeed();
        else
            request.Fail(AssetsRequestStatusCode.ResourceLoadFailed, error);
    }
}
