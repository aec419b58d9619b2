/// <summary>The response to a session-end report.</summary>
public class UserSessionEnd_Response : ServerDataBaseClass
{
    /// <summary>The session's length in minutes.</summary>
    public float playTime;

    public float pointsEarned;
    public float newBalance;

    public GameData? game;

    /// <summary>
    /// The fallback applies when game or its name is null; an empty name is returned as it is.
    /// </summary>
    public string Get_GameNameString() => game?.name ?? "Instant Game";

    /// <summary>
    /// Rounds to at most two decimals: 12.346 gives 12.35 and 3 gives 3, with the current culture's
    /// decimal separator.
    /// </summary>
    public string Get_PlayTimeString() => $"{playTime:0.##} minutes";

    public string Get_PointEarnedString() => $"{pointsEarned:0.##}";

    public void AssignGameIcon(RawImage rawImage) => AssignTextureToRawImage(game?.iconUrl ?? "", rawImage);
}
