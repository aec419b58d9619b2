using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;

namespace Norvella.Utility;

/// <summary>Receives a plug-in's JSON results on any thread, and passes them to a callback on the main thread.</summary>
internal sealed class NativeCallback(Action<JsonNode> callback) : NativeListener("com.norvella.plugins.ResultListener")
{
    public void OnResult(string json)
    {
        var result = JsonNode.Parse(json) ?? JsonNode.NewObject();
        // Bypass the frame host, because plug-ins are also used while the SDK's services are stopped.
        if (MainThread.IsCurrent)
            callback(result);
        else
            MainThread.Post(() => callback(result));
    }
}
