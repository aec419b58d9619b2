/*
 * Exercises the simulated phone services (remote values, consent, analytics and identifiers)
 * inside a headless app. The constructor calls Start, which makes the app and connects a Phone to
 * it, and the tests then reach the services through the phone or through NativeBridge wrappers.
 * Callbacks land in one Ear, whose Heard list holds them as strings in order of arrival. Time
 * moves when a test calls Step or Run, so a callback can be expected before or after a given
 * moment. Tests about persistence dispose the app and call Start again over the same user data
 * folder.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Storage;
using Driftrow.StandIns;
using Driftrow.StandIns.Consent;

namespace Driftrow.Tests;

public sealed class PhoneTests : IDisposable
{
    private const string Analytics = "42vRvlulK96R-F";

    /// <summary>
    /// Shared by each Start within a test, so a second app finds what the first one stored. xUnit
    /// builds a new instance of the class per test case, so tests do not see one another's files.
    /// </summary>
    private readonly Folders folders = Folders.Temporary();
    private readonly Ear ear = new();
    private HeadlessApp app;
    private Phone phone;

    public PhoneTests() => (app, phone) = Start();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_shipped_settings_name_every_field()
    {
        // Parsing and printing the shipped text again drops its own spacing, so the comparison is
        // about fields, values and their order. A setting added in code but not in the shipped
        // text fails here.
        var shipped = JsonNode.Parse(ResourceStore.Text("StandIns/phone")!)!.ToString();
        Assert.Equal(RecordJson.Write(PhoneSettings.Load()), shipped);
    }

    [Fact]
    public void Remote_values_come_whole_late_never_or_as_a_push()
    {
        // With a delay of one second, two steps after the fetch bring nothing but "ready", and the
        // values follow within the next 1.1 seconds.
        phone.Settings.remoteValues.delaySeconds = 1;
        phone.RemoteValues.Values.Clear();
        phone.RemoteValues.Values["a"] = "1";
        using var type = NativeBridge.Open("com.norvella.firebase.remoteconfig.FirebaseRemoteConfigWrapper");
        using var server = type.Call<NativeObject>("getInstance")!;
        server.Call("setEngineProxyListener", ear);
        server.Call("initialize", 3600L);
        server.Call("fetch");
        app.Step(2);
        Assert.Equal(["ready"], ear.Heard);
        app.Run(1.1);
        Assert.Equal("True a=1", ear.Last);

        // A null in a push stands for a removed key, which the listener hears as "-a".
        phone.RemoteValues.Push(new Dictionary<string, string?> { ["b"] = "2", ["a"] = null });
        app.Step(2);
        Assert.Equal("pushed b=2 -a", ear.Last);

        // A silent service gives no answer at all: after ten seconds the count is still three,
        // from ready, the fetched values and the push.
        phone.Settings.remoteValues.isSilent = true;
        server.Call("fetch");
        app.Run(10);
        Assert.Equal(3, ear.Heard.Count);
        // Silence has to be lifted first, or the failure would not be heard either.
        phone.Settings.remoteValues.isSilent = false;
        phone.Settings.remoteValues.fails = true;
        server.Call("fetch");
        app.Run(2);
        Assert.Equal("failed", ear.Last);
    }

    [Fact]
    public void Saving_the_file_of_remote_values_pushes_the_change()
    {
        // The app from the constructor has no assets folder of its own, so it is closed and
        // replaced by one that reads from the folder written here.
        app.Dispose();
        var assets = Path.Combine(folders.UserData, "assets");
        var file = Path.Combine(assets, "StandIns", "remote-values.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, """{"a":"1","b":"true"}""");
        (app, phone) = Start(assets);
        phone.RemoteValues.SetEngineProxyListener(ear);
        // The value of b turns from the text "true" into a JSON boolean, yet the push names a
        // alone. Values are therefore compared by their text form.
        File.WriteAllText(file, """{"a":"2","b":true}""");
        // An explicit write time keeps the two writes from sharing a timestamp, which could happen
        // when they follow each other this quickly.
        File.SetLastWriteTimeUtc(file, new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        app.Run(2);
        Assert.Equal(["pushed a=2"], ear.Heard);
    }

    [Fact]
    [ExpectsError("A broken dialog")]
    public void Consent_is_asked_once_and_answered_whatever_the_dialog_does()
    {
        var asked = 0;
        // The view answers twice, first with Save and then with AcceptAll. The result must keep
        // analytics refused, so whatever comes after the first answer has no effect.
        phone.Consent.DialogView = dialog =>
        {
            Assert.True(MainThread.IsCurrent);
            asked++;
            dialog.ShowDetails();
            foreach (var choice in dialog.Choices)
                choice.IsGranted = choice.Template != Analytics;
            dialog.Save();
            dialog.AcceptAll();
        };
        AskForConsent();
        Assert.Contains($$"""{"templateId":"{{Analytics}}","status":false}""", ear.Last);
        Assert.Contains("""{"shouldCollectConsent":true,""", ear.Last);
        // Splitting at "true}" and subtracting one counts the granted entries: four, next to the
        // refused one.
        Assert.Equal(4, ear.Last!.Split("true}").Length - 1);

        app.Dispose();
        (app, phone) = Start();
        // This view belongs to the new phone and throws when it is called. The ask still yields
        // the stored answer, with shouldCollectConsent false and the same four grants.
        phone.Consent.DialogView = _ => throw new InvalidOperationException("A broken dialog");
        AskForConsent();
        Assert.Equal((1, 2), (asked, ear.Heard.Count));
        Assert.Contains("""{"shouldCollectConsent":false,""", ear.Last);
        Assert.Equal(4, ear.Last!.Split("true}").Length - 1);

        // Asking for the second layer adds a third answer although the view throws, so the caller
        // is not left waiting. With an error set, the same call reports the failure instead.
        phone.Consent.ShowSecondLayer(ear, pausesGame: true);
        app.Step(3);
        Assert.Equal(3, ear.Heard.Count);
        phone.Settings.consent.error = "no network";
        phone.Consent.ShowSecondLayer(ear, pausesGame: true);
        app.Step(3);
        Assert.Equal("failed no network", ear.Last);
    }

    [Fact]
    public void Going_back_keeps_what_the_first_question_still_has_to_ask()
    {
        ConsentDialog? shown = null;
        // The dialog is kept without being answered, so the test can drive it step by step after
        // AskForConsent returns.
        phone.Consent.DialogView = dialog => shown = dialog;
        AskForConsent();
        // Going back from the summary must not close the dialog, because the question is still
        // open. Going back from the details returns to the summary and drops the unsaved grant, as
        // the tuple below checks.
        shown!.GoBack();
        shown.ShowDetails();
        shown.Choices[0].IsGranted = true;
        shown.GoBack();
        Assert.Equal((ConsentLayer.Summary, false, false), (shown.Layer, shown.IsClosed, shown.Choices[0].IsGranted));
        shown.AcceptAll();
        app.Step(2);
        Assert.Single(ear.Heard);
    }

    [Theory]
    [InlineData(true, "early {}", """tile {"tiles":3,"name":null}""")]
    [InlineData(false, "late {}")]
    public void Analytics_holds_events_until_the_answer_and_drops_them_without_consent(bool isAllowed, params string[] recorded)
    {
        using var analytics = NativeBridge.Open("com.vexmoor.sdk.firebase.core.Analytics");
        using var bundle = NativeBridge.New("android.os.Bundle");
        bundle.Call("putInt", "tiles", 3);
        bundle.Call("putString", "name", null);
        analytics.Call("logEvent", "early");
        Assert.Empty(phone.Events.Latest);
        analytics.Call("setConsent", isAllowed);
        analytics.Call("logEvent", "tile", bundle);
        analytics.Call("setConsent", !isAllowed);
        analytics.Call("logEvent", "late");
        Assert.Equal(recorded, phone.Events.Latest.Select(e => $"{e.Name} {e.Values}"));
        Assert.Contains("analytics " + recorded[0], File.ReadAllText(phone.Events.Path));
    }

    [Fact]
    public void A_stored_list_with_a_null_is_still_usable()
    {
        app.Dispose();
        // The file has to be in place before Start, so that the new phone loads a list whose one
        // entry is null.
        File.WriteAllText(Path.Combine(folders.UserData, "phone.json"), """{"consents":[null]}""");
        (app, phone) = Start();
        phone.Consent.DialogView = static dialog => dialog.AcceptAll();
        AskForConsent();
        Assert.Contains("\"status\":true", ear.Last);
    }

    [Fact]
    public void Identifiers_stay_the_same_until_they_are_withheld()
    {
        phone.AdvertisingId.FetchAdvertisingIdInfo(ear);
        phone.Analytics.SetEngineProxyListener(ear);
        phone.Analytics.GetAppInstanceId();
        app.Run(1);
        // Copied, because the list is cleared before the second round.
        var first = ear.Heard.ToArray();
        app.Dispose();
        ear.Heard.Clear();
        (app, phone) = Start();
        phone.AdvertisingId.FetchAdvertisingIdInfo(ear);
        phone.Analytics.SetEngineProxyListener(ear);
        phone.Analytics.GetAppInstanceId();
        app.Run(1);
        // Both sides are sorted, since the two services may answer in a different order after the
        // restart.
        Assert.Equal(first.Order(), ear.Heard.Order());

        phone.Settings.advertisingId.limitsTracking = true;
        phone.AdvertisingId.FetchAdvertisingIdInfo(ear);
        app.Run(1);
        Assert.StartsWith("True 00000000-", ear.Last);
    }

    /// <summary>
    /// Asks for consent and runs three steps, after which callers expect the view to have been
    /// called or the answer to have arrived.
    /// </summary>
    private void AskForConsent()
    {
        phone.Consent.ShowFirstLayerIfNeeded(ear, pausesGame: true, layout: 0, isForced: false);
        // For the second ask in a test this shows that the answer does not arrive inside the call
        // itself.
        Assert.Null(ear.Heard.ElementAtOrDefault(1));
        app.Step(3);
    }

    /// <summary>
    /// Makes an app and connects a phone to it. Without an assets folder the shared folders are
    /// used as they are; with one, the user data stays the same and the assets differ.
    /// Phone.Connect is given no app, so it has to come after the app is made. Callers dispose the
    /// previous app first.
    /// </summary>
    private (HeadlessApp App, Phone Phone) Start(string? assets = null)
    {
        var fresh = new HeadlessApp(
            platform: new HostPlatform { Folders = assets == null ? folders : new Folders(folders.UserData, assets) }
        );
        return (fresh, Phone.Connect());
    }
}
