using Driftrow.Engine.Native;

namespace KyrraSDK.Auth;

/// <summary>Requests an opaque token with which the platform can verify the device.</summary>
public static class IntegrityToken
{
    /// <summary>Returns a token bound to <paramref name="text"/>, or an empty string when the device provides none.</summary>
    public static Task<string> Request(string text)
    {
        try
        {
            var listener = new Listener();
            using var provider = NativeBridge.Open(KyrraSettings.Required.integrityProvider);
            provider.Call("requestToken", text, listener);
            return listener.Token.Task;
        }
        catch (NativeException error)
        {
            EngineLog.Warning($"No integrity token: {error.Message}");
            return Task.FromResult("");
        }
    }

    private sealed class Listener() : NativeListener("IntegrityTokenListener")
    {
        public TaskCompletionSource<string> Token { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public void OnToken(string token) => Token.TrySetResult(token);
    }
}
