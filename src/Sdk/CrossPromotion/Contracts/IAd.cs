namespace Norvella.CrossPromo;

/// <summary>One cross-promotion ad created by the service. Its events are raised on the main thread.</summary>
public interface IAd
{
    event Action? Shown;

    event Action? Hidden;

    event Action? ShowFailed;

    event Action? Clicked;

    IAdInfo DisplayedAdInfo { get; }

    void Show();

    void Click();

    void Hide();

    void Destroy();

    void Impress();

    /// <summary>Adds a parameter to the ad's tracking URLs.</summary>
    void AddTrackingParam(string key, string value);
}
