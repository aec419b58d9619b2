using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.Firebase;

internal sealed class AndroidFirebaseNativeProxy() : NativeListener("com.vexmoor.sdk.firebase.core.EngineProxyListener")
{
    /// <summary>
    /// Called by the native side on a background thread. The service may not exist yet, so the id is stored on the shared implementation.
    /// </summary>
    public void AppInstanceIdReceived(string id) => ThreadUtility.ExecuteOnMainThread(() => FirebaseWrapper.Firebase.AppInstanceId = id);
}
