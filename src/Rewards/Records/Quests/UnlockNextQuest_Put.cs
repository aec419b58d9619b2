/// <summary>Unlocks the next quest of the player's prize.</summary>
public class UnlockNextQuest_Put : ServerPut
{
    public override string GetRequestURL() => "userFractionalPrizes/unlockNextQuest";
}
