namespace Norvella.Utility;

/// <summary>The assemblies that the SDK skips when it searches for types.</summary>
public static class ReflectionUtilityIgnoredAssemblies
{
    public static IReadOnlyList<string> Names { get; } =
    ["Driftrow.Engine", "Driftrow.Engine.Desktop", "Raylib-cs", "SkiaSharp", "Microsoft.Data.Sqlite"];
}
