namespace Norvella.Advertisements.UserJourney;

/// <summary>Provides one player id shared by all of the publisher's apps.</summary>
[ServiceIdentifyingType]
public interface IUserJourneyService : ICoreService
{
    string UserId { get; }

    void ChangeUserId(string userId);
}
