using System.Diagnostics;
using System.Reflection;

namespace Norvella.FilteredLogger;

/// <summary>Finds out who wrote a message.</summary>
internal static class CallerCategories
{
    /// <summary>Every dotted beginning of "Namespace.Type.Method" of the innermost caller outside the logger, the shortest first.</summary>
    public static string[] Find()
    {
        var trace = new StackTrace(1, fNeedFileInfo: false);
        for (var i = 0; i < trace.FrameCount; i++)
        {
            var method = trace.GetFrame(i)?.GetMethod();
            if (method?.DeclaringType is not { } type || IsLogger(type))
                continue;
            return Beginnings(method, type);
        }

        return [];
    }

    private static bool IsLogger(Type type) => type == typeof(Log) || type == typeof(Logger) || type == typeof(CallerCategories);

    private static string[] Beginnings(MethodBase method, Type type)
    {
        var function = method.Name;
        // Lambdas, iterators and async methods run in nested types that the compiler named after the method in the source.
        while (type.Name.StartsWith('<') && type.DeclaringType != null)
        {
            if (NameInSource(type.Name) is { Length: > 0 } name)
                function = name;
            type = type.DeclaringType;
        }

        if (NameInSource(function) is { Length: > 0 } plain)
            function = plain;
        var typeName = type.Name.Split('`')[0];
        if (string.IsNullOrEmpty(type.Namespace))
            return [typeName];
        var whole = $"{type.Namespace}.{typeName}.{function}";
        return Enumerable
            .Range(0, whole.Length + 1)
            .Where(end => end == whole.Length || whole[end] == '.')
            .Select(end => whole[..end])
            .ToArray();
    }

    private static string NameInSource(string compilerName) =>
        compilerName.StartsWith('<') ? compilerName[1..compilerName.IndexOf('>')] : "";
}
