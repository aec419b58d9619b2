using System.Threading.Tasks;

namespace Norvella.Privacy;

/// <summary>Asks the player for consents of certain types. A new instance is created for every request.</summary>
public interface IConsentView
{
    ConsentType SupportedConsentTypes { get; }

    Task<ConsentViewResult> Show();

    Task<ConsentViewResult> ShowLegalConsentManagement();
}
