namespace KyrraSDK;

/// <summary>Starts the walk through the dashboard.</summary>
public sealed class onBoardingManager : Component
{
    private static readonly PerHost<bool> running = new();

    public static bool isOnboarding { get => running.Value; set => running.Value = value; }
}
