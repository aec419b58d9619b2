using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Driftrow.Engine;

namespace Driftrow.Tests.Foundation;

public sealed class StaticsTests
{
    private const BindingFlags AllStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Whatever a static remembers would live on in the next app of this process, unless a PerHost holds it.</summary>
    [Fact]
    public void Statics_of_the_game_remember_nothing_beyond_their_host()
    {
        var offenders =
            from type in typeof(Player).Assembly.GetTypes()
            where !type.IsDefined(typeof(CompilerGeneratedAttribute))
            from field in type.GetFields(AllStatic)
            where !field.IsLiteral && Remembers(field)
            select $"{type}.{field.Name}";

        Assert.Empty(offenders);
    }

    private static bool Remembers(FieldInfo field) =>
        !field.IsInitOnly
        || typeof(EngineObject).IsAssignableFrom(field.FieldType)
        || (IsChangeable(field.FieldType) && !KeepsShapes(field.DeclaringType!));

    /// <summary>Models keep the shapes they have made; those are the same in every run.</summary>
    private static bool KeepsShapes(Type type) => type.Namespace?.StartsWith("Driftrow.Content", StringComparison.Ordinal) == true;

    private static bool IsChangeable(Type type) =>
        (typeof(ICollection).IsAssignableFrom(type) && !type.IsArray)
        || type == typeof(EventList)
        || type.Name.StartsWith("EventList`", StringComparison.Ordinal);
}
