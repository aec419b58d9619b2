using KyrraSDK.Interfaces;
using KyrraSDK.WebRequests;

/// <summary>The base of the ad trackers: posts the revenue of one ad to the rewards platform.</summary>
public abstract class AdReporter : IAdTracker
{
    public virtual void Init() { }

    public void SendAdEvent(string type, string placement, double revenue) =>
        RequestHandler.PostReport("ads", JsonBody.Of(("type", type), JsonBody.GameId, ("method", placement), ("revenue", revenue)));
}
