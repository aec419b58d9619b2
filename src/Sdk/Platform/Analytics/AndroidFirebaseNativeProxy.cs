using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.Firebase;

internal sealed class AndroidFirebaseNativeProxy() : NativeListener("com.vexmoor.sdk.firebase.core.EngineProxyListener")
{
    /// <summary>
    /// Called by the phone on a thread of its own. The service may not be there yet, but it will read the same
    /// implementation.
    /// </summary>
    public void AppInstanceIdReceived(string id) => ThreadUtility.ExecuteOnMainThread(() => FirebaseWrapper.Firebase.AppInstanceId = id);
}
