namespace KyrraSDK;

/// <summary>What the game tells the rewards client while it is played. Failures never reach the caller.</summary>
public static class KyrraSDK
{
    public static void OnDidCustomScoreAction() { } // TODO

    public static void OnDidRewardedAction() { } // TODO
}
