/*
 * Builds a schema from the fields that JsonField reports, the same source the serializer uses.
 * Describe turns a field into a FieldDefinition and passes its possible types to Define, which
 * records each one in types and returns its name. DefinitionOf then visits element types and
 * fields, which leads back to Define until no new names turn up.
 */
using System.Globalization;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.Serialization.JsonSchema;

/// <summary>Describes configuration types for tools that edit or check a configuration.</summary>
public sealed class JsonSchemaGenerator
{
    private static readonly Dictionary<Type, (string Kind, string Name)> simpleTypes = new()
    {
        [typeof(sbyte)] = ("integer", "sbyte"),
        [typeof(byte)] = ("integer", "byte"),
        [typeof(short)] = ("integer", "short"),
        [typeof(ushort)] = ("integer", "ushort"),
        [typeof(int)] = ("integer", "int"),
        [typeof(uint)] = ("integer", "uint"),
        [typeof(long)] = ("integer", "long"),
        [typeof(ulong)] = ("integer", "ulong"),
        [typeof(float)] = ("decimal", "float"),
        [typeof(double)] = ("decimal", "double"),
        [typeof(decimal)] = ("decimal", "decimal"),
        [typeof(bool)] = ("boolean", "bool"),
        [typeof(string)] = ("string", "string"),
        [typeof(char)] = ("char", "char"),
    };

    /// <summary>
    /// Keyed by the result of NameOf, so int and int? share an entry.
    /// </summary>
    private readonly Dictionary<string, TypeDefinition> types = new(StringComparer.Ordinal);

    public static Schema Generate(Type type)
    {
        var generator = new JsonSchemaGenerator();
        // The root type's fields go directly into the schema. The root has an entry in types only
        // if some field leads back to it.
        return new Schema(generator.FieldsOf(type), generator.types);
    }

    /// <summary>
    /// Nullable wrappers are dropped at each level, so List&lt;int?&gt; gives List&lt;int&gt;.
    /// Generic types other than lists, primitives missing from simpleTypes and object share one
    /// fallback name.
    /// </summary>
    private static string NameOf(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (simpleTypes.TryGetValue(type, out var simple))
            return simple.Name;
        if (type.IsArray)
            return $"{NameOf(type.GetElementType()!)}[]";
        if (ReflectionUtility.IsListOrArray(type))
            return $"List<{NameOf(type.GetGenericArguments()[0])}>";
        return type.IsGenericType || type.IsPrimitive || type == typeof(object) ? "UNKNOWN TYPE" : type.FullName!;
    }

    private List<FieldDefinition> FieldsOf(Type type) => JsonField.GetFields(type).Select(Describe).ToList();

    private FieldDefinition Describe(JsonField field)
    {
        // Attributes that don't suit the field's type are dropped: JsonMinimumAttribute stays on
        // an int field but not on a string field.
        var annotations = field.Annotations.OfType<JsonSchemaAttribute>().Where(a => a.Accepts(field.Type)).ToList();
        // A polymorphic field lists the types that inherit from its declared type. A list keeps
        // its own type, because its definition already names the element type.
        var possible =
            field.IsPolymorphic && !ReflectionUtility.IsListOrArray(field.Type)
                ? ReflectionUtility.GetInheritingTypes(field.Type)
                : [field.Type];
        return new FieldDefinition(
            field.Key,
            annotations.OfType<JsonTitleAttribute>().FirstOrDefault()?.Title ?? field.Name,
            possible.Select(Define).ToList(),
            field.IsHidden,
            field.IsGeneric,
            annotations
        );
    }

    private string Define(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var name = NameOf(type);
        if (types.ContainsKey(name))
            return name;
        // Register a placeholder before visiting the fields, so that recursive types terminate.
        types[name] = new TypeDefinition("object");
        // Replaces the placeholder. For a class Node with a Node field, the inner Define call
        // finds the placeholder and returns the name, which refers to this final entry once it is
        // stored.
        types[name] = DefinitionOf(type, name);
        return name;
    }

    private TypeDefinition DefinitionOf(Type type, string name)
    {
        if (simpleTypes.TryGetValue(type, out var simple))
            return new TypeDefinition(simple.Kind);
        if (type.IsEnum)
        {
            // Keyed by name, so two names for the same number both appear. Values must fit in a
            // long.
            var values = Enum.GetNames(type).ToDictionary(n => n, n => Convert.ToInt64(Enum.Parse(type, n), CultureInfo.InvariantCulture));
            return new TypeDefinition("enumeration") { Values = values };
        }

        // Must come before the object case, which would describe a list by its fields instead of
        // its elements.
        if (ReflectionUtility.IsListOrArray(type))
        {
            return new TypeDefinition("array") { Element = Define(ReflectionUtility.GetArrayTypeElementType(type)) };
        }

        // Types that share the fallback name also share one entry, so it lists no properties
        // rather than those of whichever type came first.
        return new TypeDefinition("object") { Properties = name == "UNKNOWN TYPE" ? [] : FieldsOf(type) };
    }
}
