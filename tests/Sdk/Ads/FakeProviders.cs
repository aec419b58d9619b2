using System.Threading;
using Driftrow.Engine;
using Norvella.Advertisements;

namespace Driftrow.Tests.Sdk;

/// <summary>
/// A provider of each kind for a selector to choose from. Each gets ready so many seconds after it is first prepared: 0 for ready
/// from the start, null for never.
/// </summary>
internal sealed class FakeProviders(SdkApp app, ISelector<IRewardedAdResult> selector, double? mediation = 0, double? crossPromo = 0)
{
    public Provider Mediation { get; } = new() { ReadyAfter = mediation };

    public CrossPromoProvider CrossPromo { get; } = new() { ReadyAfter = crossPromo };

    public BiddingProvider? Bidding { get; set; }

    /// <summary>How long the last selection took, in whole seconds.</summary>
    public int Seconds { get; private set; }

    /// <returns>"m", "b", or "c:" with its tracking tag; "none" for no provider.</returns>
    public string Select(bool immediate = false) => Describe(Choose(immediate));

    /// <summary>Selects and reports the end of a show.</summary>
    public string Show(bool succeeds = true)
    {
        var provider = Choose(immediate: false);
        selector.OnFinished(new RewardedAdResult("test") { WasSuccess = succeeds, ProviderType = provider?.GetType() });
        return Describe(provider);
    }

    public string ShowMany(int count) => string.Join(' ', Enumerable.Range(0, count).Select(_ => Show()));

    private IAdUnitProvider<IRewardedAdResult>? Choose(bool immediate)
    {
        app.Step();
        var start = Clock.Realtime;
        CrossPromo.Tag = null;
        List<IAdUnitProvider<IRewardedAdResult>> providers = Bidding == null ? [CrossPromo, Mediation] : [CrossPromo, Bidding, Mediation];
        var chosen = app.Outcome(selector.SelectProvider(providers, "test", immediate, CancellationToken.None));
        Seconds = (int)Math.Floor(Clock.Realtime - start + 0.05);
        return chosen;
    }

    private string Describe(IAdUnitProvider<IRewardedAdResult>? provider) =>
        provider switch
        {
            null => "none",
            ICrossPromoProvider => $"c:{CrossPromo.Tag}",
            IBiddingProvider => "b",
            _ => "m",
        };

    internal class Provider : StateEventBase, IAdUnitProvider<IRewardedAdResult>
    {
        private bool hasLoaded;

        public double? ReadyAfter { get; set; }

        public IRewardedAdResult? CurrentResult => null;

        public bool IsReady => ReadyAfter == 0 || hasLoaded;

        /// <summary>Known once the ad has loaded.</summary>
        public double ExpectedRevenue
        {
            get => IsReady ? field : 0;
            set;
        }

        public void Initialize() { }

        public void Deinitialize() { }

        public async void Prepare(string? placement)
        {
            if (ReadyAfter is not (> 0 and var seconds))
                return;
            await Clock.Delay(TimeSpan.FromSeconds(seconds));
            hasLoaded = true;
            SetState(AdState.Ready);
        }

        public void Show(string? placement) { }
    }

    internal sealed class CrossPromoProvider : Provider, ICrossPromoProvider
    {
        public bool IsOfflineFill { get; set; }

        public string? Tag { get; set; }

        public void AddTrackingParameter(string key, string value) => Tag = key == "af_sub3" ? value : Tag;
    }

    internal sealed class BiddingProvider : Provider, IBiddingProvider
    {
        public string? Floor { get; private set; }

        public void SetBidFloor(decimal bidFloor, string bidCurrency) => Floor = FormattableString.Invariant($"{bidFloor} {bidCurrency}");
    }
}
