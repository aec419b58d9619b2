using Driftrow.Engine.Json;
using Driftrow.Engine.Resources;
using Norvella;
using Norvella.Utility;

namespace Driftrow.Tests;

/// <summary>The SDK with services that a test steers and reads. They start at the first use, as the real ones do.</summary>
internal static class FakeSdk
{
    public static FakeAds Ads => Core.GetService<FakeAds>()!;

    public static FakeAnalytics Analytics => Core.GetService<FakeAnalytics>()!;

    public static FakeRemoteValues RemoteValues => Core.GetService<FakeRemoteValues>()!;

    /// <param name="services">The services that there are; all when none is named.</param>
    public static void Begin(params Type[] services)
    {
        // The shipped configuration would also ask the phone for remote values at the start.
        ResourceStore.Register("Core/config", """{ "servicesFacade": { "initializeCoreAutomatically": true } }""");
        if (services.Length == 0)
            services = [typeof(FakeAds), typeof(FakeAnalytics), typeof(FakeRemoteValues)];
        ReflectionUtility.UseTypes([.. services, .. typeof(Core).Assembly.GetTypes().Where(IsNoService)]);
    }

    /// <summary>The same after a launch that went well: the values that come with the game have arrived.</summary>
    public static void BeginLaunched()
    {
        Begin();
        _ = SDKManager.RemoteConfig.Initialize();
        var values = JsonNode.Parse(ResourceStore.Text("StandIns/remote-values")!)!;
        RemoteValues.Arrive([.. values.Keys.Select(key => (key, values[key]!.AsText))]);
    }

    private static bool IsNoService(Type type) => type.IsAbstract || !typeof(ICoreService).IsAssignableFrom(type);
}
