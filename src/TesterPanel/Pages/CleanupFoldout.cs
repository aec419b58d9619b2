/*
 * Offers actions that destroy data or stop the app, most of them behind a confirmation. Clearing
 * the data folder goes through ClearPersistentData, then DeleteContent and TryDelete, which call
 * each other down the folder tree so that one locked file does not stop the rest. Results are
 * written to the page itself.
 */
using System.IO;
using Driftrow.Engine.Native;
using Driftrow.Engine.Storage;

namespace Norvella.TesterGUI;

/// <summary>The page that deletes stored data, ends the app or restarts the SDK.</summary>
public sealed class CleanupFoldout : ITesterGUIFoldout
{
    public string Name => "Cleanup";

    public void FillContent(IElementFactory factory)
    {
        factory.AddLabel(AppInfo.PersistentDataPath);
        factory.AddConfirmation("Clear Persistent Data Path", () => ClearPersistentData(factory));
        factory.AddConfirmation(
            "Clear Preferences (all progress is lost)",
            () =>
            {
                Preferences.DeleteAll();
                factory.LogResult("Deleted all preferences. Nothing is saved until the next start.");
            }
        );
        factory.AddConfirmation(
            "CrashTest",
            () =>
            {
                factory.LogResult("Starting crash test (Android only)");
                Crash();
            }
        );
        factory.AddConfirmation("Quit", App.Quit);
        factory.AddButton(
            "Core Reinit",
            static () =>
            {
                EngineLog.Info("Re-initializing Core");
                // Initialize is handed over as a callback, so Deinitialize decides when the
                // restart begins.
                Core.Deinitialize(static () => Core.Initialize());
            }
        );
    }

    private static void ClearPersistentData(IElementFactory page)
    {
        // Stops a running log recording first, so the console does not go on recording while the
        // folder is emptied.
        if (TesterGUIService.Current?.console is { IsRecording: true } console)
            console.StopRecordingLog();
        // Use the engine's path; the SDK's copy can be changed to point to any folder.
        var folder = new DirectoryInfo(AppInfo.PersistentDataPath);
        page.LogResult($"Deleting everything in {folder.FullName}");
        // This outer call catches a failure to list the folder itself. The folder stays; only its
        // content is deleted.
        TryDelete(page, folder, () => DeleteContent(page, folder));
    }

    /// <summary>Deletes a folder's content recursively, skipping entries that fail. Symbolic links are deleted, not followed.</summary>
    private static void DeleteContent(IElementFactory page, DirectoryInfo folder)
    {
        // The array is complete before the first deletion, so deleting does not disturb the loop.
        foreach (var entry in folder.GetFileSystemInfos())
        {
            TryDelete(
                page,
                entry,
                () =>
                {
                    // LinkTarget is null for a real folder, which must be emptied before it can be
                    // deleted. A link skips this step, and the Delete below removes just the link.
                    if (entry is DirectoryInfo { LinkTarget: null } inner)
                        DeleteContent(page, inner);
                    // Delete without arguments refuses a folder that is not empty. If a/b.txt is
                    // locked, both b.txt and a are reported.
                    entry.Delete();
                }
            );
        }
    }

    private static void TryDelete(IElementFactory page, FileSystemInfo entry, Action delete)
    {
        try
        {
            // Only I/O and access errors are logged and skipped; other exceptions pass through to
            // the caller.
            delete();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            page.LogResult($"Could not delete {entry.Name}: {error.Message}");
        }
    }

    /// <summary>Simulates an uncaught native exception, which ends the app.</summary>
    private static void Crash()
    {
        using var message = NativeBridge.New("java.lang.String", "This is a test crash, ignore.");
        using var error = NativeBridge.New("java.lang.Exception", message);
        using var loopers = NativeBridge.Open("android.os.Looper");
        using var looper = loopers.Call<NativeObject>("getMainLooper")!;
        using var thread = looper.Call<NativeObject>("getThread")!;
        using var handler = thread.Call<NativeObject>("getUncaughtExceptionHandler")!;
        // The exception is never thrown. It is handed directly to the main thread's handler for
        // uncaught exceptions, as if that thread had failed.
        handler.Call("uncaughtException", thread, error);
    }
}
