namespace Driftrow.Engine.Native;

/// <summary>A handle on a native class or object; release it after use.</summary>
public sealed class NativeObject(string className, object target) : IDisposable
{
    private object? target = target;

    public string ClassName { get; } = className;

    /// <summary>The object that the handle refers to.</summary>
    public object Target => target ?? throw new ObjectDisposedException(ClassName);

    /// <exception cref="NativeException">There is no such method, or it failed.</exception>
    public void Call(string method, params object?[] arguments) => Run(method, arguments);

    /// <inheritdoc cref="Call"/>
    /// <typeparam name="T">A number, a string or another <see cref="NativeObject"/>. A null result stays null.</typeparam>
    public T? Call<T>(string method, params object?[] arguments) => NativeValue.As<T>(Run(method, arguments));

    /// <summary>Reads a field of the object.</summary>
    public T? Get<T>(string field) => NativeValue.As<T>(NativeMember.Read(Target, field));

    public void Dispose() => target = null;

    private object? Run(string method, object?[] arguments)
    {
        NativeBridge.Classes.ReportCall(ClassName, method, arguments);
        return NativeMember.Call(Target, method, arguments);
    }
}
