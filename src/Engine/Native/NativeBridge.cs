namespace Driftrow.Engine.Native;

/// <summary>
/// Access by name to the native classes that a phone would provide. On the desktop, C# stand-ins are registered under those names.
/// </summary>
public static class NativeBridge
{
    /// <summary>Raised for each call, on the caller's thread, so that tests and tools can record calls.</summary>
    public static event Action<NativeCall> Called
    {
        add => Classes.Called += value;
        remove => Classes.Called -= value;
    }

    internal static NativeClasses Classes => Host.Current.Get<NativeClasses>();

    /// <summary>
    /// Registers the stand-in for a class, created when the class is first opened. Its public methods handle the static calls, matched by
    /// name regardless of the first letter's case.
    /// </summary>
    public static void Register(string className, Func<object> standIn) => Classes.Register(className, standIn);

    /// <summary>Registers a factory for a class that the app instantiates with <see cref="New"/>.</summary>
    public static void RegisterObjects(string className, Func<object?[], object> factory) => Classes.RegisterObjects(className, factory);

    /// <summary>Whether a class of this name can be opened.</summary>
    public static bool Has(string className) => Classes.Has(className);

    /// <summary>Opens a class for its static calls.</summary>
    /// <exception cref="NativeException">There is no such class.</exception>
    public static NativeObject Open(string className) => new(className, Classes.Open(className));

    /// <summary>Creates an instance of a class.</summary>
    /// <exception cref="NativeException">There is no such class.</exception>
    public static NativeObject New(string className, params object?[] arguments) => new(className, Classes.Create(className, arguments));
}
