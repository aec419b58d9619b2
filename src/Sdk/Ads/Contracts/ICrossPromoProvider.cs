namespace Norvella.Advertisements;

/// <summary>Tells providers of the publisher's own games from all others.</summary>
public interface ICrossPromoProvider
{
    /// <summary>Whether the ad comes from the queue that was kept for times without a network.</summary>
    bool IsOfflineFill { get; }

    void AddTrackingParameter(string key, string value);
}
