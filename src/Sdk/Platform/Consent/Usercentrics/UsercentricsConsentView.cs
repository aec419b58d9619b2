/*
 * Turns the callback-based native proxy into tasks that a caller can await. Show and
 * ShowLegalConsentManagement both go through Ask, which creates a completion source, starts the
 * dialog and waits until the proxy's callback supplies the result. The completion source doubles
 * as the busy flag: while it is set, a further request on the same instance gets an error result
 * at once.
 */
using System.Threading.Tasks;
using Norvella.Utility;

namespace Norvella.Privacy.Usercentrics;

/// <summary>Shows the consent platform's dialog for the legal consents, one request at a time.</summary>
public sealed class UsercentricsConsentView : IConsentView
{
    private readonly Lazy<UsercentricsNativeProxyWrapper> lazyNativeProxy = new(CreateNativeProxy);
    private TaskCompletionSource<ConsentViewResult>? taskCompletionSource;

    public ConsentType SupportedConsentTypes => ConsentType.Legal;

    public Task<ConsentViewResult> Show()
    {
        Log.InfoFormat("{0}::Show", GetType().Name);
        return Ask("consent", callback => lazyNativeProxy.Value.ShowFirstLayerIfNeeded(callback));
    }

    public Task<ConsentViewResult> ShowLegalConsentManagement()
    {
        Log.InfoFormat("{0}::ShowConsentManagement", GetType().Name);
        return Ask("consent management", callback => lazyNativeProxy.Value.ShowSecondLayer(callback));
    }

    /// <summary>Reinitializes the consent platform with the alternative rule set.</summary>
    public void ReinitializeConsent()
    {
        Log.InfoFormat("{0}::ReinitializeConsent", GetType().Name);
        lazyNativeProxy.Value.ReinitializeConsent();
    }

    private static UsercentricsNativeProxyWrapper CreateNativeProxy()
    {
        // First throws when no deriving class exists. Inside Ask that exception ends up in the
        // returned task; from ReinitializeConsent it goes straight to the caller.
        var type = ReflectionUtility.GetInheritingTypes(typeof(UsercentricsNativeProxyWrapper)).First();
        return (UsercentricsNativeProxyWrapper)ReflectionUtility.CreateInstance(type)!;
    }

    private async Task<ConsentViewResult> Ask(string view, Action<Action<ConsentViewResult>> show)
    {
        if (taskCompletionSource != null)
        {
            Log.ErrorFormat(
                "UsercentricsConsentView is unable to show {0} view, this instance is already busy showing another view.",
                view
            );
            return new ConsentViewResult($"Unable to show Usercentrics {view} view: another view is already showing.");
        }

        // Has to be set before show runs, since a callback that comes before show returns would
        // otherwise find null.
        taskCompletionSource = new TaskCompletionSource<ConsentViewResult>();
        try
        {
            // TrySetResult ignores a second response to the same request, where SetResult would
            // throw.
            show(result => taskCompletionSource?.TrySetResult(result));
            return await taskCompletionSource.Task;
        }
        finally
        {
            // Also runs when show throws, so that a failed start does not leave the instance busy.
            taskCompletionSource = null;
        }
    }
}
