/*
 * Answers the consent question in a headless app and checks which legal consents are then stored.
 * The constructor starts the app and runs it for half a second before each test. The tests click
 * by the text on the screen and read the result back through the consent service, which shares the
 * process with them.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.StandIns;
using Norvella;
using Norvella.Privacy;

namespace Driftrow.Tests;

public sealed class ConsentViewTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public ConsentViewTests()
    {
        AppStart.Run(new AppOptions { FirstScene = null });
        _ = Core.IsInitialized;
        app.Run(0.5);
    }

    private static IEnumerable<ConsentStatus> Answers =>
        Core.GetService<IConsentService>()!.GetConsents(ConsentType.Legal).Select(c => c.Status);

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Accept", ConsentStatus.Granted)]
    [InlineData("Decline", ConsentStatus.Denied)]
    public void A_newcomer_passes_with_one_click(string button, ConsentStatus status)
    {
        // Escape must not get round the question: time still stands at scale 0 afterwards, and
        // starts again once a button is clicked.
        app.PressKey(Key.Escape);
        Assert.Equal(0, Clock.Scale);

        app.ClickOn(button);
        app.Run(0.5);

        Assert.Equal(Enumerable.Repeat(status, 5), Answers);
        Assert.DoesNotContain(button, app.ScreenText, StringComparison.Ordinal);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void Whoever_wants_chooses_each_use()
    {
        app.ClickOn("Let me choose");
        app.Run(0.5);
        app.ClickOn("Friends");
        app.PressKey(Key.Escape);
        app.Run(0.5);
        app.ClickOn("Let me choose");
        app.Run(0.5);
        app.ClickOn("Play statistics");
        app.ClickOn("Save");
        app.Run(0.5);

        // The tick on Friends was dropped by Escape before Save, so only Play statistics counts:
        // the first of the five is granted, and four are denied.
        Assert.Equal([ConsentStatus.Granted, .. Enumerable.Repeat(ConsentStatus.Denied, 4)], Answers);
    }
}
