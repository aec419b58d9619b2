using System.Diagnostics;
using System.Reflection;

namespace Norvella.FilteredLogger;

/// <summary>Derives a log message's categories from the call stack.</summary>
internal static class CallerCategories
{
    /// <summary>Returns every dot-separated prefix of the "Namespace.Type.Method" of the logger's caller, shortest first.</summary>
    public static string[] Find()
    {
        var trace = new StackTrace(1, fNeedFileInfo: false);
        for (var i = 0; i < trace.FrameCount; i++)
        {
            var method = trace.GetFrame(i)?.GetMethod();
            if (method?.DeclaringType is not { } type || IsLogger(type))
                continue;
            return GetPrefixes(method, type);
        }

        return [];
    }

    private static bool IsLogger(Type type) => type == typeof(Log) || type == typeof(Logger) || type == typeof(CallerCategories);

    private static string[] GetPrefixes(MethodBase method, Type type)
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
        var fullName = $"{type.Namespace}.{typeName}.{function}";
        return Enumerable
            .Range(0, fullName.Length + 1)
            .Where(end => end == fullName.Length || fullName[end] == '.')
            .Select(end => fullName[..end])
            .ToArray();
    }

    private static string NameInSource(string compilerName) =>
        compilerName.StartsWith('<') ? compilerName[1..compilerName.IndexOf('>')] : "";
}
