/*
 * Shows consent views and collects the player's answers. CreateViewsInfos must run first: it turns
 * the configuration into a sorted list of views and a mask of the types they cover.
 * AskForConsentAsync checks a request against that mask, shows the matching views one after
 * another and hands the answers to ApplyConsentChange. OpenConsentManagementAsync uses the same
 * list to reopen the legal view.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Privacy;

// Creates and shows the consent views.
public sealed partial class ConsentService
{
    private List<ConsentViewInfo> consentViewInfos = [];
    private ConsentType supportedConsentTypes;

    public async Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType)
    {
        // Consent types are bit flags, and this keeps the requested ones that no view covers. If
        // only Legal is covered, a request for Legal and AdvertisingIdentifier leaves
        // AdvertisingIdentifier and fails before any view is shown.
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
        // One shared type is enough to select a view, and the view is shown as a whole, so the
        // answers may cover types that weren't requested.
        foreach (var info in consentViewInfos.Where(i => (i.ConsentTypes & consentType) != ConsentType.None).ToList())
        {
            // A view that doesn't cover its configured types ends the whole request, while one
            // that reports an error only adds to the errors.
            if (CreateSupportedView(info, consentType) is not { } view)
                return Fail("Configuration error. Invalid consent type for view.");
            // Awaiting inside the loop keeps a single view of this request open at a time, in
            // priority order.
            var result = await view.Show();
            Log.Info(() => Describe(info, result));
            if (result.Error.Length == 0)
            {
                answers.AddRange(result.Consents);
                continue;
            }

            didAskForConsent[info.ConsentTypes] = true;
            Guard.Raise(AskForConsentFailed, result.Error);
            errors[info.ConsentTypes] = result.Error;
        }

        // Answers from views that succeeded are applied even when another view failed.
        ApplyConsentChange(answers);
        return errors.Count == 0
            ? new ConsentViewResult(answers)
            : new ConsentViewResult(answers, "Error while showing consents in at least one consent view.", errors);
    }

    public async Task<ConsentViewResult> OpenConsentManagementAsync()
    {
        // Needs an exact match: a view configured for Legal together with another type is not used
        // here.
        if (consentViewInfos.Find(i => i.ConsentTypes == ConsentType.Legal) is not { } info)
        {
            return new ConsentViewResult("Unable to open consent management: legal consent view is not configured.");
        }

        var result = await CreateView(info).ShowLegalConsentManagement();
        // After an error the stored consents stay as they are.
        if (result.Error.Length == 0)
            ApplyConsentChange(result.Consents);
        return result;
    }

    /// <summary>
    /// The cast relies on GetOrAddViewInfo, which accepts only types that implement IConsentView.
    /// Each call makes a new view.
    /// </summary>
    private static IConsentView CreateView(ConsentViewInfo info) => (IConsentView)ReflectionUtility.CreateInstance(info.ViewType)!;

    /// <summary>
    /// Ranks a view by the first priority type it covers: 0 for Legal, even combined with others, 1
    /// for AdvertisingIdentifier alone, and last for the rest.
    /// </summary>
    private static int PriorityOf(ConsentViewInfo info)
    {
        var index = Array.FindIndex(ConsentPriority, type => (info.ConsentTypes & type) != ConsentType.None);
        return index < 0 ? int.MaxValue : index;
    }

    private static string Describe(ConsentViewInfo info, ConsentViewResult result)
    {
        var outcome =
            result.Error.Length > 0
                ? $"an error: '{result.Error}'."
                : string.Concat(result.Consents.Select(c => $"\n{c.Type} : {c.ServiceIdentifier} : {c.Status}"));
        return $"{nameof(ConsentService)} {nameof(AskForConsentAsync)} for type {info.ConsentTypes} "
            + $"using view {info.ViewType.Name}. Result is {outcome}";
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

    private ConsentViewResult Fail(string error)
    {
        Guard.Raise(AskForConsentFailed, error);
        return new ConsentViewResult(error);
    }

    /// <summary>
    /// Entries that name the same view are merged, so one view configured for both Legal and
    /// AdvertisingIdentifier is shown once for both.
    /// </summary>
    private void CreateViewsInfos()
    {
        var infos = new List<ConsentViewInfo>();
        foreach (var configuration in Configurations)
        {
            if (string.IsNullOrEmpty(configuration.consentViewTypeName))
                continue;
            // A type whose view is rejected stays out of the supported mask, so asking for it
            // reports an error instead of showing nothing.
            if (GetOrAddViewInfo(infos, configuration.consentViewTypeName) is not { } info)
                continue;
            info.ConsentTypes |= configuration.consentType;
            supportedConsentTypes |= configuration.consentType;
        }

        // OrderBy is stable, so views of equal rank keep their configured order.
        consentViewInfos = infos.OrderBy(PriorityOf).ToList();
    }

    private static ConsentViewInfo? GetOrAddViewInfo(List<ConsentViewInfo> infos, string typeName)
    {
        if (infos.Find(i => i.TypeName == typeName) is { } existing)
            return existing;
        var type = ReflectionUtility.GetTypeIncludingFormerNames(typeName);
        // Checked here so that a wrong name is reported when the views are set up, not when the
        // player is asked.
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
}
