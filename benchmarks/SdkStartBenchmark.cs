using System.IO;
using BenchmarkDotNet.Attributes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Norvella;
using Norvella.Assets;

namespace Driftrow.Benchmarks;

/// <summary>
/// Times the start until all SDK services are ready, for a returning player with a stored config diff and 200 cached files. This delays the
/// launch, so it must stay far below 150 ms.
/// </summary>
public class SdkStartBenchmark
{
    private const int CachedFiles = 200;

    private readonly HostPlatform platform = new();

    public SdkStartBenchmark()
    {
        using var app = new HeadlessApp(platform: platform);
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        ConfigTools.ApplyPatch("""{"diffInfo":{"diffUuid":"benchmark"}}""", permanent: true);
        var folder = Directory.CreateDirectory(Path.Combine(AppInfo.PersistentDataPath, AssetsUtility.TemporaryFolder)).FullName;
        for (var i = 0; i < CachedFiles; i++)
        {
            var path = Path.Combine(folder, $"creative_{i}");
            File.WriteAllBytes(path + ".png", new byte[1024]);
            File.SetLastAccessTimeUtc(path + ".png", Clock.UtcNow);
            File.WriteAllText(path + Cache.MetaExtension, """{"fileVersion":1,"mimeType":"image/png","fileExtension":".png"}""");
        }
    }

    [Benchmark]
    public bool Start()
    {
        using var app = new HeadlessApp(platform: platform);
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        return Core.IsInitialized;
    }
}
