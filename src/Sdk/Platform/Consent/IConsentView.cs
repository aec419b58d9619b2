using System.Threading.Tasks;

namespace Norvella.Privacy;

/// <summary>Asks the player for consents of some types. A new one is made for every request.</summary>
public interface IConsentView
{
    ConsentType SupportedConsentTypes { get; }

    Task<ConsentViewResult> Show();

    Task<ConsentViewResult> ShowLegalConsentManagement();
}
