namespace Norvella.Utility;

/// <summary>Assemblies of the program that hold nothing the SDK looks for.</summary>
public static class ReflectionUtilityIgnoredAssemblies
{
    public static IReadOnlyList<string> Names { get; } =
    ["Driftrow.Engine", "Driftrow.Engine.Desktop", "Raylib-cs", "SkiaSharp", "Microsoft.Data.Sqlite"];
}
