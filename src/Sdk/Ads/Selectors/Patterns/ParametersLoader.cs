/*
 * Supplies selector parameters that are readable at any time, first from defaults and then from
 * loaded data. EnsureConfigLoaded must run before the pattern players exist; it takes the manual
 * settings or asks the cross-promotion service, and each route ends in ImportSelectorData, which
 * stores the data and builds both players. Purchases reset the payer pattern, and listeners learn
 * of changes through ParametersChanged. ReportSelectedProvider is separate from this and only
 * sends analytics events.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Norvella.BusinessLogic;
using Norvella.CrossPromo;
using Norvella.Firebase;

namespace Norvella.Advertisements.Selectors;

/// <summary>
/// Loads one ad unit's selector parameters from the cross-promotion service or the settings, and keeps its two pattern players.
/// Until they are loaded, the built-in defaults apply.
/// </summary>
public sealed class ParametersLoader(AdUnit adUnit) : IPatternParameterProvider
{
    public const string TimeoutFirebaseKey = "mediation_timeout";

    private IFirebaseService? firebaseService;
    private IPatternPlayer<PatternEntry>? currentPlayer;
    /// <summary>
    /// Null also means that the purchase event has not been subscribed to yet.
    /// </summary>
    private BusinessLogicService? businessLogic;
    /// <summary>
    /// Covers this run only; it answers DidUserBuySomething when PersistData is off.
    /// </summary>
    private bool purchaseEventReceived;

    public Action? ParametersChanged { get; set; }

    /// <summary>Null until the parameters are loaded.</summary>
    public SelectorData? SelectorData { get; private set; }

    public bool EcpmOn => Effective.ecpmOn;

    public bool PayerPatternOn => Effective.payerPatternOn;

    public string PayerPatternString => Effective.payerPattern;

    public string DefaultPatternString => Effective.defaultPattern;

    public double EcpmThreshold => Effective.ecpmThreshold;

    public string AdUnit => adUnit.ToString();

    /// <summary>
    /// With persistence the stored purchase status decides, without it only a purchase seen during
    /// this run. The comparison with true makes a missing service count as no purchase.
    /// </summary>
    public bool DidUserBuySomething => PersistData ? businessLogic?.PurchaseStatus.WasPurchaseMade == true : purchaseEventReceived;

    public bool PersistData => Effective.persistData;

    public bool UseOpenRtbInNoFill => Effective.useOpenRtbInNoFill;

    public float OpenRtbBidFloor => Effective.openRtbBidFloor;

    public IPatternPlayer<PatternEntry>? PayerPatternPlayer { get; private set; }

    public IPatternPlayer<PatternEntry>? DefaultPatternPlayer { get; private set; }

    public IPatternPlayer<PatternEntry>? CurrentPlayer
    {
        get => currentPlayer;
        set
        {
            // Listeners are notified even if the same player is set again.
            currentPlayer = value;
            Guard.Raise(ParametersChanged);
        }
    }

    public int TimeoutMs => Effective.timeoutMs;

    /// <summary>
    /// Until data is loaded, each read asks for a default again, so nothing should be stored on the
    /// returned object.
    /// </summary>
    private SelectorData Effective => SelectorData ?? SelectorDataCreator.CreateDefaultSelector();

    /// <summary>
    /// The unit is part of the key, so that each ad unit keeps its own position.
    /// </summary>
    private string PayerIndexKey => $"PatternSelector_PayerPatternIndex_{adUnit}";

    public void OnSuccessfulImpression() => Guard.Raise(ParametersChanged);

    public async Task EnsureConfigLoaded(CancellationToken cancellationToken)
    {
        // Makes repeated calls cheap: once any data has been imported, defaults included, this
        // loader does not load again.
        if (SelectorData != null)
            return;
        // Guards against subscribing twice when an earlier call found the service but has not
        // finished loading.
        if (businessLogic == null)
            ListenForPurchases();
        var configNode = Core.Config.GetConfigNode<PatternSelectorConfigNode>(PatternSelectorConfigNode.ConfigKey);
        // Requested before the selector data, because ImportSelectorData needs the timeout
        // override and both routes wait for it first.
        if (configNode.loadTimeoutFromFirebase)
            TimeoutOverride.Current.GetFirebaseConfig();
        if (!configNode.loadRemoteSelectorConfiguration)
        {
            await TimeoutOverride.Current.WaitForFirebaseConfig(cancellationToken);
            ImportSelectorData(configNode.selectorConfigManual);
            return;
        }

        if (CrossPromoService.Current is { } crossPromo)
            await LoadFrom(crossPromo, cancellationToken);
        // Still null if there was no service or if loading failed or was cancelled. The defaults
        // imported below then stay in place for later calls too.
        if (SelectorData != null)
            return;
        Log.Warning("No selector data returned, creating default (are you sure cross promo is using dev server?");
        ImportSelectorData(SelectorDataCreator.CreateDefaultSelector());
    }

    public void ReportSelectedProvider(MissedImpressionReport report)
    {
        try
        {
            firebaseService ??= Core.GetService<IFirebaseService>();
            var reason = report.CrossPromoSelectionReason;
            // Only replacements are logged: NoFill sends "cp_no_fill", while EcpmFill sends
            // nothing. An exception ends as a warning, so that analytics cannot break the caller.
            if (reason.IsFallbackFill())
                firebaseService?.LogEvent(reason.GetFirebaseEventName(), report.ToDictionary());
        }
        catch (Exception error)
        {
            Log.Warning($"[PatternSelector:{nameof(ReportSelectedProvider)}] Exception while sending event to firebase: {error}");
        }
    }

    private void ListenForPurchases()
    {
        businessLogic = Core.GetService<BusinessLogicService>();
        if (businessLogic != null)
            businessLogic.PurchaseStatus.PurchaseMade += OnPurchaseMade;
        else
            Log.Warning("[PatternSelector] No business logic found!");
    }

    private async Task LoadFrom(CrossPromoService crossPromo, CancellationToken cancellationToken)
    {
        try
        {
            var data = await crossPromo.GetPatternSelectorDataAsync(adUnit, cancellationToken);
            await TimeoutOverride.Current.WaitForFirebaseConfig(cancellationToken);
            if (data == null)
                Log.Info($"[PatternSelector] received null selector data for {adUnit}, using defaults.");
            // A null answer is replaced here, so the caller finds data and skips its own warning.
            ImportSelectorData(data ?? SelectorDataCreator.CreateDefaultSelector());
        }
        catch (OperationCanceledException)
        {
            // The caller imports the defaults.
        }
        catch (Exception error)
        {
            Log.Info($"Exception while importing selector configuration from crosspromo {error}");
        }
    }

    private void ImportSelectorData(SelectorData? data)
    {
        if (data == null)
            Log.Warning("[PatternSelector] requested import of null selector data, ");
        SelectorData = data ??= SelectorDataCreator.CreateDefaultSelector();
        // A remote timeout wins over the one in the data. It is written into the object passed in,
        // which for manual settings is the config node's own.
        data.timeoutMs = TimeoutOverride.Current.TimeoutMs ?? data.timeoutMs;
        Log.Info($"[PatternSelector] Imported selector data {data}");
        var payer = PayerPatternPlayer = new PatternEntryPlayer(PatternEntryPlayer.PayerName, data.payerPattern, data.loopPayerPattern);
        DefaultPatternPlayer = new PatternEntryPlayer(PatternEntryPlayer.DefaultName, data.defaultPattern, loop: true);
        // Attached before the saved position is restored, so a position that Index corrects is
        // saved again at once. The position is saved even when persistData is off, but then it is
        // not restored.
        payer.OnStepChanged += () => Preferences.SetInt(PayerIndexKey, payer.Index);
        // Restoring goes through the Index setter, because the pattern may be shorter now: a saved
        // 7 in a pattern of three entries becomes 0 when looping and 2 otherwise.
        if (data.persistData && Preferences.Has(PayerIndexKey))
            payer.Index = Preferences.GetInt(PayerIndexKey);
        // Raised last, so that listeners find the data and both players in place.
        Guard.Raise(ParametersChanged);
    }

    private void OnPurchaseMade()
    {
        // Set before the event is raised, so that listeners already see the purchase. The reset
        // also saves position 0 through the handler attached at import; before the import there is
        // no player to reset.
        purchaseEventReceived = true;
        PayerPatternPlayer?.Reset();
        Guard.Raise(ParametersChanged);
    }
}
