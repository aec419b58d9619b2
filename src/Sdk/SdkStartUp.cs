using System.Reflection;
using Driftrow.Engine;
using Norvella.ApplicationMetadata;
using Norvella.Utility;

namespace Norvella;

/// <summary>Sets up the SDK at program start, before the first scene.</summary>
public static class SdkStartUp
{
    /// <param name="assemblies">The other assemblies to search for services, tester pages and platform classes.</param>
    public static void Begin(params IEnumerable<Assembly> assemblies)
    {
        ReflectionUtility.UseAssemblies([typeof(Core).Assembly, .. assemblies]);
        ThreadUtility.SetMainThreadId();
        Application.CacheRuntimeValues();
        Guard.Run(SystemLocaleProvider.Initialize, nameof(SystemLocaleProvider));
        Host.Current.Scenes.Loaded += EnsureStarted;
    }

    /// <summary>Starts the SDK when the first scene has loaded, in case the game has not accessed <see cref="Core"/> by then.</summary>
    private static void EnsureStarted(Scene scene)
    {
        Host.Current.Scenes.Loaded -= EnsureStarted;
        _ = Core.IsInitialized;
    }
}
