using Driftrow.Engine.Native;

namespace Norvella.CrossPromo.Android;

/// <summary>Queries the package manager for whether a game is installed. Results are not cached.</summary>
public sealed class AdFilterAndroid : IAdFilter
{
    /// <summary>Games that are filtered out although they are not installed.</summary>
    public HashSet<IAdFilterArgs> AdditionalFilter { get; } = [];

    public void Initialize() { }

    public void Deinitialize() { }

    /// <summary>Not supported on Android; use <see cref="IsTargetAppNotInstalled"/>.</summary>
    public bool CanShowAd(IAdFilterArgs args) => false;

    public string? GetIosSchema(IAdFilterArgs args) => null;

    public bool IsTargetAppNotInstalled(IAdFilterArgs args)
    {
        try
        {
            using var activity = NativeBridge.Open("android.app.Activity");
            using var packageManager = activity.Call<NativeObject>("getPackageManager")!;
            using var intent = packageManager.Call<NativeObject>("getLaunchIntentForPackage", args.BundleId ?? "");
            return intent == null && !AdditionalFilter.Contains(args);
        }
        catch (Exception error)
        {
            Log.Warning(
                $"Caught exception in {nameof(AdFilterAndroid)} while attempting to check if an app is installed! Exception {error}"
            );
            return true;
        }
    }

    public void AddToFilter(IAdFilterArgs args) => AdditionalFilter.Add(args);
}
