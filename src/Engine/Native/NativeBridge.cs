namespace Driftrow.Engine.Native;

/// <summary>
/// The road to classes that a phone would have: they are opened, made and called by name. Here C# objects answer under
/// those names.
/// </summary>
public static class NativeBridge
{
    /// <summary>Raised for each call, on the caller's thread, so that tests and tools can write them down.</summary>
    public static event Action<NativeCall> Called
    {
        add => Classes.Called += value;
        remove => Classes.Called -= value;
    }

    internal static NativeClasses Classes => Host.Current.Get<NativeClasses>();

    /// <summary>
    /// Registers the object that stands for a class. Its public methods answer static calls by name, whatever the case of
    /// the first letter; it is made when the class is first opened.
    /// </summary>
    public static void Register(string className, Func<object> standIn) => Classes.Register(className, standIn);

    /// <summary>Registers a class of which the app makes objects itself.</summary>
    public static void RegisterObjects(string className, Func<object?[], object> make) => Classes.RegisterObjects(className, make);

    /// <summary>Whether a class of this name can be opened.</summary>
    public static bool Has(string className) => Classes.Has(className);

    /// <summary>Opens a class for its static calls.</summary>
    /// <exception cref="NativeException">There is no such class.</exception>
    public static NativeObject Open(string className) => new(className, Classes.Open(className));

    /// <summary>Makes an object of a class.</summary>
    /// <exception cref="NativeException">There is no such class.</exception>
    public static NativeObject New(string className, params object?[] arguments) => new(className, Classes.Make(className, arguments));
}
