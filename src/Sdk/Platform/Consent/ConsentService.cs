using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.AdvertisingId;

namespace Norvella.Privacy;

/// <summary>
/// Keeps the player's consents of this run, and asks for them through the views that the configuration names. The start
/// doesn't wait for the answers; they arrive as events.
/// </summary>
[RequiredServices]
public sealed partial class ConsentService : CoreService, IConsentService
{
    private static readonly ConsentType[] ConsentPriority = [ConsentType.Legal, ConsentType.AdvertisingIdentifier];

    private readonly Dictionary<string, Consent> consents = new(StringComparer.Ordinal);
    private readonly Dictionary<ConsentType, bool> didAskForConsent = [];
    private ConsentConfigNode configNode = new();

    public event Action<ConsentType>? ConsentChanged;

    public event Action<ConsentType, string, ConsentStatus>? ConsentStatusChanged;

    public event Action<string>? AskForConsentFailed;

    private List<ConsentTypeViewConfiguration> Configurations => configNode.consentTypeViewConfigurations ?? [];

    public IReadOnlyCollection<Consent> GetConsents(ConsentType consentType)
    {
        switch (consentType)
        {
            case ConsentType.Legal:
                return consents.Values.Where(c => c.Type == ConsentType.Legal).ToList();
            case ConsentType.AdvertisingIdentifier:
                return [new Consent(consentType, GetAdvertisingIdentifierStatus())];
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

    public ConsentStatus GetConsentStatus(string serviceIdentifier) =>
        consents.GetValueOrDefault(serviceIdentifier)?.Status ?? ConsentStatus.Unknown;

    public bool DidAskForConsent(ConsentType consentType) =>
        consentType != ConsentType.None
        && ConsentPriority.Where(type => consentType.HasFlag(type)).All(type => didAskForConsent.GetValueOrDefault(type));

    protected override void Initialize()
    {
        if (Core.Config.GetPropertyTree(ConsentConfigNode.ConfigKey) == null)
        {
            Log.ErrorFormat("'{0}' is not set up. This is required for {1} to work.", nameof(ConsentConfigNode), nameof(ConsentService));
            return;
        }

        configNode = Core.Config.GetConfigNode<ConsentConfigNode>(ConsentConfigNode.ConfigKey);
        CreateViewsInfos();
        _ = AskForConsentAutomatically();
    }

    protected override void Deinitialize()
    {
        consentViewInfos = [];
        supportedConsentTypes = ConsentType.None;
        didAskForConsent.Clear();
    }

    private ConsentStatus GetAdvertisingIdentifierStatus()
    {
        var hasNoView = Configurations.Exists(c =>
            c.consentType == ConsentType.AdvertisingIdentifier && string.IsNullOrEmpty(c.consentViewTypeName)
        );
        return hasNoView
            ? ConsentStatus.Unavailable
            : Core.GetService<IAdvertisingIdService>()?.GetCachedConsentStatus() ?? ConsentStatus.Unknown;
    }

    private async Task AskForConsentAutomatically()
    {
        Log.InfoFormat("{0} {1}", nameof(ConsentService), nameof(AskForConsentAutomatically));
        var wanted = Configurations
            .Where(c => c.askForConsentAutomatically && !string.IsNullOrEmpty(c.consentViewTypeName))
            .Aggregate(ConsentType.None, (types, c) => types | c.consentType);
        if (wanted == ConsentType.None)
            return;
        try
        {
            await AskForConsentAsync(wanted);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("{0} {1} failed:\n{2}", nameof(ConsentService), nameof(AskForConsentAutomatically), error);
        }
    }

    private void ApplyConsentChange(IReadOnlyList<Consent> answers)
    {
        foreach (var consent in answers)
        {
            didAskForConsent[consent.Type] = true;
            if (consent.ServiceIdentifier.Length > 0)
                consents[consent.ServiceIdentifier] = consent;
            Guard.Raise(ConsentStatusChanged, consent.Type, consent.ServiceIdentifier, consent.Status);
        }

        foreach (var type in answers.Select(c => c.Type).Distinct().ToList())
            Guard.Raise(ConsentChanged, type);
    }
}
