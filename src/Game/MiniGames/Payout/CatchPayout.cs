/// <summary>Calculates the payout for each piece caught by diving, fishing or the net.</summary>
public static class CatchPayout
{
    /// <summary>The catch size above which the total payout is fixed at the maximum and divided among the pieces.</summary>
    private const int FullCatch = 25;
    private const float BaseFactor = 0.6f;
    private const float PlainFactor = 0.4f;
    private const float TopFactor = 0.8f;

    /// <summary>Returns the value of each piece in a catch of <paramref name="count"/> pieces in the running game.</summary>
    public static float PerPiece(int count) => PerPiece(count, ResourceManager.highestResourceUnlockValue, RaftMinigameManager.wasRVGame);

    /// <param name="count">How many pieces were caught.</param>
    /// <param name="scale">The unlock value of the best resource that the player owns.</param>
    /// <param name="wasRVGame">Whether the game was started through a rewarded video.</param>
    public static float PerPiece(int count, float scale, bool wasRVGame) =>
        count > FullCatch ? scale * BaseFactor * TopFactor / count : scale * BaseFactor * (wasRVGame ? TopFactor : PlainFactor) / FullCatch;
}
