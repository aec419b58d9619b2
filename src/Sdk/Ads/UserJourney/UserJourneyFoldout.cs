/*
 * Shows one copiable user id on a tester page: the user journey service's id if that service is
 * available, otherwise the attribution service's device id, and nothing without either.
 */
using Norvella.Attribution;
using Norvella.TesterGUI;

namespace Norvella.Advertisements.UserJourney;

public sealed class UserJourneyFoldout : ITesterGUIFoldout
{
    public string Name => "User Journey";

    public void FillContent(IElementFactory factory)
    {
        if (Core.GetService<IUserJourneyService>() is { } journey)
            factory.AddCopiableValue("User Id (User Journey)", journey.UserId);
        else if (Core.GetService<IAttributionService>() is { } attribution)
        {
            factory.AddCopiableValue("User Id (Attribution Service)", attribution.UniqueDeviceId);
        }
    }
}
