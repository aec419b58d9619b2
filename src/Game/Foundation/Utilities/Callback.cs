internal static class Callback
{
    /// <summary>Runs a waiting call and forgets it first, so that it may leave a new one.</summary>
    public static void RunOnce(ref Action? callback)
    {
        var waiting = callback;
        callback = null;
        waiting?.Invoke();
    }
}
