using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Driftrow.Engine;

namespace Norvella;

/// <summary>
/// What the SDK keeps in static reach. It belongs to the running app, so that a new <see cref="Host"/> finds a fresh
/// SDK. Any thread may ask.
/// </summary>
public static class AppState
{
    private static readonly ConditionalWeakTable<Host, ConcurrentDictionary<Type, object>> States = [];

    /// <summary>The running app's one object of a type, made when it is first asked for.</summary>
    public static T Get<T>() where T : class, new() =>
        (T)States.GetOrCreateValue(Host.Current).GetOrAdd(typeof(T), static _ => new T());
}
