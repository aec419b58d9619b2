/*
 * Checks which of two providers three selectors choose and how many seconds the choice takes.
 * Source gets ready a set time after its first Prepare, and Promotion is the same but marked as
 * cross promotion. The test starts one choice, lets the app run until it has an outcome, and
 * compares the kind of provider and the rounded time.
 */
using System.Threading;
using Driftrow.Engine;
using Norvella.Advertisements;
using Norvella.Advertisements.Selectors;

namespace Driftrow.Tests.Sdk;

public sealed class SelectorTests
{
    /// <summary>Each provider is told by the second in which it gets ready: 0 for now, none for never.</summary>
    [Theory]
    [InlineData("First", 2, 1, "mediation 1s")]
    [InlineData("First", 3, 0, "mediation 0s")]
    [InlineData("First", null, null, "none 10s")]
    [InlineData("CrossPromoFirst", 2, 0, "promotion 2s")]
    [InlineData("CrossPromoFirst", null, 4, "mediation 14s")]
    [InlineData("CrossPromoLast", 0, 3, "mediation 3s")]
    [InlineData("CrossPromoLast", 2, null, "promotion 12s")]
    public void Who_serves_a_show_and_when_it_is_known(string name, int? promotion, int? mediation, string expected)
    {
        using var app = new AdsApp();
        FirstReadySelector<IRewardedAdResult> selector = name switch
        {
            "CrossPromoFirst" => new CrossPromoFirstSelector<IRewardedAdResult>(),
            "CrossPromoLast" => new CrossPromoLastSelector<IRewardedAdResult>(),
            _ => new FirstReadySelector<IRewardedAdResult>(),
        };
        List<IAdUnitProvider<IRewardedAdResult>> providers =
        [
            new Promotion { ReadyAfter = promotion },
            new Source { ReadyAfter = mediation },
        ];
        app.Step();
        // The preferred provider gets 10 seconds before the other is asked. CrossPromoFirst
        // without a promotion and with mediation 4 therefore takes 10 + 4 = 14 seconds, while
        // First takes whichever is ready sooner.
        var choice = selector.SelectProvider(providers, "a", immediate: false, CancellationToken.None);
        var start = Clock.Realtime;
        // A Promotion is a Source too, so it is recognised by its interface before the general
        // case.
        var chosen = app.Outcome(choice) switch
        {
            null => "none",
            ICrossPromoProvider => "promotion",
            _ => "mediation",
        };
        Assert.Equal(expected, $"{chosen} {Math.Round(Clock.Realtime - start)}s");
    }

    private class Source : StateEventBase, IAdUnitProvider<IRewardedAdResult>
    {
        private double? readyAt;

        public int? ReadyAfter { get; init; }

        public IRewardedAdResult? CurrentResult => null;

        /// <summary>
        /// With 0 it is ready without any Prepare. Until Prepare has set readyAt the comparison
        /// with null is false.
        /// </summary>
        public bool IsReady => ReadyAfter == 0 || Clock.Realtime >= readyAt;

        public double ExpectedRevenue => 0;

        public void Initialize() { }

        public void Deinitialize() { }

        public async void Prepare(string? placement)
        {
            // Null never gets ready, and a repeated Prepare must not push the time back.
            if (ReadyAfter is not { } seconds || readyAt != null)
                return;
            readyAt = Clock.Realtime + seconds;
            await Clock.Delay(TimeSpan.FromSeconds(seconds));
            SetState(AdState.Ready);
        }

        public void Show(string? placement) { }
    }

    private sealed class Promotion : Source, ICrossPromoProvider
    {
        public bool IsOfflineFill => false;

        public void AddTrackingParameter(string key, string value) { }
    }
}
