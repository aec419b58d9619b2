namespace Driftrow.Engine.Native;

/// <summary>
/// Stands on the native side for an interface through which it answers. Derive from it and add public methods with the
/// interface's method names; they are called on the native side's threads.
/// </summary>
public abstract class NativeListener(string interfaceName)
{
    public string InterfaceName { get; } = interfaceName;

    /// <summary>The native side's way to call a method of the interface.</summary>
    /// <exception cref="NativeException">There is no such method, or it failed.</exception>
    public void Answer(string method, params object?[] arguments) => NativeMember.Call(this, method, arguments);
}
