/// <summary>Reports the player's progress to the rewards platform.</summary>
public static class GameProgress
{
    /// <summary>
    /// Reads the three progress values at the moment of the call. Nothing is sent while the
    /// settings have no instance or GetInstance returns null.
    /// </summary>
    public static void Report() =>
        KyrraSDK
            .Settings.KyrraSettings.instance?.firebaseManager.GetInstance()
            ?.TrackEvent(
                "PLAY_NATIVE_GAME",
                new Dictionary<string, object>
                {
                    ["tileNumber"] = BaseWorldSegment.totalSegCreated,
                    ["resourceUnlocked"] = ResourceManager.resourceUnlocked,
                    ["prestigeNumber"] = PrestigeManager.prestigeAmount,
                },
                isDiscord: false
            );
}
