/*
 * Splits a generic type name by its text alone, without loading types. Parse isolates the argument
 * list and SplitArguments divides it by bracket depth; a malformed name is logged and gives null.
 */
namespace Norvella.Utility;

/// <summary>A parsed generic type name such as "Namespace.Pair`2[[First, Assembly],[Second, Assembly]]".</summary>
internal sealed record GenericTypeName(string Name, string Definition, IReadOnlyList<string> Arguments)
{
    /// <param name="type">The full type name, without the trailing assembly name.</param>
    /// <param name="backtickIndex">The index of the backtick in the name.</param>
    public static GenericTypeName? Parse(string type, int backtickIndex)
    {
        var open = type.IndexOf('[', backtickIndex);
        if (open < 0 || !type.EndsWith(']'))
        {
            Log.ErrorFormat("'{0}' is not a valid generic arguments format.", type[backtickIndex..]);
            return null;
        }

        // For "Pair`2[[A, X],[B, Y]]" this leaves "[A, X],[B, Y]".
        var list = type[(open + 1)..^1];
        // The arity after the backtick must equal the number of bracketed arguments, so
        // "List`1[System.Int32]" is rejected: it has none.
        if (
            SplitArguments(list) is { } arguments
            && int.TryParse(type[(backtickIndex + 1)..open], out var count)
            && count == arguments.Count
        )
        {
            return new GenericTypeName(type[..backtickIndex], type[..open], arguments);
        }

        Log.ErrorFormat("Invalid generic arguments format for type '{0}'. Passed arguments string was: '{1}'", type[..backtickIndex], list);
        return null;
    }

    private static List<string>? SplitArguments(string list)
    {
        var arguments = new List<string>();
        var depth = 0;
        var start = 0;
        for (var i = 0; i < list.Length; i++)
        {
            // Only the outermost brackets delimit an argument, so nested generics stay whole:
            // "[A`1[[B]]],[C]" gives "A`1[[B]]" and "C".
            if (list[i] == '[' && depth++ == 0)
                start = i + 1;
            if (list[i] == ']' && --depth == 0)
                arguments.Add(list[start..i]);
            // A closing bracket came before its opening one.
            if (depth < 0)
                return null;
        }

        return depth == 0 ? arguments : null;
    }
}
