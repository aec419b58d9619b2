using System.Collections.Concurrent;

namespace Driftrow.Engine.Native;

/// <summary>The classes of one host that can be reached over the bridge.</summary>
internal sealed class NativeClasses
{
    private readonly ConcurrentDictionary<string, Lazy<object>> standIns = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<string, Func<object?[], object>> makers = new(StringComparer.Ordinal);

    public event Action<NativeCall>? Called;

    public void Register(string className, Func<object> standIn) => standIns[className] = new Lazy<object>(standIn);

    public void RegisterObjects(string className, Func<object?[], object> make) => makers[className] = make;

    public bool Has(string className) => standIns.ContainsKey(className);

    public object Open(string className) => standIns.TryGetValue(className, out var standIn) ? standIn.Value : throw Missing(className);

    public object Make(string className, object?[] arguments)
    {
        if (!makers.TryGetValue(className, out var make))
            throw Missing(className);
        Note(className, "new", arguments);
        return make(arguments);
    }

    public void Note(string className, string method, object?[] arguments) =>
        Guard.Raise(Called, new NativeCall(className, method, arguments));

    private static NativeException Missing(string className) => new($"There is no native class {className}.");
}
