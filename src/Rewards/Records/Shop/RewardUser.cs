namespace KyrraSDK;

/// <summary>The player who made a raffle entry.</summary>
public class RewardUser
{
    public string id = "";
    public string email = "";
}
