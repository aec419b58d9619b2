namespace Norvella.Advertisements.UserJourney;

/// <summary>Knows the player by one identifier over all of the publisher's apps.</summary>
[ServiceIdentifyingType]
public interface IUserJourneyService : ICoreService
{
    string UserId { get; }

    void ChangeUserId(string userId);
}
