namespace Norvella.CrossPromo;

/// <summary>Turns an ad's raw tracking URLs into the ones that are requested.</summary>
public interface ITrackingEvents
{
    List<string> Clicks { get; }

    List<string> Impressions { get; }

    List<string> ProcessUrls(List<string>? urls);

    void AddParameter(string key, string? value);
}
