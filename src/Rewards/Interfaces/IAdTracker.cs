namespace KyrraSDK.Interfaces;

/// <summary>Reports the game's ad revenue to the rewards platform.</summary>
public interface IAdTracker
{
    /// <summary>Starts listening to the ad system.</summary>
    void Init();

    void SendAdEvent(string type, string placement, double revenue);
}
