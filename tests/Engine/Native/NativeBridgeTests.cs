/*
 * Checks the bridge that lets game code call native classes by name, with plain C# objects
 * registered as the native side. Store offers overloads, a field and a method that throws, and
 * each overload names its own parameter type in the result, which shows which one was picked.
 * Listener covers the other direction, a callback that arrives from the native side.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Native;

namespace Driftrow.Tests.Native;

public sealed class NativeBridgeTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Calls_find_their_method_by_name_and_arguments()
    {
        var calls = new List<string>();
        NativeBridge.Called += call => calls.Add(call.ToString());
        NativeBridge.Register("com.test.Store", () => new Store());
        NativeBridge.RegisterObjects("android.os.Bundle", _ => new Dictionary<string, object?>());

        using var type = NativeBridge.Open("com.test.Store");
        // The names are written the Java way and find GetInstance, Put and Size here, so the case
        // of the first letter does not matter. The returned Store comes back wrapped as a
        // NativeObject.
        using var store = type.Call<NativeObject>("getInstance")!;
        using var bundle = NativeBridge.New("android.os.Bundle");
        Assert.Equal("int 1", store.Call<string>("put", 1));
        Assert.Equal("float 1.5", store.Call<string>("put", 1.5f));
        Assert.Equal("bundle 0", store.Call<string>("put", bundle));
        // An int is passed but the only overload takes a long, so the argument is widened.
        Assert.Equal("long 3600", store.Call<string>("wait", 3600));
        Assert.Null(store.Call<NativeObject>("nothing"));
        Assert.Equal(4, store.Get<int>("size"));
        Assert.Equal("com.test.Store.getInstance()", calls[0]);
        // Four kinds of failure give the same exception: no such method, no overload for the
        // argument, a method that throws, and a class that was not registered.
        Assert.Throws<NativeException>(() => store.Call("missing"));
        Assert.Throws<NativeException>(() => store.Call("put", "text"));
        Assert.Throws<NativeException>(() => store.Call("fail"));
        Assert.Throws<NativeException>(() => NativeBridge.Open("com.test.Other"));
    }

    [Fact]
    public void A_listener_is_answered_on_the_native_sides_thread()
    {
        var listener = new Listener();
        // The job plays the native side's thread, and the step below waits for it to finish before
        // the results are read.
        Background.Run(() => listener.InvokeCallback("onReceived", true, "id"));
        app.Step();
        Assert.Equal("True id", listener.Heard);
        Assert.False(listener.WasMain);
    }

    private sealed class Store
    {
        public int Size = 4;

        public Store GetInstance() => this;

        public string Put(int value) => $"int {value}";

        public string Put(float value) => FormattableString.Invariant($"float {value}");

        public string Put(Dictionary<string, object?> bundle) => $"bundle {bundle.Count}";

        public string Wait(long seconds) => $"long {seconds}";

        public object? Nothing() => null;

        public void Fail() => throw new InvalidOperationException("no");
    }

    private sealed class Listener() : NativeListener("com.test.Listener")
    {
        public string Heard { get; private set; } = "";

        public bool WasMain { get; private set; }

        public void OnReceived(bool flag, string id)
        {
            Heard = $"{flag} {id}";
            WasMain = MainThread.IsCurrent;
        }
    }
}
