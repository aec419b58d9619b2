/*
 * Adds a tester button that crashes the app through Java's own handling of uncaught exceptions.
 * Nothing is thrown: Crash builds an exception and hands it to the handler of the main thread,
 * which treats it as a failure of that thread.
 */
using Driftrow.Engine.Native;
using Norvella.TesterGUI;

namespace Norvella.Firebase;

public sealed class FirebaseCrashlyticsFoldout : ITesterGUIFoldout
{
    public string Name => "FirebaseCrashlytics";

    public void FillContent(IElementFactory factory) => factory.AddButton("Crash", Crash);

    /// <summary>Crashes the app by simulating an uncaught exception.</summary>
    private static void Crash()
    {
        Log.Info("FirebaseCrashlyticsFoldout :: CrashTest");
        using var error = NativeBridge.New("java.lang.Exception", "This is a test crash, ignore.");
        using var loopers = NativeBridge.Open("android.os.Looper");
        using var looper = loopers.Call<NativeObject>("getMainLooper")!;
        using var thread = looper.Call<NativeObject>("getThread")!;
        using var handler = thread.Call<NativeObject>("getUncaughtExceptionHandler")!;
        handler.Call("uncaughtException", thread, error);
    }
}
