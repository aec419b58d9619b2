namespace KyrraSDK;

/// <summary>An entry in a raffle.</summary>
public class RewardParticipant
{
    public string id = "";
    public RewardUser user = new();
}
