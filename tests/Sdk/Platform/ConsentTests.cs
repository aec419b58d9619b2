/*
 * Checks how the player's consent is asked for, stored and passed on to analytics, crash reports
 * and attribution. A PhoneApp shows a dialog whose DialogView a test can replace, and Answer fills
 * that dialog in as a player would. The question is put while the app runs, so DialogView and the
 * phone's settings have to be in place before Run. Manage reopens the choices later, to change an
 * earlier answer.
 */
using Driftrow.StandIns.Consent;
using Norvella;
using Norvella.Attribution;
using Norvella.Firebase;
using Norvella.Privacy;

namespace Driftrow.Tests.Sdk;

public sealed class ConsentTests
{
    /// <summary>
    /// These two are compared with the Template of a dialog's choices and also serve as keys for
    /// GetConsentStatus.
    /// </summary>
    private const string Analytics = "42vRvlulK96R-F";
    private const string Ads = "GqhZxB-iiydzEk";

    private readonly List<string> heard = [];

    [Fact]
    public void Services_do_what_the_player_allows_now_and_later()
    {
        using var app = new PhoneApp();
        app.Phone.Consent.DialogView = dialog => Answer(dialog, allowAnalytics: false);
        var consents = Core.GetService<IConsentService>()!;
        var analytics = Core.GetService<IFirebaseService>()!;
        Core.GetService<IAttributionService>()!.AttributionProviderStarted += () => heard.Add("attribution");
        ((IConsentConsumer)analytics).HasConsentChanged += allowed => heard.Add($"analytics {allowed}");
        Assert.False(consents.DidAskForConsent(ConsentType.All));
        Assert.Equal(ConsentStatus.Unknown, Assert.Single(consents.GetConsents(ConsentType.AdvertisingIdentifier)).Status);

        app.Run(3);
        // Logged while analytics is denied. The event is dropped and not kept for later, which is
        // why only "late" is found after the permission.
        analytics.LogEvent("early");
        Assert.Equal((ConsentStatus.Denied, ConsentStatus.Granted), (consents.GetConsentStatus(Analytics), consents.GetConsentStatus(Ads)));
        Assert.Equal(5, consents.GetConsents(ConsentType.Legal).Count);
        Assert.True(consents.DidAskForConsent(ConsentType.All));
        // The denial raises no HasConsentChanged, since analytics was not allowed before either.
        // Only the later permission adds "analytics True".
        Assert.Equal(["attribution"], heard);
        Assert.Single(app.Events("attribution"), e => e.StartsWith("start", StringComparison.Ordinal));
        Assert.Empty(app.Events("analytics"));
        Assert.False(app.Phone.Crashes.IsCollecting);
        Assert.Equal("true", app.Phone.Analytics.UserProperties["allow_personalized_ads"]);

        // A change of mind must take effect without a restart: the next event goes through, and
        // crash collection switches on and then off again.
        Manage(app, allowAnalytics: true);
        analytics.LogEvent("late");
        Assert.Equal(["attribution", "analytics True"], heard);
        Assert.Equal(["late {}"], app.Events("analytics"));
        Assert.True(app.Phone.Crashes.IsCollecting);

        Manage(app, allowAnalytics: false);
        Assert.False(app.Phone.Crashes.IsCollecting);
        Assert.False(app.Phone.Analytics.HasConsent);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_player_is_asked_once()
    {
        var app = new PhoneApp();
        _ = Core.IsInitialized;
        app.Run(3);
        using var again = app.Restarted();
        // Would add "asked again" if the dialog were shown. The expected list lacks it but has
        // both consent types, so ConsentChanged is raised for stored answers as well.
        again.Phone.Consent.DialogView = _ => heard.Add("asked again");
        Core.GetService<IConsentService>()!.ConsentChanged += type => heard.Add($"{type}");

        again.Run(3);

        Assert.Equal(["Legal", "AdvertisingIdentifier"], heard);
        Assert.Equal(ConsentStatus.Granted, Core.GetService<IConsentService>()!.GetConsentStatus(Analytics));
    }

    [Fact]
    [ExpectsError("no network")]
    public void A_failed_question_holds_nothing_up()
    {
        using var app = new PhoneApp();
        app.Phone.Settings.consent.error = "no network";
        // Gives the advertising identifier a Denied of its own, so the failed legal question,
        // which stays Unknown, can be told apart from it.
        app.Phone.Settings.advertisingId.limitsTracking = true;
        var consents = Core.GetService<IConsentService>()!;
        consents.AskForConsentFailed += heard.Add;

        app.Run(3);

        Assert.Equal(["no network"], heard);
        // A failed question counts as asked, although its status is Unknown; this lets the
        // services that wait for it go on.
        Assert.True(consents.DidAskForConsent(ConsentType.All));
        Assert.Equal(ConsentStatus.Unknown, consents.GetConsentStatus(Analytics));
        Assert.Equal(ConsentStatus.Denied, Assert.Single(consents.GetConsents(ConsentType.AdvertisingIdentifier)).Status);
        Assert.True(Core.GetService<IAttributionService>()!.IsAttributionProviderStarted);
        // Asking again reports the same failure in the result, under a single entry of
        // ConsentErrors.
        var result = app.Outcome(consents.AskForConsentAsync(ConsentType.All));
        Assert.Equal("no network", Assert.Single(result.ConsentErrors).Value);
    }

    /// <summary>
    /// The first number is the type for which the view is configured, and the third column is what
    /// is asked. The advertising view is refused for type 1, a name that gives no usable view is
    /// unsupported, and one view for type 2 does not cover All. Asking for None gives no error.
    /// </summary>
    [Theory]
    [InlineData(
        1,
        "Norvella.Privacy.AdvertisingIdentifierConsentView",
        ConsentType.Legal,
        "Configuration error. Invalid consent type for view."
    )]
    [InlineData(1, "Norvella.NoSuchView", ConsentType.Legal, "Unable to ask for consent. Unsupported consent type.")]
    [InlineData(1, "Norvella.FrameHostService", ConsentType.Legal, "Unable to ask for consent. Unsupported consent type.")]
    [InlineData(
        2,
        "Norvella.Privacy.AdvertisingIdentifierConsentView",
        ConsentType.All,
        "Unable to ask for consent. Unsupported consent type."
    )]
    [InlineData(2, "", ConsentType.AdvertisingIdentifier, "Unable to ask for consent. Unsupported consent type.")]
    [InlineData(2, "Norvella.Privacy.AdvertisingIdentifierConsentView", ConsentType.None, "")]
    [ExpectsError("ConsentService")]
    public void A_view_is_asked_only_for_what_it_can_ask(int type, string view, ConsentType asked, string error)
    {
        // With three dollar signs only triple braces are filled in, so the single and double
        // braces of the JSON stay as they are.
        using var app = new PhoneApp(
            $$$"""{"consent":{"consentTypeViewConfigurations":[{"consentType":{{{type}}},"consentViewTypeName":"{{{view}}}"}]}}"""
        );
        var consents = Core.GetService<IConsentService>()!;

        Assert.Equal(error, app.Outcome(consents.AskForConsentAsync(asked)).Error);

        // A refused question does not count as asked, unlike one that was put and failed.
        Assert.False(consents.DidAskForConsent(asked));
        // A type whose view has no name is Unavailable from the start, while a named view leaves
        // it Unknown until it is asked.
        Assert.Equal(
            view.Length == 0 ? ConsentStatus.Unavailable : ConsentStatus.Unknown,
            Assert.Single(consents.GetConsents(ConsentType.AdvertisingIdentifier)).Status
        );
        Assert.Empty(consents.GetConsents(ConsentType.All));
    }

    /// <summary>
    /// Grants each choice except analytics, which follows the argument. Save comes last, since it
    /// hands in the choices as they are then.
    /// </summary>
    private static void Answer(ConsentDialog dialog, bool allowAnalytics)
    {
        foreach (var choice in dialog.Choices)
            choice.IsGranted = choice.Template != Analytics || allowAnalytics;
        dialog.Save();
    }

    private static void Manage(PhoneApp app, bool allowAnalytics)
    {
        app.Phone.Consent.DialogView = dialog => Answer(dialog, allowAnalytics);
        // The returned task is not awaited; the three steps below give it the time to finish
        // before the caller checks the result.
        Core.GetService<IConsentService>()!.OpenConsentManagementAsync();
        app.Step(3);
    }
}
