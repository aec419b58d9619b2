using System.Collections.Concurrent;

namespace Driftrow.Engine.Native;

/// <summary>The classes of one host that can be reached over the bridge.</summary>
internal sealed class NativeClasses
{
    /// <summary>
    /// Lazy runs the creating function at the first Open, and only once even if threads race.
    /// Registering a name again replaces the entry.
    /// </summary>
    private readonly ConcurrentDictionary<string, Lazy<object>> standIns = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<string, Func<object?[], object>> factories = new(StringComparer.Ordinal);

    public event Action<NativeCall>? Called;

    public void Register(string className, Func<object> standIn) => standIns[className] = new Lazy<object>(standIn);

    public void RegisterObjects(string className, Func<object?[], object> factory) => factories[className] = factory;

    /// <summary>
    /// A name known only to RegisterObjects gives false, since Open would throw for it.
    /// </summary>
    public bool Has(string className) => standIns.ContainsKey(className);

    public object Open(string className) => standIns.TryGetValue(className, out var standIn) ? standIn.Value : throw Missing(className);

    public object Create(string className, object?[] arguments)
    {
        if (!factories.TryGetValue(className, out var factory))
            throw Missing(className);
        ReportCall(className, "new", arguments);
        return factory(arguments);
    }

    public void ReportCall(string className, string method, object?[] arguments) =>
        Guard.Raise(Called, new NativeCall(className, method, arguments));

    private static NativeException Missing(string className) => new($"There is no native class {className}.");
}
