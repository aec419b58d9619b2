namespace KyrraSDK;

/// <summary>Log lines that are written only while the settings' debug mode is on.</summary>
internal static class DebugLog
{
    public static void Write(string text)
    {
        if (KyrraSettings._DebugMode)
            EngineLog.Info(text);
    }

    /// <summary>For lines that are expensive to build, such as whole responses.</summary>
    public static void Write(Func<string> text)
    {
        if (KyrraSettings._DebugMode)
            EngineLog.Info(text());
    }
}
