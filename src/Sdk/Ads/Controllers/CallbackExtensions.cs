namespace Norvella.Advertisements;

internal static class CallbackExtensions
{
    public static int CountSubscribers(this Delegate? callback) => callback?.GetInvocationList().Length ?? 0;

    /// <summary>Calls every subscriber, even if some throw. Each exception is passed to the error handler.</summary>
    public static void CallEach<T>(this Action<T>? callback, T value, Action<Exception> onError)
    {
        foreach (var call in Delegate.EnumerateInvocationList(callback))
        {
            try
            {
                call(value);
            }
            catch (Exception error)
            {
                onError(error);
            }
        }
    }
}
