/*
 * Finds by reflection which step methods a component type overrides, and caches the resulting
 * flags per type.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Driftrow.Engine;

internal static class StepKindsOf
{
    private static readonly ConcurrentDictionary<Type, StepKinds> Known = new();

    public static StepKinds Type(Type type) => Known.GetOrAdd(type, Read);

    /// <summary>
    /// Overriding OnFrame and OnContactStay, for example, gives Frame | ContactStay | Contacts.
    /// </summary>
    private static StepKinds Read(Type type) =>
        Find(type, nameof(Component.OnStarted), StepKinds.Started)
        | Find(type, nameof(Component.OnFrame), StepKinds.Frame)
        | Find(type, nameof(Component.OnLateFrame), StepKinds.LateFrame)
        | Find(type, nameof(Component.OnPhysicsStep), StepKinds.Physics)
        | Find(type, nameof(Component.OnContactStay), StepKinds.ContactStay | StepKinds.Contacts)
        | Find(type, nameof(Component.OnContactEnter), StepKinds.Contacts)
        | Find(type, nameof(Component.OnContactLeave), StepKinds.Contacts);

    private static StepKinds Find(Type type, string step, StepKinds kind)
    {
        const BindingFlags Steps = BindingFlags.Instance | BindingFlags.NonPublic;
        // The base definition check skips overloads and hiding methods that merely share the name.
        // First throws if the type doesn't derive from Component.
        var method = type.GetMethods(Steps).First(m => m.Name == step && m.GetBaseDefinition().DeclaringType == typeof(Component));
        // An override inherited from an intermediate class counts too, since its declaring type
        // isn't Component.
        return method.DeclaringType == typeof(Component) ? StepKinds.None : kind;
    }
}
