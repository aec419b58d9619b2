namespace Norvella.Advertisements;

/// <summary>A provider of ads for the publisher's own games. Selectors use this interface to identify such providers.</summary>
public interface ICrossPromoProvider
{
    /// <summary>Whether the ad comes from the cached offline queue.</summary>
    bool IsOfflineFill { get; }

    void AddTrackingParameter(string key, string value);
}
