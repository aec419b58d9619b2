/*
 * Holds consent answers in memory and runs the flow that obtains them. Initialize loads the
 * configuration, builds the view list and starts the automatic request, which goes through
 * AskForConsentAsync like any caller's request. Answers from views reach ApplyConsentChange, the
 * one place that stores them and raises the change events. The query methods read the stored
 * answers, except that the advertising identifier status comes from the configuration or its own
 * service.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.AdvertisingId;
using Norvella.Utility;

namespace Norvella.Privacy;

/// <summary>
/// Keeps the player's consents of this run, and asks for them through the views that the configuration names. The start
/// doesn't wait for the answers; they arrive as events.
/// </summary>
[RequiredServices]
public sealed class ConsentService : CoreService, IConsentService
{
    /// <summary>
    /// The order decides which view is shown first. DidAskForConsent also checks just the types
    /// listed here, so a new consent type needs an entry.
    /// </summary>
    private static readonly ConsentType[] ConsentPriority = [ConsentType.Legal, ConsentType.AdvertisingIdentifier];

    /// <summary>
    /// Keyed by service identifier, case-sensitive. Consents with an empty identifier are not
    /// stored here.
    /// </summary>
    private readonly Dictionary<string, Consent> consents = new(StringComparer.Ordinal);
    private readonly Dictionary<ConsentType, bool> didAskForConsent = [];
    private ConsentConfigNode configNode = new();
    private List<ConsentViewInfo> consentViewInfos = [];
    private ConsentType supportedConsentTypes;

    public event Action<ConsentType>? ConsentChanged;

    public event Action<ConsentType, string, ConsentStatus>? ConsentStatusChanged;

    public event Action<string>? AskForConsentFailed;

    /// <summary>
    /// An absent list reads as empty, so the code that loops over it needs no null check.
    /// </summary>
    private List<ConsentTypeViewConfiguration> Configurations => configNode.consentTypeViewConfigurations ?? [];

    public IReadOnlyCollection<Consent> GetConsents(ConsentType consentType)
    {
        switch (consentType)
        {
            case ConsentType.Legal:
                // Copied to a new list, so later answers don't change what the caller holds.
                return consents.Values.Where(c => c.Type == ConsentType.Legal).ToList();
            case ConsentType.AdvertisingIdentifier:
                // Built on each call from the current status, because this consent belongs to no
                // service and isn't in the dictionary.
                return [new Consent(consentType, GetAdvertisingIdentifierStatus())];
            // Combined flags such as Legal with AdvertisingIdentifier also end up here and give an
            // empty list.
            default:
                Log.WarningFormat(
                    "{0} {1} invalid '{2}'. {1} method does not support '{2}' parameter in form of bitmask.",
                    nameof(ConsentService),
                    nameof(GetConsents),
                    nameof(consentType)
                );
                return [];
        }
    }

    /// <summary>
    /// A service without a stored answer gives Unknown, not an error.
    /// </summary>
    public ConsentStatus GetConsentStatus(string serviceIdentifier) =>
        consents.GetValueOrDefault(serviceIdentifier)?.Status ?? ConsentStatus.Unknown;

    /// <summary>
    /// True when all the priority types in the mask were asked. If only Legal was, the result is
    /// true for Legal but false for Legal with AdvertisingIdentifier. None is excluded first,
    /// because All returns true for an empty sequence.
    /// </summary>
    public bool DidAskForConsent(ConsentType consentType) =>
        consentType != ConsentType.None
        && ConsentPriority.Where(type => consentType.HasFlag(type)).All(type => didAskForConsent.GetValueOrDefault(type));

    public async Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType)
    {
        // The whole request is refused if even one type has no view, so no view opens for a
        // request that can't be completed.
        if ((consentType & ~supportedConsentTypes) is var missing and not ConsentType.None)
        {
            Log.ErrorFormat(
                "{0} {1} unable to ask for consent of type '{2}'. Supported consent types are '{3}'. "
                    + "Configure consent views for missing types in '{4}'.",
                nameof(ConsentService),
                nameof(AskForConsentAsync),
                missing,
                supportedConsentTypes,
                nameof(ConsentConfigNode)
            );
            return Fail("Unable to ask for consent. Unsupported consent type.");
        }

        var answers = new List<Consent>();
        var errors = new Dictionary<ConsentType, string>();
        foreach (var info in consentViewInfos.Where(i => (i.ConsentTypes & consentType) != ConsentType.None).ToList())
        {
            if (CreateSupportedView(info, consentType) is not { } view)
                return Fail("Configuration error. Invalid consent type for view.");
            var result = await view.Show();
            Log.Info(() => Describe(info, result));
            // An empty error text marks success. On an error the loop still goes on to the
            // remaining views.
            if (result.Error.Length == 0)
            {
                answers.AddRange(result.Consents);
                continue;
            }

            didAskForConsent[info.ConsentTypes] = true;
            Guard.Raise(AskForConsentFailed, result.Error);
            errors[info.ConsentTypes] = result.Error;
        }

        // Runs once after the last view, so no change event is raised while this request is still
        // showing views.
        ApplyConsentChange(answers);
        return errors.Count == 0
            ? new ConsentViewResult(answers)
            : new ConsentViewResult(answers, "Error while showing consents in at least one consent view.", errors);
    }

    public async Task<ConsentViewResult> OpenConsentManagementAsync()
    {
        if (consentViewInfos.Find(i => i.ConsentTypes == ConsentType.Legal) is not { } info)
        {
            // Returned directly rather than through Fail, so AskForConsentFailed is not raised.
            return new ConsentViewResult("Unable to open consent management: legal consent view is not configured.");
        }

        var result = await CreateView(info).ShowLegalConsentManagement();
        if (result.Error.Length == 0)
            ApplyConsentChange(result.Consents);
        return result;
    }

    protected override void Initialize()
    {
        // Leaving here keeps the empty configuration and no views, so a later request for a
        // consent type fails with an error result.
        if (Core.Config.GetPropertyTree(ConsentConfigNode.ConfigKey) == null)
        {
            Log.ErrorFormat("'{0}' is not set up. This is required for {1} to work.", nameof(ConsentConfigNode), nameof(ConsentService));
            return;
        }

        configNode = Core.Config.GetConfigNode<ConsentConfigNode>(ConsentConfigNode.ConfigKey);
        // Must come before the automatic request, which needs the view list and the mask. That
        // request runs inside this call until its first incomplete await.
        CreateViewsInfos();
        // The task is discarded so that the start doesn't wait for the player; its exceptions are
        // caught inside the method.
        _ = AskForConsentAutomatically();
    }

    protected override void Deinitialize()
    {
        // CreateViewsInfos adds flags to the mask without clearing it, so types from the previous
        // configuration would stay supported if it weren't reset here.
        consentViewInfos = [];
        supportedConsentTypes = ConsentType.None;
        didAskForConsent.Clear();
    }

    private ConsentStatus GetAdvertisingIdentifierStatus()
    {
        // An AdvertisingIdentifier entry without a view name means Unavailable, and the service
        // isn't consulted. In other cases the service's cached status counts, or Unknown when the
        // service is missing.
        var hasNoView = Configurations.Exists(c =>
            c.consentType == ConsentType.AdvertisingIdentifier && string.IsNullOrEmpty(c.consentViewTypeName)
        );
        return hasNoView
            ? ConsentStatus.Unavailable
            : Core.GetService<IAdvertisingIdService>()?.GetCachedConsentStatus() ?? ConsentStatus.Unknown;
    }

    /// <summary>Creates the view for a request. Returns null when it does not support all the consent types configured for it.</summary>
    private static IConsentView? CreateSupportedView(ConsentViewInfo info, ConsentType requested)
    {
        Log.InfoFormat(
            "{0} {1} for type {2} using view {3}.",
            nameof(ConsentService),
            nameof(AskForConsentAsync),
            info.ConsentTypes,
            info.ViewType.Name
        );
        var view = CreateView(info);
        // Compares all the types configured for the view, not just the requested ones, since the
        // view is shown for all of them.
        if ((info.ConsentTypes & ~view.SupportedConsentTypes) == ConsentType.None)
            return view;
        Log.ErrorFormat(
            "{0} {1} '{2}' does not support consent types '{3}'. Asking for consent type '{4}' failed. Fix configuration in '{5}'.",
            nameof(ConsentService),
            nameof(AskForConsentAsync),
            info.ViewType.Name,
            requested & ~view.SupportedConsentTypes,
            requested,
            nameof(ConsentConfigNode)
        );
        return null;
    }

    private static IConsentView CreateView(ConsentViewInfo info) => (IConsentView)ReflectionUtility.CreateInstance(info.ViewType)!;

    private static string Describe(ConsentViewInfo info, ConsentViewResult result)
    {
        var outcome =
            result.Error.Length > 0
                ? $"an error: '{result.Error}'."
                : string.Concat(result.Consents.Select(c => $"\n{c.Type} : {c.ServiceIdentifier} : {c.Status}"));
        return $"{nameof(ConsentService)} {nameof(AskForConsentAsync)} for type {info.ConsentTypes} "
            + $"using view {info.ViewType.Name}. Result is {outcome}";
    }

    /// <summary>
    /// Raises the event and returns the same text, so listeners and the caller learn of the failure
    /// alike.
    /// </summary>
    private ConsentViewResult Fail(string error)
    {
        Guard.Raise(AskForConsentFailed, error);
        return new ConsentViewResult(error);
    }

    /// <summary>
    /// Two Legal answers for different services raise ConsentStatusChanged twice but ConsentChanged
    /// once. ConsentChanged waits for the second loop, so its handlers can read the complete set.
    /// An empty list raises nothing.
    /// </summary>
    private void ApplyConsentChange(IReadOnlyList<Consent> answers)
    {
        foreach (var consent in answers)
        {
            didAskForConsent[consent.Type] = true;
            // A later answer for the same service replaces the earlier one. An empty identifier
            // would be no usable key, so such an answer is passed on through the events alone.
            if (consent.ServiceIdentifier.Length > 0)
                consents[consent.ServiceIdentifier] = consent;
            Guard.Raise(ConsentStatusChanged, consent.Type, consent.ServiceIdentifier, consent.Status);
        }

        foreach (var type in answers.Select(c => c.Type).Distinct().ToList())
            Guard.Raise(ConsentChanged, type);
    }

    private void CreateViewsInfos()
    {
        var infos = new List<ConsentViewInfo>();
        foreach (var configuration in Configurations)
        {
            // Without a view name there is nothing to show, so the type isn't added to the
            // supported ones.
            if (string.IsNullOrEmpty(configuration.consentViewTypeName))
                continue;
            if (GetOrAddViewInfo(infos, configuration.consentViewTypeName) is not { } info)
                continue;
            info.ConsentTypes |= configuration.consentType;
            supportedConsentTypes |= configuration.consentType;
        }

        consentViewInfos = infos.OrderBy(PriorityOf).ToList();
    }

    private static ConsentViewInfo? GetOrAddViewInfo(List<ConsentViewInfo> infos, string typeName)
    {
        // Returning the existing entry lets the caller add its flags to it, which is how several
        // types come to share a view.
        if (infos.Find(i => i.TypeName == typeName) is { } existing)
            return existing;
        var type = ReflectionUtility.GetTypeIncludingFormerNames(typeName);
        if (!ReflectionUtility.InheritsOrImplements(type, typeof(IConsentView)))
        {
            Log.ErrorFormat(
                "{0} consent view type '{1}' not found. Check '{2}'.",
                nameof(ConsentService),
                typeName,
                nameof(ConsentConfigNode)
            );
            return null;
        }

        var created = new ConsentViewInfo(typeName, type!);
        infos.Add(created);
        return created;
    }

    private static int PriorityOf(ConsentViewInfo info)
    {
        // FindIndex gives -1 when no priority type matches. Mapping it to the maximum puts such a
        // view last; -1 itself would sort it first.
        var index = Array.FindIndex(ConsentPriority, type => (info.ConsentTypes & type) != ConsentType.None);
        return index < 0 ? int.MaxValue : index;
    }

    private async Task AskForConsentAutomatically()
    {
        Log.InfoFormat("{0} {1}", nameof(ConsentService), nameof(AskForConsentAutomatically));
        // Joins the types into one request, so a view shared by several is shown once. Entries
        // without a view name are left out because one unsupported type would make the whole
        // request fail.
        var wanted = Configurations
            .Where(c => c.askForConsentAutomatically && !string.IsNullOrEmpty(c.consentViewTypeName))
            .Aggregate(ConsentType.None, (types, c) => types | c.consentType);
        if (wanted == ConsentType.None)
            return;
        // Nobody awaits this task, so an exception that left it would go unnoticed; it is logged
        // here instead.
        try
        {
            await AskForConsentAsync(wanted);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("{0} {1} failed:\n{2}", nameof(ConsentService), nameof(AskForConsentAutomatically), error);
        }
    }
}
