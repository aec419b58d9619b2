/*
 * Drops ad events: both interface methods only log the same warning, and no revenue is posted.
 */
using KyrraSDK.Interfaces;

/// <summary>An ad tracker that only warns.</summary>
public sealed class DummyAdHandler : IAdTracker
{
    public void Init() => Warn();

    public void SendAdEvent(string type, string placement, double revenue) => Warn();

    private static void Warn() => EngineLog.Warning("Using dummy ad tracker, ads events will not be sent");
}
