using System.Collections;
using System.Reflection;
using Driftrow.Engine;

namespace Driftrow.Playtest;

/// <summary>
/// Finds non-nullable references that are null, in the components of the loaded scenes, the templates they refer to, and the plain data
/// they hold. Private fields and fields marked <see cref="SetAtRuntimeAttribute"/> are checked only once their component has started.
/// </summary>
public sealed class WiringCheck
{
    private const BindingFlags DeclaredMembers =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly NullabilityInfoContext nullability = new();
    private readonly Dictionary<Type, Reference[]> references = [];
    private readonly HashSet<object> visited = new(ReferenceEqualityComparer.Instance);
    private readonly SortedDictionary<string, string> unset = new(StringComparer.Ordinal);
    private readonly Queue<Template> templates = [];

    /// <summary>One line for each unset field, naming type, field and the first object on which it was found.</summary>
    public static List<string> Run()
    {
        var check = new WiringCheck();
        Scenes.FindAll<Component>(includeInactive: true).ForEach(check.Visit);
        check.VisitTemplates();
        return [.. check.unset.Select(static found => $"{found.Key} is not set on {found.Value}")];
    }

    private static bool IsProjectType(Type? type) => type?.Assembly.GetName().Name?.Split('.')[0] is "Driftrow" or "KyrraSDK" or "Norvella";

    private void VisitTemplates()
    {
        var holder = new SceneObject("Templates");
        holder.SetActive(false);
        // Track templates by name: each build creates new instances of nested templates, and some refer to themselves.
        var built = new HashSet<string>();
        while (templates.TryDequeue(out var template))
        {
            if (built.Add(template.Name))
                template.Build(holder.Transform).GetAllInChildren<Component>(includeInactive: true).ForEach(Visit);
        }

        Scenes.DestroyNow(holder);
    }

    private void Visit(Component component) => VisitFields(component, component);

    private void VisitFields(object owner, Component root)
    {
        foreach (var reference in ReferencesOf(owner.GetType()))
        {
            if (reference.Field.GetValue(owner) is { } value)
                VisitValue(value, root);
            else if (reference.IsRequired && (reference.IsSetByScene || root.HasStarted))
                unset.TryAdd(reference.Name, root.ToString());
        }
    }

    private void VisitValue(object value, Component root)
    {
        if (value is Component or SceneObject or string || value.GetType().IsValueType || !visited.Add(value))
            return;
        if (value is Template template)
            templates.Enqueue(template);
        else if (value is IList list && value is not Array { Length: > 1000 })
            list.OfType<object>().ToList().ForEach(item => VisitValue(item, root));
        else if (value.GetType().Assembly == typeof(Player).Assembly || value.GetType().Assembly == typeof(KyrraSDK.KyrraSDK).Assembly)
            VisitFields(value, root);
    }

    private Reference[] ReferencesOf(Type type)
    {
        if (!IsProjectType(type) || type == typeof(Component))
            return [];
        if (references.TryGetValue(type, out var known))
            return known;
        return references[type] = [
            .. type.GetFields(DeclaredMembers).Where(static field => !field.FieldType.IsValueType).Select(Describe),
            .. ReferencesOf(type.BaseType!),
        ];
    }

    private Reference Describe(FieldInfo field)
    {
        var type = field.DeclaringType!;
        // The field behind an automatic property is named "<Property>k__BackingField".
        var property = field.Name[0] == '<' ? type.GetProperty(field.Name[1..field.Name.IndexOf('>')], DeclaredMembers) : null;
        var info = property == null ? nullability.Create(field) : nullability.Create(property);
        var isSetByScene = property == null ? field.IsPublic : property.SetMethod is { IsPublic: true };
        isSetByScene &= !((MemberInfo?)property ?? field).IsDefined(typeof(SetAtRuntimeAttribute));
        return new Reference(
            field,
            $"{type.Name}.{property?.Name ?? field.Name}",
            isSetByScene,
            info.ReadState == NullabilityState.NotNull
        );
    }

    private sealed record Reference(FieldInfo Field, string Name, bool IsSetByScene, bool IsRequired);
}
