namespace Driftrow.Engine.Native;

/// <summary>
/// Base class for implementations of a native callback interface. Add public methods with the interface's method names; they are called on
/// the native side's threads.
/// </summary>
public abstract class NativeListener(string interfaceName)
{
    public string InterfaceName { get; } = interfaceName;

    /// <summary>Invokes a method of the interface by name; called by the native side.</summary>
    /// <exception cref="NativeException">There is no such method, or it failed.</exception>
    public void InvokeCallback(string method, params object?[] arguments) => NativeMember.Call(this, method, arguments);
}
