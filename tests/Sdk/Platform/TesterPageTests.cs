using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella;
using Norvella.ApplicationMetadata;
using Norvella.Firebase;
using Norvella.TesterGUI;

namespace Driftrow.Tests.Sdk;

public sealed class TesterPageTests
{
    [Fact]
    [ExpectsError("'ConsentConfigNode' is not set up")]
    public void Remote_values_can_be_read_fetched_and_replaced()
    {
        using var app = new PhoneApp(
            """{"core_firebaseRemoteConfig":{"overrideValues":[{"key":"a","value":"mine"},{"key":"b","enabled":false}]}}"""
        );
        app.Phone.RemoteValues.Values.Clear();
        foreach (var key in "cba")
            app.Phone.RemoteValues.Values[$"{key}"] = "1";
        var service = Core.GetService<IFirebaseRemoteConfigService>()!;
        TesterPage.Show(new FirebaseRemoteConfigFoldout());
        app.Step();
        Assert.Contains("Please fetch", ScreenText.Read(), StringComparison.Ordinal);

        app.ClickOn("Fetch Remote Config");
        app.Run(1);
        Assert.Matches(
            @"(?s)Remote Values \(3\).*\na\n(\[Copy\]\n)?1 \[Override Available\]\n"
                + @"b\n(\[Copy\]\n)?1 \[Override Available\]\nc\n(\[Copy\]\n)?1\n",
            ScreenText.Read()
        );

        app.ClickOn("Use 1 overrides");
        app.ClickOn("Fetch Remote Config");
        app.Run(1);
        Assert.Matches(@"(?s)\nmine \[Override\].*\n1 \[Override Available\]", ScreenText.Read());
        Assert.Equal("mine", service.RemoteConfig["a"]);

        app.ClickOn("Restart App to apply changes");
        Assert.True(Host.Current.HasQuit);
    }

    [Fact]
    public void The_other_pages_show_and_do_what_they_say()
    {
        using var app = new PhoneApp();
        _ = Core.IsInitialized;
        app.Run(3);
        foreach (
            var page in new ITesterGUIFoldout[]
            {
                new ApplicationMetadataFoldout(),
                new FirebaseSDKFoldout(),
                new FirebaseCrashlyticsFoldout(),
            }
        )
        {
            TesterPage.Show(page);
            app.Step();
            if (page is ApplicationMetadataFoldout)
                Assert.Contains("StoreApplicationIdentifier\n[Copy]\ndriftrow", ScreenText.Read(), StringComparison.Ordinal);
            if (page is FirebaseSDKFoldout)
                app.ClickOn("Test Event");
        }

        Assert.Equal(["""testEvent {"keyA":1,"keyB":"val2","keyC":15}"""], app.Events("analytics"));
        app.ClickOn("Crash");
        Assert.Equal(["""crash {"text":"This is a test crash, ignore."}"""], app.Events("crashes"));
        Assert.True(Host.Current.HasQuit);
    }
}
