using Driftrow.Backend;
using Driftrow.Backend.RemoteAssets;
using Driftrow.Engine.Resources;
using Norvella.Assets;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class ConfiguredResourceTests : IDisposable
{
    private readonly ServicesApp app = new();

    private static IAssetsService Assets => Core.Assets!;

    private static RemoteAssetsService Server => LocalBackend.Current.Get<RemoteAssetsService>();

    private static AssetsConfigNode Settings => Core.Config.GetConfigNode<AssetsConfigNode>("CoreAssets");

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_variant_comes_from_the_server_once_for_each_required_version()
    {
        Assert.Contains("None from default variants", Assert.Throws<ArgumentException>(() => Assets.LoadTexture("postcard")).Message);
        Assert.Throws<ArgumentException>(() => Assets.LoadTexture("postcard", "noon"));
        Assert.Throws<ArgumentException>(() => Assets.LoadTexture("unknown"));
        Assets.AddDefaultVariant("dusk");
        Assert.Equal(600, Finish(Assets.LoadTexture("postcard")).LoadedTexture!.Width);
        Assert.Equal("/assets/pictures/postcard-dusk.png", Assert.Single(Server.Requests).Path);
        Assert.True(File.Exists(Assets.GetCachedResourcePath("postcard")));

        app.Restart();
        Assert.True(Assets.LoadTexture("postcard", "dusk").IsSuccessful);
        Assert.Equal(
            (true, false, 0),
            (Assets.IsResourceUpToDate("postcard", "dusk"), Assets.IsResourceUpToDate("postcard", "day"), Server.Requests.Count)
        );
        Settings.FindResource("postcard").GetVariant("dusk").requiredVersion = 2;
        Assert.True(Finish(Assets.LoadTexture("postcard", "dusk")).IsSuccessful);
        Assert.Single(Server.Requests);
    }

    [Theory]
    [InlineData(1u, 1u, 0)]
    [InlineData(2u, 1u, 0)]
    [InlineData(1u, 2u, 1)]
    public void A_shipped_copy_is_used_unless_it_is_too_old(uint shipped, uint required, int requests)
    {
        var variant = Settings.FindResource("emblem").defaultVariant;
        variant.versionInStreamingAssets = shipped;
        variant.requiredVersion = required;
        Assert.Equal(256, Finish(Assets.LoadTexture("emblem")).LoadedTexture!.Width);
        Assert.Equal((requests, shipped > required), (Server.Requests.Count, app.HasLogged("higher than required")));
    }

    [Fact]
    [ExpectsError("has not been loaded already")]
    public void A_bundle_is_read_in_memory_and_found_there_by_its_name()
    {
        var bundle = Finish(Assets.LoadBundle("stickers")).Bundle!;
        Assert.Equal(["crab.png", "duck.png", "gem.png"], bundle.FileNames);
        Assert.NotNull(bundle.LoadTexture("duck.png"));
        Assets.DeleteCachedBundle("stickers");
        Assert.False(Directory.Exists(DataPath("AssetBundles")));
        Assert.Same(bundle, Assets.LoadBundle("stickers").Bundle);

        const string Url = "https://assets.norvella.example/assets/bundles/stickers.zip";
        Assert.Equal(200, Finish(Assets.LoadTemporaryBundle(Url, 1)).StatusCode);
        Assert.True(Assets.IsTemporaryResourceUpToDate(Url, 1));
        bundle.Unload();
        Assert.True(Finish(Assets.LoadTemporaryBundle(Url, 1)).IsSuccessful);
    }

    [Theory]
    [InlineData("stickers", "")]
    [InlineData("postcard", "day")]
    [ExpectsError("cannot be loaded")]
    public void A_damaged_copy_fails_once_and_is_then_downloaded_again(string id, string variant)
    {
        Assets.AddDefaultVariant(variant);
        Assets.DownloadResource(id);
        app.Run(0.3);
        var path = Assets.GetCachedResourcePath(id)!;
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..1000]);
        Assert.Equal((false, true, 2), (Load(), Load(), Server.Requests.Count));

        bool Load() => Finish<IAssetRequest>(id == "stickers" ? Assets.LoadBundle(id) : Assets.LoadTexture(id)).IsSuccessful;
    }

    [Fact]
    [ExpectsError("Another request is already downloading")]
    public void A_second_request_is_refused_while_the_first_goes_on()
    {
        var first = Assets.LoadTexture("postcard", "day");
        IAssetFileDownloadRequest? refused = null;
        Assets.DownloadResource("postcard", "day", null, null, result => refused = result);
        Assert.Equal((402, 402), (Assets.LoadTexture("postcard", "day").StatusCode, refused!.StatusCode));
        Assert.Same(first, Assets.GetCurrentDownloadRequest("postcard", "day"));
        Assert.True(Finish(first).IsSuccessful);
        Assert.False(Assets.IsDownloadingResource("postcard", "day"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_cancelled_request_finishes_once(int serverDelaySeconds)
    {
        Server.Delay = TimeSpan.FromSeconds(serverDelaySeconds);
        var codes = new List<int>();
        var request = Assets.LoadTexture("postcard", "day", finished => codes.Add(finished.StatusCode));
        Assets.CancelDownload("postcard", "day");
        app.Run(6);
        Assert.Equal([499], codes);
        Assert.Equal((499, false, false), (request.StatusCode, request.IsSuccessful, Assets.IsDownloadingResource("postcard", "day")));
    }

    [Fact]
    public void A_copy_at_the_old_path_is_moved_and_one_that_is_no_longer_configured_is_removed()
    {
        Assets.DownloadResource("postcard", "day");
        Assets.DownloadBundle("stickers");
        app.Run(0.3);
        MoveToOldPath();
        Assert.True(Assets.LoadTexture("postcard", "day").IsSuccessful);
        Assert.Equal(2, Server.Requests.Count);

        MoveToOldPath();
        Cache.MoveFile("AssetBundles/stickers", "AssetBundles/retired/deep/stickers");
        app.Restart();
        Assert.False(Directory.Exists(DataPath("AssetBundles/retired")));
        Assert.True(Assets.LoadTexture("postcard", "day").IsSuccessful);
        Assert.Empty(Server.Requests);

        static void MoveToOldPath() => Cache.MoveFile("AssetBundles/postcard/day", "AssetBundles/pictures/postcard-day.png");
    }

    [Theory]
    [InlineData("../../x", "", "a.png")]
    [InlineData("../lastPatch.json", "", "a.png")]
    [InlineData("x", "../../lastPatch.json", "a.png")]
    [InlineData("x", "", "../lastPatch.json")]
    [InlineData("emblem.meta", "", "a.png")]
    [ExpectsError("not allowed in the assets cache")]
    public void A_path_that_leaves_the_cache_fails_only_its_own_resource(string id, string variant, string serverPath)
    {
        var patch =
            $$$"""{"CoreAssets":{"resources":[{"identifier":"{{{id}}}","variants":["""
            + $$$"""{"identifier":"{{{variant}}}","serverRelativePath":"{{{serverPath}}}"}]}]}}""";
        ConfigTools.ApplyPatch(patch, permanent: true);
        app.Restart();
        IAssetFileDownloadRequest? refused = null;
        Assets.DownloadResource(id, variant, null, null, result => refused = result);
        Assets.DeleteCachedResource(id, variant);
        Assert.Equal((400, 400), (Assets.LoadTexture(id, variant).StatusCode, refused!.StatusCode));
        Assert.Equal(patch, File.ReadAllText(DataPath("lastPatch.json")));
        Assert.True(Assets.LoadTexture("emblem").IsSuccessful);
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void On_android_shipped_copies_are_read_by_a_web_request()
    {
        app.Restart(_ => ResourceStore.Register("Core/BuildDefines/platformInfo", $"{Platform.Android}"));
        var request = Assets.LoadTexture("emblem");
        Assert.Equal(AssetRequestState.Loading, request.State);
        Assert.Equal(256, Finish(request).LoadedTexture!.Width);
    }

    private T Finish<T>(T request)
        where T : IAssetRequest
    {
        Assert.True(app.App.RunUntil(() => request.IsDone, 1));
        return request;
    }
}
