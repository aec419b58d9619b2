namespace KyrraSDK;

/// <summary>Starts the rewards client when its object becomes active.</summary>
public sealed class KyrraStarter : Component
{
    protected override void OnStarted() => KyrraSDK.Initialize();
}
