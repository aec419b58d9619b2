using System.Collections;

/// <summary>Finds the moment for an offer that opens by itself.</summary>
public static class OfferTiming
{
    private static bool IsQuiet => HintVisibility.IsHudVisible() && Player.instance is not { isFrozen: true };

    /// <summary>Waits until the player has been free on the raft for a while, without a screen, an ad or a dialogue.</summary>
    /// <param name="seconds">In game time.</param>
    public static IEnumerator WaitForQuiet(float seconds)
    {
        for (var quiet = 0f; quiet < seconds; quiet = IsQuiet ? quiet + Clock.Delta : 0)
            yield return null;
    }
}
