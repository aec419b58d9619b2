/*
 * Adds a tester button that logs one sample event with a float, a string and an int, so three
 * branches of the parameter conversion run at once; without a registered service nothing is sent.
 */
using Norvella.TesterGUI;

namespace Norvella.Firebase;

public sealed class FirebaseSDKFoldout : ITesterGUIFoldout
{
    public string Name => "FirebaseSDK";

    public void FillContent(IElementFactory factory) => factory.AddButton("Test Event", SendTestEvent);

    private static void SendTestEvent()
    {
        Log.Info("FirebaseSDKFoldout :: Test Event");
        Core.GetService<IFirebaseService>()
            ?.LogEvent(
                "testEvent",
                new Dictionary<string, object?>
                {
                    ["keyA"] = 1.0f,
                    ["keyB"] = "val2",
                    ["keyC"] = 15,
                }
            );
    }
}
