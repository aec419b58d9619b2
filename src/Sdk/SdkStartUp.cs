using System.Reflection;
using Driftrow.Engine;
using Norvella.ApplicationMetadata;
using Norvella.Utility;

namespace Norvella;

/// <summary>The SDK's part in the start of a program, before its first scene.</summary>
public static class SdkStartUp
{
    /// <param name="assemblies">Those besides the SDK whose services, tester pages and platform classes take part.</param>
    public static void Begin(params IEnumerable<Assembly> assemblies)
    {
        ReflectionUtility.UseAssemblies([typeof(Core).Assembly, .. assemblies]);
        ThreadUtility.SetMainThreadId();
        Application.CacheRuntimeValues();
        Guard.Run(SystemLocaleProvider.Initialize, nameof(SystemLocaleProvider));
        Host.Current.Scenes.Loaded += StartAtTheLatest;
    }

    /// <summary>The first touch starts the SDK, and not every game touches it.</summary>
    private static void StartAtTheLatest(Scene scene)
    {
        Host.Current.Scenes.Loaded -= StartAtTheLatest;
        _ = Core.IsInitialized;
    }
}
