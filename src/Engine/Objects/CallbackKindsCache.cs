/*
 * Finds out by reflection which Component callbacks a type overrides, and keeps the flags per
 * type, because the lookup is slow and its result cannot change.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Driftrow.Engine;

internal static class CallbackKindsCache
{
    private static readonly ConcurrentDictionary<Type, CallbackKinds> cache = new();

    public static CallbackKinds For(Type type) => cache.GetOrAdd(type, Read);

    /// <summary>
    /// OnContactStay sets two flags, so Contacts is present whichever of the three contact
    /// callbacks is overridden.
    /// </summary>
    private static CallbackKinds Read(Type type) =>
        Find(type, nameof(Component.OnStarted), CallbackKinds.Started)
        | Find(type, nameof(Component.OnFrame), CallbackKinds.Frame)
        | Find(type, nameof(Component.OnLateFrame), CallbackKinds.LateFrame)
        | Find(type, nameof(Component.OnPhysicsStep), CallbackKinds.Physics)
        | Find(type, nameof(Component.OnContactStay), CallbackKinds.ContactStay | CallbackKinds.Contacts)
        | Find(type, nameof(Component.OnContactEnter), CallbackKinds.Contacts)
        | Find(type, nameof(Component.OnContactLeave), CallbackKinds.Contacts);

    private static CallbackKinds Find(Type type, string methodName, CallbackKinds kind)
    {
        const BindingFlags Flags = BindingFlags.Instance | BindingFlags.NonPublic;
        // Checking the base definition passes over methods that merely share the name, such as one
        // declared with new.
        var method = type.GetMethods(Flags).First(m => m.Name == methodName && m.GetBaseDefinition().DeclaringType == typeof(Component));
        // An override inherited from a class between this type and Component counts as well.
        return method.DeclaringType == typeof(Component) ? CallbackKinds.None : kind;
    }
}
