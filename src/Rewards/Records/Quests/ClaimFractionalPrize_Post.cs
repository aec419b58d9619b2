/// <summary>Claims a fractional prize.</summary>
public class ClaimFractionalPrize_Post : ServerPost
{
    public string fractionalPrizeID = "";

    public ClaimFractionalPrize_Post() { }

    /// <summary>
    /// Takes the id from the first quest, so the list must not be empty or the index throws;
    /// ClaimFractionalPrize checks this first.
    /// </summary>
    public ClaimFractionalPrize_Post(UserFractionalPrizeList prize) => fractionalPrizeID = prize.quests[0].fractionalPrizeId;

    public override string GetRequestURL() => "userFractionalPrizes/claim/" + RequestHandler.EscapeId(fractionalPrizeID);
}
