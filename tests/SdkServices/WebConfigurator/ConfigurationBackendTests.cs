/*
 * Runs the diff client, its tester page, the corner menu and the uploads against the
 * ConfigurationService of the local backend. No test serves the address itself, so the checks can
 * compare what the app shows or stores with what the server received. Remote values and
 * preferences that steer the start are set in the prepare callback, before the SDK reads them.
 * Finger movements go through Drag, which takes corners as fractions of the window and moves one
 * step at a time.
 */
using System.Numerics;
using Driftrow.Backend.Configuration;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Web;
using Norvella.Advertisements.AlMax;
using Norvella.WebConfigurator;
using Norvella.WebConfigurator.Testing;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

/// <summary>The diff client and its test tools against the real backend.</summary>
public sealed class ConfigurationBackendTests
{
    private const string UploadButton = "Upload Config Diff File";

    /// <summary>
    /// Fractions of the window size, with y counted from the bottom: in a window of 1920 by 1080,
    /// topLeft is the point 192, 972.
    /// </summary>
    private static readonly Vector2 middle = new(0.5f, 0.5f);
    private static readonly Vector2 topLeft = new(0.1f, 0.9f);
    private static readonly Vector2 bottomRight = new(0.9f, 0.1f);

    private static ConfigurationService Server => LocalBackend.Current.Get<ConfigurationService>();

    private static RemoteDiffConfigNode DiffInfo => Get<WebConfiguratorService>().RemoteDiffConfigNode!;

    /// <summary>
    /// The server answers an unknown version id with 404, so an id missing from its list would
    /// leave that platform without a diff.
    /// </summary>
    [Fact]
    public void The_shipped_configuration_names_this_version_on_every_desktop_platform()
    {
        using var app = new ServicesApp();
        var node = Core.Config.GetConfigNode<WebConfiguratorConfigNode>(WebConfiguratorConfigNode.ConfigKey);
        int[] platforms = [Platform.Linux, Platform.WindowsStandalone, Platform.macOS];
        Assert.All(
            platforms,
            platform =>
                Assert.Contains(node.GetVersionConfigUuid(Platform.GetPlatformName(platform)), Server.Diffs.Value.VersionConfigUuids)
        );
    }

    /// <summary>
    /// The second seed is the largest float below 1, which must still fall into the last group.
    /// </summary>
    [Theory]
    [InlineData(0.2f, "a")]
    [InlineData(0.99999994f, "b")]
    public void Tester_mode_gets_the_experiment_group_of_its_seed(float seed, string group)
    {
        // Written before the SDK starts, so that the service finds this seed instead of drawing
        // its own.
        using var app = new ServicesApp(_ => Preferences.SetFloat("playerSeed", seed)).Run();
        Assert.Equal("Everybody", DiffInfo.groupName);
        TesterPage.Show(new RemoteConfigTesterGui());
        app.App.Step(2);
        app.App.ClickOn("Toggle Tester Mode");
        app.App.ClickOn("Download remote config");
        app.Run();
        Assert.Contains("Tester Mode Status: On", app.App.ScreenText);
        Assert.Contains("Download status: : Success (", app.App.ScreenText);
        Assert.Equal("driftrow-testers-" + group, Core.Config.GetConfigNode<AlmaxConfigNode>(AlmaxConfigNode.ConfigKey).adMobAppId);

        // Tester mode outlasts the restart: the group now shows in the attribution setup, "ta" for
        // group a, and in the analytics property.
        app.Restart().Run();
        Assert.Equal("t" + group, app.Phone.Attribution.Setup["additional"]!["di"]!.AsText);
        Assert.Equal(DiffInfo.diffUuid, app.Phone.Analytics.UserProperties["diffUuid"]);
        // Switched off before the SDK starts, so the very first download must already bring the
        // general diff again.
        app.Restart(_ => new TesterModeController().IsTesterModeEnabled = false).Run();
        Assert.Equal(("Everybody", ""), (DiffInfo.groupName, DiffInfo.experimentUuid));
    }

    [Theory]
    [InlineData(Platform.Linux, "/api/v1/runtime/get-diff-by-name")]
    [InlineData(Platform.WebGL, null)]
    [ExpectsError("Platform 'WebGL' is not supported")]
    public void Another_version_asks_by_name_where_the_platform_has_an_id(int platform, string? path)
    {
        // Stores the platform number as the build's platform info. With a custom version name the
        // client asks by name, for which it needs an id of the platform. WebGL has none, so no
        // request is sent.
        using var app = new ServicesApp(
            _ => ResourceStore.Register("Core/BuildDefines/platformInfo", $"{platform}"),
            """{"ConfigServiceConfigNode":{"useCustomVersionName":true,"customVersionName":"9.9"}}"""
        ).Run();
        // SingleOrDefault gives null without a request and throws if there is more than one.
        Assert.Equal(
            (path, path != null),
            (Server.Requests.SingleOrDefault()?.Path, Get<WebConfiguratorService>().HasDownloadedConfigDiff)
        );
    }

    /// <summary>
    /// The cases also fix the order of the checks: a seed of 1 gives 400 although the version id is
    /// unknown too, and with a valid seed the same id gives 404. An id with an encoded slash is
    /// treated as unknown.
    /// </summary>
    [Fact]
    public void Broken_and_unknown_requests_are_refused()
    {
        using var app = new ServicesApp();
        (string Path, string Body, int Status)[] cases =
        [
            ("runtime/get-diff", "{broken", 400),
            ("runtime/get-diff", """{"player_seed":0.5}""", 400),
            ("runtime/get-diff", """{"player_seed":1,"version_config_uuid":"x"}""", 400),
            ("runtime/get-diff", """{"player_seed":0.5,"version_config_uuid":"x"}""", 404),
            ("runtime/get-diff-by-name", """{"player_seed":0.5,"application_id":"x","platform_id":"linux","version":"1"}""", 404),
            ("test/upload-config-diff/x", "{}", 404),
            ("test/upload-time-diff/..%2Fx", "{}", 404),
            ("test/upload-time-diff/d1", "{broken", 400),
        ];
        foreach (var (path, body, status) in cases)
        {
            var call = WebCall.Post($"{Server.Address}/api/v1/{path}", body);
            call.Send();
            app.App.Step();
            // Path and body stand on both sides so that a failure message names the case.
            Assert.Equal((path, body, status), (path, body, call.Status));
        }
    }

    [Fact]
    public void Five_times_into_the_corner_opens_the_menu_whose_button_uploads_the_patch()
    {
        using var app = new ServicesApp(phone => phone.RemoteValues.Values["ENABLE_SEND_CONFIG_MENU"] = "true").Run();
        // Starts the SDK a second time in the same app. The menu must still exist only once
        // afterwards.
        Core.Deinitialize(() => Core.Initialize());
        app.App.Window.Size = new Vector2(1920, 1080);
        app.Run(3);
        Assert.Single(Scenes.FindAll<SecretTestMenu>());
        // Four visits in one press and a fifth in another do not open the menu, because the count
        // does not carry over to a new press.
        Drag(app, bottomRight, bottomRight, bottomRight, bottomRight);
        Drag(app, bottomRight);
        Assert.DoesNotContain(UploadButton, app.App.ScreenText);
        // A different corner at the beginning does no harm as long as five visits to the right one
        // follow within the same press.
        Drag(app, topLeft, bottomRight, bottomRight, bottomRight, bottomRight, bottomRight);
        app.App.ClickOn(UploadButton);
        app.App.Step(2);
        Assert.Equal(File.ReadAllText(DataPath("lastPatch.json")), File.ReadAllText(Path.Combine(Server.StorageFolder, "lastPatch.json")));
        app.App.ClickOn("Exit Secret Menu");
        Assert.DoesNotContain(UploadButton, app.App.ScreenText);
    }

    /// <summary>
    /// The same drag is made in each case. "ul" and "dr" are accepted for the top left and bottom
    /// right corner, in small letters too, while an unknown code or a missing sequence leaves the
    /// menu closed and logs an error.
    /// </summary>
    [Theory]
    [InlineData("ul;dr", null)]
    [InlineData("TL;XX;BR", "Sequence is invalid")]
    [InlineData(null, "Sequence is empty")]
    [ExpectsError("Sequence is ")]
    public void A_configured_sequence_may_use_synonyms_but_no_other_codes(string? sequence, string? error)
    {
        using var app = new ServicesApp();
        new SceneObject("Menu").Add<SecretTestMenu>(menu => menu.sequence = sequence);
        app.App.Step(2);
        Drag(app, topLeft, bottomRight);
        Assert.Equal(error == null, app.App.ScreenText.Contains(UploadButton));
        Assert.Equal(error != null, app.HasLogged(error ?? "Sequence is "));
    }

    [Fact]
    public void The_automatic_upload_happens_once_an_installation()
    {
        static void SwitchOn(StandIns.Phone phone) => phone.RemoteValues.Values["SEND_CONFIG"] = "TRUE";
        using var app = new ServicesApp(SwitchOn).Run();
        // The first restart sends the upload and the second must not. The server's list covers the
        // current run alone, so the second count starts from zero.
        foreach (var expected in new[] { 1, 0 })
        {
            app.Restart(SwitchOn).Run();
            Assert.Equal(expected, Server.Requests.Count(request => request.Path.Contains("upload-config-diff")));
        }
    }

    /// <summary>
    /// With 03 and 05 a swap of month and day would still be a valid time and show only in the
    /// text. The later 24 cannot be a month, so a swap would fail there.
    /// </summary>
    [Fact]
    public void Each_downloaded_diff_reports_its_time_stamp_month_first()
    {
        using var app = new ServicesApp(phone => phone.RemoteValues.Values["SEND_TIME_DIFF"] = "TRUE").Run();
        var report = Path.Combine(Server.StorageFolder, ConfigurationService.TimeReportFileName);
        Assert.Equal("""{"modificationTimeStamp":"2026-03-05T09:30:00"}""", File.ReadAllText(report));
        Assert.EndsWith("/upload-time-diff/" + DiffInfo.diffUuid, Server.Requests[^1].Path);

        Server.Diffs.Value = Server.Diffs.Value with { ModifiedAt = new DateTime(2026, 12, 24, 18, 0, 0) };
        Get<WebConfiguratorService>().TesterMode = true;
        Get<WebConfiguratorService>().DownloadConfigDiff(null);
        app.Run();
        Assert.Contains("2026-12-24T18:00:00", File.ReadAllText(report));
        Assert.Equal(2, Server.Requests.Count(request => request.Path.Contains("upload-time-diff")));
    }

    /// <summary>One press that visits each corner by way of the middle.</summary>
    private static void Drag(ServicesApp app, params Vector2[] corners)
    {
        var size = app.App.Window.Size;
        app.App.Press(middle * size);
        // Each corner is followed by the middle, so the same corner named twice counts as two
        // visits. Two corners make four moves.
        foreach (var point in corners.SelectMany(corner => new[] { corner, middle }))
        {
            // A step before each move lets the app see every position by itself. Without it,
            // several moves would fall together and a corner could be missed.
            app.App.Step();
            app.App.MoveTo(point * size);
        }

        app.App.Step();
        app.App.Release(middle * size);
        app.App.Step(2);
    }
}
