namespace KyrraSDK;

/// <summary>The player behind an entry in a raffle.</summary>
public class RewardUser
{
    public string id = "";
    public string email = "";
}
