using System.Globalization;
using System.Reflection;

/// <summary>Reads the fields from which request bodies and queries are built.</summary>
internal static class PublicFields
{
    /// <summary>Names and values in declaration order, a class's own fields before the inherited ones.</summary>
    public static IEnumerable<(string Name, string Text)> AsText(object record)
    {
        for (var type = record.GetType(); type != null; type = type.BaseType)
        {
            foreach (
                var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
                    .OrderBy(static f => f.MetadataToken)
            )
            {
                yield return (field.Name, TextOf(field.GetValue(record)));
            }
        }
    }

    public static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
