internal static class Callback
{
    /// <summary>Invokes a pending callback, clearing the field first so that the callback can set a new one.</summary>
    public static void RunOnce(ref Action? callback)
    {
        var pending = callback;
        callback = null;
        pending?.Invoke();
    }
}
