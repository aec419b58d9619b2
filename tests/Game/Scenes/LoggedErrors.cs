using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests;

internal static class LoggedErrors
{
    /// <summary>Adds each error that the app logs from now on to a list.</summary>
    public static void NoteErrors(this HeadlessApp app, List<string> errors) => app.Host.Log.Logged += (text, _, type) =>
    {
        if (type is LogType.Error or LogType.Exception) errors.Add(text);
    };
}
