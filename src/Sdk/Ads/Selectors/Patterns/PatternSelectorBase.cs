using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.CrossPromo;

namespace Norvella.Advertisements.Selectors;

/// <summary>Loads a pattern selector's parameters at its first selection, and lists those of all units for the tester page.</summary>
public abstract class PatternSelectorBase
{
    /// <summary>The placeholder value for "no ad unit".</summary>
    protected const AdUnit NonLoadedAdUnit = AdUnit.InteractiveIcon;

    private static readonly PerHost<Dictionary<AdUnit, IPatternParameterProvider?>> registry = new(() => []);
    private static readonly PerHost<Action?> registryListeners = new();

    protected IPatternParameterProvider? parameters;
    protected string logPrefix = "";
    protected AdUnit crossPromoAdUnit = NonLoadedAdUnit;

    /// <summary>Raised when <see cref="ParameterDict"/> or any of its providers changes.</summary>
    public static event Action? parameterDictUpdated
    {
        add => registryListeners.Value += value;
        remove => registryListeners.Value -= value;
    }

    public static Dictionary<AdUnit, IPatternParameterProvider?> ParameterDict => registry.Value;

    protected static AdUnit GetAdUnitFromType<T>() =>
        typeof(T) == typeof(IInterstitialAdResult) ? AdUnit.Interstitial
        : typeof(T) == typeof(IRewardedAdResult) ? AdUnit.Rewarded
        : typeof(T) == typeof(IBannerAdResult) ? AdUnit.Banner
        : NonLoadedAdUnit;

    protected static Task WaitForAllProvidersReady<T>(
        IReadOnlyList<IAdUnitProvider<T>?> providers,
        string? placement,
        int timeoutMs,
        CancellationToken cancellationToken
    )
        where T : class, IAdResult =>
        Task.WhenAll(providers.Select(provider => provider.PrepareOrTimeout(placement, timeoutMs, cancellationToken)));

    protected void PrepareAdUnit<T>()
    {
        crossPromoAdUnit = GetAdUnitFromType<T>();
        logPrefix = $"[PatternSelector : {crossPromoAdUnit}]";
    }

    /// <summary>Loads the parameters. Only the first call waits; a selection that begins during the load uses the defaults.</summary>
    protected async Task EnsureConfigLoaded(CancellationToken cancellationToken)
    {
        if (parameters != null)
            return;
        parameters = new ParametersLoader(crossPromoAdUnit);
        await parameters.EnsureConfigLoaded(cancellationToken);
        ParameterDict[crossPromoAdUnit] = parameters;
        parameters.CurrentPlayer = parameters.DefaultPatternPlayer;
        parameters.ParametersChanged += RaiseRegistryUpdated;
        RaiseRegistryUpdated();
    }

    private static void RaiseRegistryUpdated() => Guard.Raise(registryListeners.Value);
}
